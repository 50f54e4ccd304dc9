/*
 * Checks that the links and pictures of a TextWithIcon lie where their characters are drawn, and
 * that a reused text forgets them. One test works out points from rows and columns and calls
 * OnPointerClick itself; another sends touches through the Injector at boxes measured from the
 * drawn vertices, with Lua functions as listeners. Both rest on world positions of the canvas
 * being used as screen positions with y upwards. Pictures are built from the markup, so each test
 * sets the text before it looks at icons.
 */
using System.Numerics;
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.widgets;

[Collection("engine")]
public sealed class TextWithIconTests : IDisposable
{
    /// <summary>Width of a Chinese character at this size, and nearly that of an emoji.</summary>
    private const int Cell = 30;

    private readonly Headless frames = new();

    public void Dispose() => frames.Dispose();

    /// <summary>For each character what is there: a link by its name, a picture by its number, or a point.</summary>
    [Theory]
    [InlineData("灯<i>塔</i>#05<ahref=a>去看</a>#07", "..0aa1")]
    [InlineData("<ahref=a>买</a><color=#11223344>红字</color><ahref=b>去</a>", "a..b")]
    [InlineData("#05<color=#05AAFF>红</color>灯<a2href=a>塔</a>", "0..a")]
    [InlineData("灯\n#01<ahref=a>塔<quad img=x size=30 />岛</a>", "./0a1a")]
    [InlineData("一二三四五六七八<ahref=a>九十甲乙</a>丙", "........aa/aa.")]
    [InlineData("<a href=a>一</a>", "...........")]
    [InlineData("<quad <i>一</i> /><ahref=none>二</a>", "...........")]
    public void Links_and_pictures_are_where_their_characters_are(string markup, string expected)
    {
        var text = Panel.Put<TextWithIcon>(Panel.Open().Transform, 0, 0, 10 * Cell, 300);
        (text.Size, text.ImgSize, text.text) = (Cell, Cell, markup);
        var clicked = '.';
        foreach (var link in (string[])["a", "b"]) text.clickActs[link] = name => clicked = name[0];
        foreach (var icon in text.icons) icon.img!.Sprite = Shapes.Disc;
        Runner.Tick();

        // The index is taken before the filter, so a digit is the place in icons and not the
        // number in the markup: #05 and #07 in the first case are 0 and 1.
        var pictures = text.icons.Select((icon, i) => (icon, i)).Where(static each => each.icon.img!.Enabled).ToArray();
        var lines = expected.Split('/');
        // The query is lazy: the clicks happen one after another when string.Join runs through it,
        // which is why they can share one variable.
        var found = lines.Select((line, row) => string.Concat(line.Select((_, column) =>
        {
            var place = text.Shown.Lines[row];
            // The origin is the middle of a box ten cells wide, hence the 5 cells taken off.
            // Column 2 gives 2.6 * 30 - 150 = -72. Top is the upper edge of the line, so half the
            // height is subtracted.
            var point = new Vector2((column + 0.6f) * Cell - 5 * Cell, place.Top - place.Height / 2);
            foreach (var (icon, i) in pictures)
            {
                // Pictures are tried before links, so one inside a link shows its digit.
                if (Vector2.Distance(icon.img!.Object.Rect!.anchoredPosition, point) < Cell / 2) return (char)('0' + i);
            }
            // Reset for each character, because a click beside all links calls nothing and would
            // leave the last name standing.
            clicked = '.';
            var screen = text.Transform.PointToWorld(new Vector3(point, 0));
            text.OnPointerClick(new PointerEvent(null) { Position = new Vector2(screen.X, screen.Y) });
            return clicked;
        })));
        Assert.Equal(expected, string.Join('/', found));
    }

