using Engine;
using zub.util;

/// <summary>News of one line each. They wait for their turn in a few boxes, which make room for each other and fade.</summary>
[LuaClass("CommonBox"), Stored("CommonBox")]
public sealed class CommonBox : Component
{
    private const int MostWaiting = 10;
    private const uint FirstTurnMs = 200;
    private const int TurnMs = 800;
    private const float Faded = 0.01f;
    private const float UpperPlace = 100;
    private const float EndPlace = 30;
    private const float MoveSeconds = 0.25f;
    private const float HoldSeconds = 0.8f;

    private readonly List<string> txtlist = [];
    private string? mViewStr;
    private uint curtimer;

    /// <summary>Of the box that comes; it is still the first of the idle ones.</summary>
    private Tween? appearing;

    /// <summary>The idle boxes. Each has a canvas group and, on it or below, a text.</summary>
    [Lua] public List<SceneObject> boxlist = [];

    /// <summary>The boxes that have been read and fade.</summary>
    [Lua] public List<SceneObject> finlist = [];

    /// <summary>Shows a line as soon as it is its turn. One that is shown or waits already does not come twice.</summary>
    [Lua]
    public void showstring(string str)
    {
        if (str == mViewStr || txtlist.Contains(str) || txtlist.Count >= MostWaiting) return;
        txtlist.Add(str);
        if (curtimer == 0) curtimer = TimerManager.AddTimer(FirstTurnMs, TurnMs, testfunc);
    }

    /// <summary>The next line's turn.</summary>
    [Lua]
    public void testfunc()
    {
        if (txtlist.Count == 0)
        {
            StopTurns();
            mViewStr = null;
            return;
        }
        if (boxlist.Count == 0 || appearing is { IsRunning: true }) return;
        var (text, box) = (txtlist[0], boxlist[0]);
        txtlist.RemoveAt(0);
        if (!box.Alive())
        {
            boxlist.RemoveAt(0);
            return;
        }
        finlist.RemoveAll(static fading => !fading.Alive());
        mViewStr = text;
        Show(box, text);
    }

    protected override void WhenDestroyed() => StopTurns();

    private void Show(SceneObject box, string text)
    {
        var group = box.Get<CanvasGroup>()!;
        group.Alpha = Faded;
        box.Rect!.anchoredPosition = default;
        box.SetActive(true);
        box.GetDown<UiText>(true)!.text = text;
        if (finlist.Count > 1) return;
        if (finlist.Count == 1)
        {
            finlist[0].Transform.SetLast();
            appearing = group.Fade(1, MoveSeconds).Delay(0.1f);
        }
        else appearing = group.Fade(1, 0.35f);
        appearing.RealTime().OnDone(box_0com);
        var upper = finlist.Count == 1 ? finlist[0] : box;
        upper.Transform.LocalMoveY(UpperPlace, MoveSeconds).Ease(EaseKind.OutCirc).RealTime();
    }

    /// <summary>The box has come: it can be read for a moment.</summary>
    private void box_0com()
    {
        if (boxlist.Count == 0) return;
        var box = boxlist[0];
        boxlist.RemoveAt(0);
        finlist.Add(box);
        box.Get<CanvasGroup>()!.Fade(Faded, MoveSeconds).Delay(HoldSeconds).RealTime().OnDone(box_0end);
    }

    private void box_0end()
    {
        if (finlist.Count == 0) return;
        var box = finlist[0];
        finlist.RemoveAt(0);
        boxlist.Add(box);
        box.Rect!.anchoredPosition = new(0, EndPlace);
        box.SetActive(false);
    }

    private void StopTurns()
    {
        TimerManager.DelTimer(curtimer);
        curtimer = 0;
    }
}
