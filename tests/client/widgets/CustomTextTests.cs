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
            if (heard.Count == 2) from.text = "<click param=new>新</click>";
        }
        Messenger.AddListener<UiText, string, Vector2>(UIEventType.TEXT_CLICK, Hear);

        text.text = "去<click param=a>\n<i>看</i></click><quad img=gold size=30 /><click param=b>灯塔</click>吧";
        Assert.Throws<FormatException>(() => text.text = "一</click>");
        Runner.Tick();
        // 去 / 看, a gap as large as the letters, 灯塔 / 吧
        foreach (var (column, line) in (ReadOnlySpan<(int, int)>)[(0, 0), (0, 1), (1, 1), (3, 1), (0, 0), (1, 0)]) Click(text, column, line);
        Messenger.RemoveListener<UiText, string, Vector2>(UIEventType.TEXT_CLICK, Hear);
        Assert.Equal(["a", "b", "new"], heard);
        Assert.Equal(0, text.Transform.ChildCount);
    }

    private static void Click(CustomText text, int column, int line)
    {
        var row = text.Shown.Lines[line];
        var place = text.Transform.PointToWorld(new Vector3((column + 0.5f) * text.Size - 60, row.Top - row.Height / 2, 0));
        text.OnPointerClick(new PointerEvent(null) { Position = new Vector2(place.X, place.Y) });
    }
}
