using System.Numerics;
using Engine;
using zub;

namespace Qelix;

/// <summary>The game's clocks and its speed.</summary>
public sealed class DebugWindowTools : DebugWindowBase
{
    /// <summary>Whether the clocks also show while no tab is open.</summary>
    public static bool postTime;

    /// <summary>Whether the game runs at <see cref="timeScale"/>, whatever it wants itself.</summary>
    public static bool holdTimeScale;

    public static float timeScale = 1;

    private Vector2 _scrollPos;
    private bool _nextFrame;

    protected override bool IsMovable => true;

    /// <summary>A new start of the game would wait for ever for time that stands still.</summary>
    internal static void ReleaseTime() => (holdTimeScale, timeScale) = (false, 1);

    internal static void DrawClocks()
    {
        Gui.Label($"<color=white>服务器时间：</color><color=yellow>{GameClocks.Server}</color>");
        Gui.Label($"<color=white>本地时间：</color><color=yellow>{GameClocks.Local}</color>");
        Gui.Label($"<color=white>开服时间：</color><color=yellow>{GameClocks.Opening}</color>");
    }

    public override void OnDrawWindow(int id)
    {
        if (GameClocks.AreReady)
        {
            DrawClocks();
            if (DebugStyles.Lit(postTime, "Post Time", new GuiBox { Tight = true })) postTime = !postTime;
        }
        DrawTimeScale();
        using var folder = Gui.Scroll(ref _scrollPos, new GuiBox { MinHeight = 200, MaxHeight = _windowRect.Height - 300 });
        if (Gui.Button("打开缓存目录", new GuiBox { Width = 100 })) OpenDataFolder();
    }

    /// <summary>After one frame at full speed the game stands still again.</summary>
    public override void Update()
    {
        if (!_nextFrame) return;
        (_nextFrame, timeScale, holdTimeScale) = (false, 0, true);
    }

    private void DrawTimeScale()
    {
        using (Gui.Row()) Gui.Label($"<color=white>TimeScale   {Clock.Scale:F2}</color>");
        using (Gui.Row())
        {
            Gui.Label("0", new GuiBox { Width = 20 });
            timeScale = Gui.Slider(timeScale, 0, 10, new GuiBox { Height = 30 });
            Gui.Label("10", new GuiBox { Width = 20 });
            if (DebugStyles.Lit(holdTimeScale, "Lock", new GuiBox { Width = 60 })) holdTimeScale = !holdTimeScale;
            if (Gui.Button("Reset", new GuiBox { Width = 60 })) timeScale = 1;
        }
        using (Gui.Row())
        {
            if (DebugStyles.Lit(timeScale <= 0, "Pause", new GuiBox { Width = 60, Height = 30 })) (holdTimeScale, timeScale) = (true, 0);
            if (Gui.Button(">>", new GuiBox { Width = 60, Height = 30 })) (_nextFrame, timeScale) = (true, 1);
        }
    }

    private static void OpenDataFolder()
    {
        try
        {
            App.OpenFolder(Folders.Data);
        }
        catch (Exception failure)
        {
            Log.Error(Folders.Data);
            Log.Error(failure.Message);
        }
    }
}
