namespace zub.game.wordfilter;

/// <summary>
/// A dictionary as a tree of characters. Nodes, tables and words name each other by their place in these lists.
/// </summary>
public sealed class WordFilterCfg
{
    public List<dm_entry_t> dentry { get; } = [];

    public List<sufentry> seinfo { get; } = [];

    public List<Lemma> lmlist { get; } = [];

    /// <summary>The table of the words' first characters.</summary>
    public int entrance { get; set; }

    /// <summary>With more tables than this, those that were replaced are removed.</summary>
    public int sebufsize { get; set; } = WordFilter.DM_DEFAULT_SEBUFSIZE;
}

/// <summary>One character that follows the path of its parent.</summary>
public sealed class dm_entry_t
{
    public int value { get; init; }

    /// <summary>The word that ends here, or -1.</summary>
    public int lemma_pos { get; set; } = WordFilter.DM_LEMMA_NULL;

    /// <summary>The table of the characters that follow, or -1.</summary>
    public int suffix_pos { get; set; } = WordFilter.DM_SUFENTRY_NULL;
}

/// <summary>The children of one node, each in the slot that its character gives modulo the size; no two share one.</summary>
public sealed class sufentry
{
    public int hashsize => hashList.Count;

    /// <summary>The node that owns this table, or -2 for the root.</summary>
    public int backsepos { get; init; }

    public required List<int> hashList { get; init; }
}

/// <summary>A word of the dictionary, or one found in a text.</summary>
public sealed class Lemma
{
    public int prop { get; init; }

    public int len { get; init; }

    /// <summary>Where the found word starts in the text.</summary>
    public int poff { get; init; }
}
