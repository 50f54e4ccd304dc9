/*
 * Scans a text once from left to right and lists the tags in it that have an effect. Find takes
 * each "<" to TryRead, which checks the syntax and reads the values, and then pairs closing tags
 * with opening ones through TryClose. Between the two, the open list holds the indexes of opening
 * tags still without a partner, in rising order; what is left in it at the end is taken out of the
 * result.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Finds the tags of a text. What is unknown or has no partner is plain text.</summary>
internal static class TextTags
{
    /// <summary>Texts may come from other players: nobody gets letters or gaps beyond this many units.</summary>
    public const int LargestSize = 500;

    private static readonly Dictionary<string, Color32> colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["aqua"] = Rgb(0x00FFFF),
        ["black"] = Rgb(0x000000),
        ["blue"] = Rgb(0x0000FF),
        ["brown"] = Rgb(0xA52A2A),
        ["cyan"] = Rgb(0x00FFFF),
        ["darkblue"] = Rgb(0x0000A0),
        ["fuchsia"] = Rgb(0xFF00FF),
        ["gray"] = Rgb(0x808080),
        ["green"] = Rgb(0x008000),
        ["grey"] = Rgb(0x808080),
        ["lightblue"] = Rgb(0xADD8E6),
        ["lime"] = Rgb(0x00FF00),
        ["magenta"] = Rgb(0xFF00FF),
        ["maroon"] = Rgb(0x800000),
        ["navy"] = Rgb(0x000080),
        ["olive"] = Rgb(0x808000),
        ["orange"] = Rgb(0xFFA500),
        ["purple"] = Rgb(0x800080),
        ["red"] = Rgb(0xFF0000),
        ["silver"] = Rgb(0xC0C0C0),
        ["teal"] = Rgb(0x008080),
        ["white"] = Rgb(0xFFFFFF),
        ["yellow"] = Rgb(0xFFFF00),
    };

    /// <summary>
    /// Finds a name by a span of the text without making a string. It must stand below colors, as
    /// static fields are set in the order they are written, and it needs a comparer that can
    /// compare spans with strings, as OrdinalIgnoreCase can.
    /// </summary>
    private static readonly Dictionary<string, Color32>.AlternateLookup<ReadOnlySpan<char>> colorsByName = colors.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>
    /// Indexes into the result list, not into the text. Each thread has its own list, reused from
    /// call to call; an initializer would run for one thread only, so Find creates it.
    /// </summary>
    [ThreadStatic] private static List<int>? open;

    /// <summary>Fills the list with the tags that count, in their order.</summary>
    public static void Find(string text, List<TextTag> into)
    {
        into.Clear();
        open ??= [];
        open.Clear();
        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at + 1))
        {
            if (!TryRead(text, at, out var tag)) continue;
            if (tag.Closes && !TryClose(tag.Kind, into)) continue;
            // A quad stands alone and has no closing form, so it never waits for a partner.
            if (!tag.Closes && tag.Kind != TagKind.Quad) open.Add(into.Count);
            into.Add(tag);
            // The index of the ">", so that the search goes on right behind the tag.
            at = tag.End - 1;
        }
        // From the last to the first, because each removal shifts the indexes behind it.
        for (var i = open.Count - 1; i >= 0; i--) into.RemoveAt(open[i]);
    }

    /// <summary>Pairs a closing tag with the nearest one that it can close; those left open in between are no tags.</summary>
    private static bool TryClose(TagKind kind, List<TextTag> found)
    {
        for (var i = open!.Count - 1; i >= 0; i--)
        {
            if (found[open[i]].Kind != kind) continue;
            // In "<b><i>x</b>" the "<i>" is removed here and stays visible as text, while "<b>"
            // and "</b>" form a pair. Indexes still open below i are smaller than the removed ones
            // and stay valid.
            for (var inner = open.Count - 1; inner > i; inner--) found.RemoveAt(open[inner]);
            open.RemoveRange(i, open.Count - i);
            return true;
        }
        return false;
    }

    private static bool TryRead(string text, int at, out TextTag tag)
    {
        tag = default;
        var length = text.AsSpan(at + 1).IndexOfAny('>', '<', '\n');
        // Refuses "<>", a "<" without an end, and one that meets another "<" or a line break
        // before its ">".
        if (length <= 0 || text[at + 1 + length] != '>') return false;
        var inside = text.AsSpan(at + 1, length);
        // Counts both brackets: "<b>" at 0 has length 1 and ends at 3.
        var end = at + length + 2;
        if (inside[0] == '/')
        {
            if (Kind(inside[1..]) is not { } closed) return false;
            tag = new TextTag(at, end, closed, Closes: true);
            return true;
        }
        if (Is(inside, "b") || Is(inside, "i"))
        {
            tag = new TextTag(at, end, Kind(inside)!.Value);
            return true;
        }
        if (Value(inside, "color=", out var value) && TryColor(value, out var color))
        {
            tag = new TextTag(at, end, TagKind.Color, Color: color);
            return true;
        }
        // Sizes below 1 are refused, since the cast would make them 0, which means the size around
        // the tag.
        if (Value(inside, "size=", out value) && TryNumber(value, out var size) && size >= 1)
        {
            tag = new TextTag(at, end, TagKind.Size, Size: (int)Math.Min(size, LargestSize));
            return true;
        }
        // "<quad>" and "<quad />" count, but "<quad/>" does not, for lack of the space.
        if (!Is(inside, "quad") && !Value(inside, "quad ", out _)) return false;
        // "<quad size=20 width=2>" gives size 20 and shape (2, 1); a missing size gives 0.
        tag = new TextTag(at, end, TagKind.Quad, Size: (int)Math.Clamp(Attribute(inside, " size=", 0), 0, LargestSize),
            Shape: new Vector2(Math.Max(Attribute(inside, " width=", 1), 0), Math.Max(Attribute(inside, " height=", 1), 0)));
        return true;
    }

    private static TagKind? Kind(ReadOnlySpan<char> name) =>
        Is(name, "b") ? TagKind.Bold : Is(name, "i") ? TagKind.Italic : Is(name, "size") ? TagKind.Size : Is(name, "color") ? TagKind.Color : null;

    private static bool Is(ReadOnlySpan<char> text, string name) => text.Equals(name, StringComparison.OrdinalIgnoreCase);

    private static bool Value(ReadOnlySpan<char> inside, string start, out ReadOnlySpan<char> value)
    {
        value = default;
        if (!inside.StartsWith(start, StringComparison.OrdinalIgnoreCase)) return false;
        value = inside[start.Length..];
        return true;
    }

    /// <summary>
    /// Reads the number behind the first match of start, up to a space or slash, so "size=20/"
    /// gives 20. The space that callers put before the name keeps it from matching the end of a
    /// longer word.
    /// </summary>
    private static float Attribute(ReadOnlySpan<char> inside, string start, float otherwise)
    {
        var at = inside.IndexOf(start, StringComparison.OrdinalIgnoreCase);
        if (at < 0) return otherwise;
        var value = inside[(at + start.Length)..];
        var end = value.IndexOfAny(' ', '/');
        return TryNumber(end < 0 ? value : value[..end], out var number) ? number : otherwise;
    }

    /// <summary>
    /// Takes digits and a decimal point whatever the system's language; "-5", "1e3" and "1,5" fail.
    /// </summary>
    private static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out number);

    private static bool TryColor(ReadOnlySpan<char> text, out Color32 color)
    {
        if (colorsByName.TryGetValue(text, out color)) return true;
        if (text.Length is not (7 or 9) || text[0] != '#') return false;
        if (!uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code)) return false;
        // Nine characters carry alpha in the lowest byte: "#FF000080" gives red FF0000 with alpha
        // 128.
        color = text.Length == 7 ? Rgb(code) : Rgb(code >> 8) with { A = (byte)code };
        return true;
    }

    private static Color32 Rgb(uint code) => new((byte)(code >> 16), (byte)(code >> 8), (byte)code, 255);
}
