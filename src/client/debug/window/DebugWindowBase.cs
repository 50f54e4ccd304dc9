using Engine;
using zub.util;

namespace Qelix;

/// <summary>One tab of the developers' window.</summary>
public abstract class DebugWindowBase
{
    protected const float TitleHeight = 20;

    /// <summary>
    /// Rows share their room out by their controls of the frame before, which first were those of another tab. Until a row
    /// within a row has its place, the tab stays empty.
    /// </summary>
    private const int FramesToSettle = 2;

    private static DebugWindowBase? shown;
    private static int framesShown;

    private readonly HashSet<string> loggedErrors = [];

    protected Rect _windowRect;
    protected bool _isInEditor;

    /// <summary>Below it lies the bar with the tabs, which stays free wherever the window is moved.</summary>
    private float floor;

    /// <summary>Whether the window can be moved by its title.</summary>
    protected virtual bool IsMovable => false;

    public void Init(Rect winRect, bool isInEditor) => (_windowRect, _isInEditor, floor) = (winRect, isInEditor, winRect.Max.Y);

    /// <summary>The tab comes into view.</summary>
    public virtual void OnOpen()
    {
    }

    public abstract void OnDrawWindow(int id);

    /// <summary>Once a frame, also while another tab is shown.</summary>
    public virtual void Update()
    {
    }

    public void Draw()
    {
        if (_isInEditor)
        {
            Gui.BackColor = new Color(0, 0, 0, 0.5f);
            DrawContent(0);
            Gui.BackColor = Color.White;
            return;
        }
        var strip = IsMovable ? new Rect(0, 0, _windowRect.Width - TitleHeight, TitleHeight) : default;
        var moved = Gui.Window(0, _windowRect with { Height = Math.Min(_windowRect.Height, floor - _windowRect.Y) }, "Debug", DrawContent, strip);
        (_windowRect.X, _windowRect.Y) = (moved.X, Math.Min(moved.Y, floor - TitleHeight));
    }

    /// <summary>An error shows in the tab itself as long as it lasts, and goes into the log once.</summary>
    private void DrawContent(int id)
    {
        if (shown != this) (shown, framesShown) = (this, 0);
        if (framesShown++ < FramesToSettle) Gui.Color = Color.White with { A = 0 };
        try
        {
            OnDrawWindow(id);
        }
        catch (Exception failure)
        {
            (Gui.Enabled, Gui.Color, Gui.BackColor, Gui.TextColor) = (true, Color.White, Color.White, Color.White);
            Gui.Label($"<color=#FF6666>{failure.Message}</color>", style: DebugStyles.Lines);
            if (loggedErrors.Add(failure.Message)) LoggerHelper.Except(failure, "a developers' tab failed");
        }
        Gui.Color = Color.White;
    }
}
