/*
 * Feeds strings and settings to a TextLayout and checks the characters, lines, quads and vertices
 * that come out. Generate fills the layout, whose results the tests then read; PreferredWidth and
 * PreferredHeight measure without a Generate call before them. The tests start from Plain and
 * change single settings with "with" expressions. Expected values come from the em size, from
 * measurements by the layout itself or from counting four vertices to a quad.
 */
using System.Buffers.Binary;
using System.Numerics;

namespace Engine.Tests.text;

/// <summary>
/// xUnit does not run classes of one collection at the same time. That matters here because
/// Glyph.DrawnCount is static and is compared before and after a call.
/// </summary>
[Collection("engine")]
public sealed class TextLayoutTests
{
    /// <summary>
    /// Font size in pixels. A Chinese character takes one em, so a width of 5 * Em holds five of
    /// them.
    /// </summary>
    private const int Em = 20;

    /// <summary>Below each character of the text stands its quad as one digit or letter, "-" for none.</summary>
    [Theory]
    [InlineData("你好 a\nb", "012345")]
    [InlineData("a<b>b</b>c", "0---1----2")]
    [InlineData("a<B>b</B>", "0---1----")]
    [InlineData("a<b>b", "01234")]
    [InlineData("a</b>b", "012345")]
    [InlineData("<b><i>x</b></i>", "---0123----4567")]
    [InlineData("<color=red>红</color>!", "-----------0--------1")]
    [InlineData("<color=#12345678>x</color>", "-----------------0--------")]
    [InlineData("<color=#12>x</color>", "0123456789abcdefghij")]
    [InlineData("<size=30>大<size=10>小</size></size>", "---------0---------1--------------")]
    [InlineData("<quad size=36 width=1.1 height=1 />x", "0----------------------------------1")]
    [InlineData("1 < 2 > 0", "012345678")]
    [InlineData("<\u200Bb>x<\u200B/b>", "0123456789")]
    [InlineData("😀a", "0-1")]
    public void Every_character_outside_tags_has_a_quad(string text, string quads)
    {
        // Spaces and line breaks have quads too. A tag counts as text if it has no partner,
        // crosses another or has a bad value: in "<b><i>x</b></i>" the b pair vanishes, while
        // "<i>", "x" and "</i>" get quads 0 to 7. A quad tag has its one quad at its first
        // character, and a surrogate pair at its first half.
        var layout = new TextLayout();
        layout.Generate(text, Plain());
        Assert.Equal(quads, string.Concat(layout.Chars.Select(each => each.Quad < 0 ? '-' : "0123456789abcdefghijklmnopqrstuvwxyz"[each.Quad])));
        Assert.Equal(4 * (layout.Chars.Max(each => each.Quad) + 1), layout.Vertices.Length);
    }

    [Theory]
    [InlineData("一二三四五六七", "一二三四五|六七")]
    [InlineData("一二三四五，六七", "一二三四|五，六七")]
    [InlineData("一二三四（五六）", "一二三四|（五六）")]
    [InlineData("一二\n\n三\n", "一二\n|\n|三\n|")]
    [InlineData("一二三四五 六七", "一二三四五 |六七")]
    [InlineData("hero wins all", "hero wins |all")]
    [InlineData("hero\u00A0wins all", "hero\u00A0wins |all")]
    [InlineData("a\u00A0hero\u00A0wins", "a\u00A0hero\u00A0|wins")]
    [InlineData("一二三hero", "一二三|hero")]
    [InlineData("abcdefghijklmnop", "abcdefghij|klmnop")]
    public void Lines_break_where_a_reader_expects_it(string text, string lines)
    {
        var layout = new TextLayout();
        // The room is 100 pixels wide. A comma may not begin a line and an opening bracket may not
        // end one, so the character before the comma moves down with it. A space may hang over the
        // edge. A no-break space gives way only if the words it joins are too wide together, and a
        // single word that is too wide is cut.
        layout.Generate(text, Plain() with { Extents = new Vector2(5 * Em, 0) });
        // The text length serves as the end of the last line. "一二\n\n三\n" gives the starts 0, 3,
        // 4, 6 and the end 6, thus an empty fourth line after the final break.
        var starts = layout.Lines.Select(line => line.First).Append(text.Length).ToArray();
        Assert.Equal(lines, string.Join('|', starts.Zip(starts.Skip(1), (from, to) => text[from..to])));
    }

    [Fact]
    public void A_text_fits_into_the_room_that_it_asked_for()
    {
        var layout = new TextLayout();
        foreach (var text in (string[])["攻击力 +15%", "Victory is ours", "领取×3（剩余02:45）"])
        {
            for (var scale = 0.5f; scale < 3; scale += 0.173f)
            {
                var settings = Plain() with { Scale = scale };
                // Preferred sizes come in scaled pixels but Extents are unscaled, hence the
                // division. Generate multiplies again, and a rounding loss on the way would wrap
                // the text or, with Truncates, cut it off; the many odd scales look for such a
                // loss.
                var width = layout.PreferredWidth(text, settings) / scale;
                settings = settings with { Extents = new Vector2(width, 0) };
                var height = layout.PreferredHeight(text, settings) / scale;
                layout.Generate(text, settings with { Extents = new Vector2(width, height), Truncates = true });
                Assert.Equal((1, text.Length), (layout.Lines.Count, layout.VisibleCount));
            }
        }
    }

