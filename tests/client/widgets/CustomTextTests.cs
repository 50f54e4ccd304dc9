/*
 * Checks the clickable stretches of a text: which letters answer, what the listener hears and what
 * is drawn under them. The text is 120 units wide with letters of 30, so four fit on a line, and
 * the tests name places by column and line. Click turns such a place into a pointer event. The
 * first test listens through the messenger without needing pixels; the second opens a window and
 * reads its picture.
 */
using System.Numerics;
using Engine;
using Gallery;
using uiext;
using zub;
using zub.game.evt;

namespace Client.Tests.widgets;

[Collection("engine")]
public sealed class CustomTextTests : IDisposable
{
    private readonly Headless frames = new();

    public void Dispose() => frames.Dispose();

    [Fact]
    public void Both_lines_of_a_stretch_answer_and_whoever_hears_may_write_another_text()
    {
        var text = Panel.Put<CustomText>(Panel.Open().Transform, 0, 0, 120, 100);
        text.Size = 30;
        var heard = new List<string>();
        void Hear(UiText from, string param, Vector2 place)
        {
            heard.Add(param);
            // The second click heard, on b, swaps the text from within the handler, so the two
            // clicks after it already meet the new one.
            if (heard.Count == 2) from.text = "<click param=new>新</click>";
        }
        Messenger.AddListener<UiText, string, Vector2>(UIEventType.TEXT_CLICK, Hear);

        text.text = "去<click param=a>\n<i>看</i></click><quad img=gold size=30 /><click param=b>灯塔</click>吧";
        // A closing tag without an opening one is refused, and the clicks below show that the
        // former text still answers.
        Assert.Throws<FormatException>(() => text.text = "一</click>");
        Runner.Tick();
        // 去 / 看, a gap as large as the letters, 灯塔 / 吧
        foreach (var (column, line) in (ReadOnlySpan<(int, int)>)[(0, 0), (0, 1), (1, 1), (3, 1), (0, 0), (1, 0)]) Click(text, column, line);
        Messenger.RemoveListener<UiText, string, Vector2>(UIEventType.TEXT_CLICK, Hear);
        Assert.Equal(["a", "b", "new"], heard);
        Assert.Equal(0, text.Transform.ChildCount);
    }

    [Fact]
    public void A_stretch_over_two_lines_is_underlined_and_lit_in_both_and_its_script_hears_once()
    {
        Runner.Close();
        Runner.Open(RunMode.Window, Catalogue.Width, Catalogue.Height, "");
        using var scripts = new LuaState(new LuaReader());
        scripts.Register();
        scripts.Start();
        var text = Panel.Put<CustomText>(Panel.Open().Transform, 0, 0, 120, 100);
        (text.Size, text.lineH, text.lineColor, text.ClickBgColor) = (30, 4, Shapes.Coral, Shapes.Sea);
        text.text = "去<click param=a>看灯塔吧</click>";
        text.AddClick((LuaFunction)scripts.DoString("heard = ''  return function(param) heard = heard .. param end")[0]!);
        Runner.Tick();
        Assert.Equal("line line", Seen());
        Click(text, 0, 1);
        Runner.Ticks(30);
        Assert.Equal("line light line light", Seen());
        // One click gives one "a"; a call for each line would give "aa".
        Assert.Equal("a", scripts.DoString("return heard")[0]);

        // From the top down, along the left edge of the last letter of each line.
        string Seen()
        {
            Runner.Ticks(2);
            var picture = Runner.Picture();
            return string.Join(' ', new[] { (Line: 0, X: 91), (Line: 1, X: 1) }.Select(place =>
            {
                var row = text.Shown.Lines[place.Line];
                var top = (int)text.Transform.PointToWorld(new Vector3(0, row.Top, 0)).Y;
                var column = Enumerable.Range(0, (int)row.Height).Select(y => picture.Pixel(place.X, top - 1 - y)).ToArray();
                return (column.Any(static pixel => PicturePoints.IsNear(pixel, Shapes.Coral)) ? "line" : "no line")
                    + (column.Any(static pixel => PicturePoints.IsNear(pixel, Shapes.Sea)) ? " light" : "");
            }));
        }
    }

    private static void Click(CustomText text, int column, int line)
    {
        var row = text.Shown.Lines[line];
        // Local x counts from the middle of the 120 units, hence the 60: column 3 lies at 3.5 * 30
        // - 60 = 45. A text of another width would need another number.
        var place = text.Transform.PointToWorld(new Vector3((column + 0.5f) * text.Size - 60, row.Top - row.Height / 2, 0));
        text.OnPointerClick(new PointerEvent(null) { Position = new Vector2(place.X, place.Y) });
    }
}
