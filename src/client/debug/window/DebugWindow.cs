using System.Globalization;
using System.Numerics;
using Engine;
using zub;
using zub.util;

namespace Qelix;

/// <summary>The developers' window: a small bar near the bottom of the screen, or one of six tabs over the darkened game.</summary>
[Stored("Qelix.DebugWindow", OnlyBuiltIn = true)]
public sealed partial class DebugWindow : Component
{
    private const float _scale = 2;
    private const float BarHeight = 20;
    private const float ButtonWidth = 50;

    /// <summary>From here on a press on the bar is a drag.</summary>
    private const float DragStart = 3;

    private static readonly Type[] _windowTypes =
        [typeof(DebugWindowLog), typeof(DebugWindowTools), typeof(SceneObjectViewer), typeof(DebugWindowProto), typeof(DebugWindowLuaObjViewer), typeof(DebugWindowBattery)];

    private static readonly string[] _showNames = ["X", "Log", "工具", "场景", "协议", "LuaViewer", "电池"];

    private readonly DebugWindowBase[] _windows = [.. _windowTypes.Select(type => (DebugWindowBase)Activator.CreateInstance(type)!)];

    private Vector2 size;
    private float _fps;
    private int _frameCount;
    private float _lastRefresh;
    private bool _beginDrag;
    private Vector2 _beginPos;
    private Vector2 _dragPos;
    private bool _blockShow = true;
    private int _showIndex;
    private TimeScale.Claim? heldTime;

    /// <summary>One listener for the process, however many windows there have been.</summary>
    static DebugWindow() => Log.OnAny += OnlogMessageReceived;

    /// <summary>The place of the closed bar's middle button.</summary>
    public Vector2 minBtnPos { get; set; }

    /// <summary>Any thread. What the client's log puts on the console has its true stack in the text.</summary>
    public static void OnlogMessageReceived(string condition, string stacktrace, LogKind type)
    {
        if (type != LogKind.Log) ConsoleLogs.Instance.Add(condition, LogWriter.IsWritingHere ? "" : stacktrace, type);
    }

    protected override void WhenStarted() => MakeBlock();

    protected override void EachFrame()
    {
        _frameCount++;
        if (Clock.Now - _lastRefresh > 1)
        {
            _fps = Clock.Scale * _frameCount / (Clock.Now - _lastRefresh);
            (_lastRefresh, _frameCount) = (Clock.Now, 0);
        }
        if (DebugWindowTools.holdTimeScale)
        {
            // The newest claim counts, so nothing in the game can take the time back meanwhile.
            heldTime?.Dispose();
            heldTime = TimeScale.Take(DebugWindowTools.timeScale);
        }
        else if (heldTime != null)
        {
            // The speed stays until the game sets another.
            var speed = Clock.Scale;
            heldTime.Dispose();
            (heldTime, Clock.Scale) = (null, speed);
        }
        foreach (var window in _windows) window.Update();
    }

    protected override void WhenGui()
    {
        Gui.Scale = _scale;
        FitScreen();
        ShowBlock(_showIndex != 0 && _blockShow);
        if (_showIndex == 0)
        {
            DrawClosedBar();
            return;
        }
        _windows[_showIndex - 1].Draw();
        DrawTabBar();
    }

    /// <summary>Places everything anew when the window has another size.</summary>
    private void FitScreen()
    {
        var now = new Vector2(Screen.Width, Screen.Height);
        if (size == now) return;
        size = now;
        foreach (var window in _windows) window.Init(new Rect(20 / _scale, 100 / _scale, (size.X - 30) / _scale, (size.Y - 180) / _scale - Gui.Gap), false);
        minBtnPos = new Vector2((Screen.Width / 4 - 25) / _scale, (size.Y - 60) / _scale);
    }

    private void DrawClosedBar()
    {
        var (x, y) = (minBtnPos.X, minBtnPos.Y);
        var isDragged = _beginDrag && Vector2.Distance(Gui.Pointer, _beginPos) > DragStart;
        Gui.Button(string.Create(CultureInfo.InvariantCulture, $"<color=#FF6060>{ConsoleLogs.Instance.fatalCount}</color>"), new Rect(x - ButtonWidth, y, ButtonWidth, BarHeight));
        if (Gui.Button(_fps.ToString("f0", CultureInfo.InvariantCulture), new Rect(x, y, ButtonWidth, BarHeight)) && !isDragged) Show(1);
        if (Gui.Button("GM", new Rect(x + ButtonWidth, y, ButtonWidth, BarHeight)) && !isDragged) DebugComponent.OpenGm();
        Drag(new Rect(x - ButtonWidth, y, 3 * ButtonWidth, BarHeight));
        if (DebugWindowTools.postTime && GameClocks.AreReady)
        {
            // Below the bar of the test agent.
            using var clocks = Gui.Column(new Rect(0, 17, 210, 76), GuiStyle.Of("window"));
            DebugWindowTools.DrawClocks();
        }
    }

    private void Drag(Rect handle)
    {
        if (Input.Down(0) && handle.Contains(Gui.Pointer)) (_beginDrag, _beginPos, _dragPos) = (true, Gui.Pointer, minBtnPos);
        if (_beginDrag && Vector2.Distance(Gui.Pointer, _beginPos) > DragStart)
        {
            var room = size / _scale - new Vector2(2 * ButtonWidth, BarHeight);
            minBtnPos = Vector2.Clamp(_dragPos + Gui.Pointer - _beginPos, new Vector2(ButtonWidth, 0), Vector2.Max(room, new Vector2(ButtonWidth, 0)));
        }
        if (!Input.Held(0)) _beginDrag = false;
    }

    private void DrawTabBar()
    {
        const float blockWidth = 54, height = 30;
        var y = (size.Y - 80) / _scale;
        Gui.BackColor = _blockShow ? DebugStyles.Green : Color.White;
        if (Gui.Button("Block", new Rect(20 / _scale, y, blockWidth, height))) _blockShow = !_blockShow;
        Gui.BackColor = Color.White;
        // In a narrow window the bar shrinks, so that its last tab stays in reach.
        var x = Math.Max((Screen.Width / 2 - 6 * 60) / _scale, 20 / _scale + blockWidth + Gui.Gap);
        Show(Gui.Toolbar(_showIndex, _showNames, new Rect(x, y, Math.Min(6 * 80, (size.X - 10) / _scale - x), height)));
    }

    private void Show(int index)
    {
        if (index == _showIndex) return;
        _showIndex = index;
        if (index != 0) _windows[index - 1].OnOpen();
    }
}