    [Fact]
    public void What_keyboards_put_behind_an_emoji_takes_no_room()
    {
        var layout = new TextLayout();
        // U+FE0F only selects the emoji form of the character before it, so it must add no width.
        Assert.Equal(layout.PreferredWidth("❤", Plain()), layout.PreferredWidth("❤\uFE0F", Plain()));
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_at_which_all_fits()
    {
        const string text = "自动缩放 best fit";
        var layout = new TextLayout();
        var room = Plain() with { Extents = new Vector2(150, 60), BestFit = true, MinSize = 5, MaxSize = 80 };
        layout.Generate(text, room);
        var (lines, extents) = (layout.Lines.Count, layout.Extents);
        Assert.True(extents.X <= 150 && extents.Y <= 60);

        // Finds the expected size by trying 5 to 80 in turn. Height alone decides, since lines
        // wrap at the width of 150. Line count and extents are then compared with those of the
        // best fit.
        var fitting = Enumerable.Range(5, 76).Last(size => layout.PreferredHeight(text, room with { BestFit = false, Size = size }) <= 60);
        layout.Generate(text, room with { BestFit = false, Size = fitting });
        Assert.Equal((lines, extents), (layout.Lines.Count, layout.Extents));
    }

    /// <summary>Scripts give any numbers.</summary>
    [Theory]
    [InlineData(10, 2_000_000_000)]
    [InlineData(int.MaxValue, int.MaxValue)]
    [InlineData(int.MinValue, int.MinValue)]
    public async Task Best_fit_ends_whatever_its_limits(int smallest, int largest)
    {
        var layout = new TextLayout();
        var room = Plain() with { BestFit = true, MinSize = smallest, MaxSize = largest };
        // Generate runs on another thread so that an endless search fails the test after ten
        // seconds instead of blocking the run. The timeout ends the waiting, not the search
        // itself.
        await Task.Run(() => layout.Generate("", room), TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken);
        Assert.InRange(layout.Extents.Y, 1, 1000);
    }

    [Fact]
    public void Cut_off_lines_have_no_quads()
    {
        var layout = new TextLayout();
        var settings = Plain();
        var line = layout.PreferredHeight("一", settings);
        // Room for two lines and three pixels more, so the third is dropped whole. The six visible
        // characters include both line breaks. The width of 0 does not wrap the lines.
        layout.Generate("一二\n三四\n五六", settings with { Truncates = true, Extents = new Vector2(0, 2 * line + 3) });
        Assert.Equal((2, 6, 6 * 4), (layout.Lines.Count, layout.VisibleCount, layout.Vertices.Length));
        Assert.Equal(-1, layout.Chars[6].Quad);
    }

    [Fact]
    public void Alignment_counts_from_the_pivot_in_whole_pixels()
    {
        var layout = new TextLayout();
        for (var alignment = 0; alignment < 9; alignment++)
        {
            // Alignment % 3 is the column from the left and alignment / 3 the row from the top.
            // For 5 the glyph begins at the full spare width and the line's bottom lies at half
            // the spare height. The odd room of 101 can leave half pixels, hence the tolerance of
            // 0.5 besides the check for whole numbers.
            layout.Generate("一", Plain() with { Alignment = alignment, Extents = new Vector2(101, 101), Pivot = Vector2.Zero });
            var (glyph, line) = (layout.Chars[0], layout.Lines[0]);
            var room = new Vector2(101 - glyph.Advance, 101 - line.Height);
            Assert.InRange(glyph.X - room.X * (alignment % 3) / 2, -0.5f, 0.5f);
            Assert.InRange(line.Top - line.Height - room.Y * (2 - alignment / 3) / 2, -0.5f, 0.5f);
            Assert.Equal((0, 0), (glyph.X % 1, line.Top % 1));
        }
    }

    [Fact]
    public void A_letter_that_a_damaged_font_makes_far_too_large_is_the_only_one_to_be_missing()
    {
        using var stream = SystemFonts.Chinese!.OpenStream();
        var file = new byte[stream.Length];
        Assert.Equal(file.Length, stream.Read(file, file.Length));
        // In the font's table directory the offset from the start of the file stands 8 bytes after
        // the start of the tag; unitsPerEm stands 18 bytes into the head table. Both are
        // big-endian.
        const int toOffset = 8, toUnitsPerEm = 18;
        var head = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(file.AsSpan().IndexOf("head"u8) + toOffset));
        // Outlines are divided by the units per em, so a value as small as 64 makes each glyph
        // many times larger.
        BinaryPrimitives.WriteInt16BigEndian(file.AsSpan(head + toUnitsPerEm), 64);
        var font = Font.Read(new AssetSource(null!, new PackagedAsset("damaged", nameof(Font), "", null, null, null), file, _ => { }));

        var layout = new TextLayout();
        layout.Generate("一i", Plain() with { Font = font, Size = 40 });
        // The first two vertices of a quad differ in x by its width. The glyph that is too large
        // keeps a quad of no width, so the one after it still has index 1.
        var widths = Enumerable.Range(0, 2).Select(quad => layout.Vertices[4 * quad + 1].Position.X - layout.Vertices[4 * quad].Position.X).ToArray();
        Assert.True(widths[0] == 0 && widths[1] > 40);
    }

    [Fact]
    public void Showing_a_text_again_draws_no_glyph()
    {
        var layout = new TextLayout();
        layout.Generate("重复显示", Plain());
        // Reading the vertices first puts any drawing that waits for them before the count.
        _ = layout.Vertices.Length;
        var before = Glyph.DrawnCount;
        layout.Generate("显示重复", Plain() with { Alignment = 4 });
        Assert.Equal(16, layout.Vertices.Length);
        Assert.Equal(before, Glyph.DrawnCount);
    }

    /// <summary>
    /// The pivot is the upper left corner. Extents stay at zero, which sets no limit to the width,
    /// so lines end only at line breaks unless a test gives a room.
    /// </summary>
    private static TextSettings Plain() => new() { Size = Em, Pivot = new Vector2(0, 1) };
}
