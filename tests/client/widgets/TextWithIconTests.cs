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

        var pictures = text.icons.Select((icon, i) => (icon, i)).Where(static each => each.icon.img!.Enabled).ToArray();
        var lines = expected.Split('/');
        var found = lines.Select((line, row) => string.Concat(line.Select((_, column) =>
        {
            var place = text.Shown.Lines[row];
            var point = new Vector2((column + 0.6f) * Cell - 5 * Cell, place.Top - place.Height / 2);
            foreach (var (icon, i) in pictures)
            {
                if (Vector2.Distance(icon.img!.Object.Rect!.anchoredPosition, point) < Cell / 2) return (char)('0' + i);
            }
            clicked = '.';
            var screen = text.Transform.PointToWorld(new Vector3(point, 0));
            text.OnPointerClick(new PointerEvent(null) { Position = new Vector2(screen.X, screen.Y) });
            return clicked;
        })));
        Assert.Equal(expected, string.Join('/', found));
    }

    [Fact]
    public void A_reused_text_keeps_no_pictures_and_no_links_of_the_last_one()
    {
        var text = Panel.Put<TextWithIcon>(Panel.Open().Transform, 0, 0, 300, 300);
        text.text = "#01#02#03";
        text.clickActs["a"] = static _ => { };
        Runner.Tick();
        text.Object.SendToAll("OnDespawn");
        text.text = "";
        text.text = "#04";
        Runner.Tick();
        Assert.Empty(text.clickActs);
        Assert.True(text.icons.Single().img.Alive());
        Assert.Equal(1, text.Transform.ChildCount);
    }
}