    [Fact]
    public void A_pointer_on_drawn_words_calls_their_link_and_emoji_lie_between_the_words()
    {
        const string Written = "<b>Hi</b> #05 <ahref=shop>Buy</a> #07 then <ahref=pier>walk along the old pier</a> tonight";
        using var scripts = new LuaState(new LuaReader());
        scripts.Register();
        scripts.Start();
        var text = Panel.Put<TextWithIcon>(Panel.Open().Transform, 100, 200, 420, 200);
        (text.Size, text.ImgSize, text.text) = (Cell, Cell, Written);
        scripts.Set("text", text);
        scripts.DoString("""
            heard = {}
            for _, link in ipairs { 'shop', 'pier' } do
                Teskor.LuaUtil.SetClickForHref(text, link, function(name) heard[#heard + 1] = name end)
            end
            """);
        foreach (var icon in text.icons) icon.img!.Sprite = Shapes.Disc;
        Runner.Ticks(2);

        string[] words = ["Hi", "Buy", "then", "walk", "along", "the", "old", "pier", "tonight"];
        var boxes = new List<Rect>();
        var from = 0;
        foreach (var word in words)
        {
            // The search goes on behind the last word; from the start, "the" would be found inside
            // "then".
            from = text.realText.IndexOf(word, from, StringComparison.Ordinal);
            // Arguments are evaluated from left to right: the first from is the start of the word,
            // the second already its end.
            boxes.Add(Drawn(text, from, from += word.Length));
            Click(boxes[^1].Center);
            // A point closes each word, so that a click without a link leaves a trace too.
            scripts.DoString("heard[#heard + 1] = '.'");
        }
        // A finger is larger than a line.
        Click(boxes[5].Center - new Vector2(0, 0.75f * Cell));
        // The pattern draws each point up to the name before it. The outer parentheses drop the
        // second result of gsub, the number of replacements.
        Assert.Equal(". shop. . pier. pier. pier. pier. pier. . pier", scripts.DoString("return (table.concat(heard, ' '):gsub('(%a) %.', '%1.'))")[0]);
        Assert.True(boxes[3].Y > boxes[7].Max.Y, "the second link has two lines");

        foreach (var (icon, before) in text.icons.Zip([0, 1]))
        {
            var (middle, size) = (icon.img!.Transform.Position, icon.img.Object.Rect!.Rect.Size);
            // The middle keeps half the picture's width from both neighbours, so it overlaps
            // neither word. The first picture follows word 0, the second word 1.
            Assert.InRange(middle.X, boxes[before].Max.X + size.X / 2, boxes[before + 1].X - size.X / 2);
            Assert.InRange(middle.Y, boxes[before].Y, boxes[before].Max.Y);
            Assert.InRange(size.X, Cell * 0.9f, Cell * 1.1f);
        }

        text.text = "";
        Runner.Tick();
        Assert.Equal((0, 0), (text.icons.Count, text.Transform.ChildCount));

        static void Click(Vector2 place)
        {
            // Touches count y from the top, the boxes from the bottom.
            Injector.Touch(0, (int)place.X, (int)(Screen.Height - place.Y));
            Runner.Tick();
            Injector.Touch(1, (int)place.X, (int)(Screen.Height - place.Y));
            Runner.Tick();
        }
    }

    [Fact]
    public void A_reused_text_keeps_no_pictures_and_no_links_of_the_last_one()
    {
        var text = Panel.Put<TextWithIcon>(Panel.Open().Transform, 0, 0, 300, 300);
        text.text = "#01#02#03";
        text.clickActs["a"] = static _ => { };
        text.OnSubImgClick = static _ => { };
        Runner.Tick();
        text.Object.SendToAll("OnDespawn");
        // Emptied and filled again within one frame: the new picture must not take over an image
        // that is about to go with the old ones.
        text.text = "";
        text.text = "#04";
        Runner.Tick();
        Assert.Empty(text.clickActs);
        // Passes if there is no listener as well as if it is switched off.
        Assert.False(text.icons.Single().img!.Object.Get<ClickListener>() is { Enabled: true });
        Assert.True(text.icons.Single().img.Alive());
        Assert.Equal(1, text.Transform.ChildCount);
    }

    /// <summary>The room that the letters of a word take on the screen.</summary>
    private static Rect Drawn(TextWithIcon text, int from, int end)
    {
        var (first, last) = (text.Shown.Chars[from].Quad, text.Shown.Chars[end - 1].Quad);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        // A word covers the quads from first to last inclusive, with four vertices each: quads 7
        // to 9 are 12 vertices from index 28. Division by PixelsPerUnit brings them into the units
        // of the transform.
        foreach (var corner in text.Shown.Vertices.Slice(4 * first, 4 * (last - first + 1)))
        {
            var place = text.Transform.PointToWorld(new Vector3(corner.Position.X, corner.Position.Y, 0) / text.PixelsPerUnit);
            (low, high) = (Vector2.Min(low, new(place.X, place.Y)), Vector2.Max(high, new(place.X, place.Y)));
        }
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
