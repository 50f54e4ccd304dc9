namespace zub.game.wordfilter;

/// <summary>Finds forbidden words in texts. Lengths and positions count UTF-16 units.</summary>
public interface IWordFilter
{
    /// <summary>The text with a "*" for every character of a found word.</summary>
    string replace(string str);

    bool contain(string str);

    void loadCfg(WordFilterCfg cfg);

    /// <summary>Marks every character of the found words in red and tells whether there were any.</summary>
    bool replaceToRed(string str, out string s);

    /// <summary>Replaces the dictionary by one of these words.</summary>
    void LoadDict(string[] arr);
}
