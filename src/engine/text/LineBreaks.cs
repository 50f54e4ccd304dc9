namespace Engine;

/// <summary>Tells where a line of text may end.</summary>
internal static class LineBreaks
{
    private const string Closing = "!%),.:;?]}¢°’”‰′″℃、。々〉》」』】〕〗〞︰︱︳﹐﹑﹒﹔﹕﹖﹗﹚﹜﹞！％），．：；？｜］｝～…—·％";
    private const string Opening = "([{‘“〈《「『【〔〖〝﹙﹛﹝（［｛￡￥$";

    /// <summary>Holds two words together, unless their line has no other place to end than inside of a word.</summary>
    public const int FixedBlank = 0xA0;

    private const int QuadSign = 0xFFFC;

    /// <summary>Whether a line may end between two characters.</summary>
    public static bool Allow(int before, int after)
    {
        if (IsBlank(after) || IsIn(Closing, after) || IsIn(Opening, before)) return false;
        return IsBlank(before) || IsWide(before) || IsWide(after);
    }

    /// <summary>Blanks at which lines break; they may stand beyond the edge.</summary>
    public static bool IsBlank(int code) => code is ' ' or '\t' or '\u3000';

    /// <summary>Han characters, their punctuation and kin, and pictures.</summary>
    private static bool IsWide(int code) => code is >= 0x2E80 and <= 0xD7AF or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFE4F
        or >= 0xFF00 and <= 0xFFEF or QuadSign or >= 0x1F000 and <= 0x3FFFF or '…' or '—' or '“' or '”' or '‘' or '’';

    private static bool IsIn(string characters, int code) => code <= char.MaxValue && characters.Contains((char)code);
}
