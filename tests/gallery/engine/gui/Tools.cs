/*
 * Draws a window with buttons, toggles, a text field, a slider and a scrolled list, and a toolbar
 * below it. The interface is described anew in each WhenGui call, so whatever must last lives in
 * the fields: a control takes the present value and returns the new one. Gui.Window calls
 * DrawContent for the inside of the window.
 */
using System.Numerics;

namespace Gallery;

/// <summary>Every control of the developers' interface.</summary>
internal sealed class Tools : Component
{
    private static readonly string[] tabs = ["X", "Log", "工具", "场景", "LuaViewer"];

    /// <summary>
    /// Each entry is the caption of its row's button; the numbers of the range only set how many
    /// there are.
    /// </summary>
    private readonly List<string> fruits = [.. Enumerable.Range(1, 40).Select(i => "remove")];
    private Rect place = new(20, 20, 335, 500);
    private Vector2 scrolled;
    private int tab = 1;
    private bool isOn = true;
    private float speed = 3;
    private string text = "按钮 button";

    [GalleryScene("tools")]
    private static void Build()
    {
        new SceneObject("camera").Add<Camera>().Background = new Color(0.3f, 0.5f, 0.45f);
        new SceneObject("tools").Add<Tools>();
    }

    protected override void WhenGui()
    {
        Gui.Scale = 2;
        // The returned rectangle is kept, or a dragged window would fall back to its old place.
        // The strip to drag by is the top 20 units over the full width.
        place = Gui.Window(1, place, "Tools", DrawContent, new Rect(0, 0, place.Width, 20));
        tab = Gui.Toolbar(tab, tabs, new Rect(20, 560, 335, 24));
    }

    private void DrawContent(int window)
    {
        using (Gui.Row())
        {
            Gui.Button("Clear", new GuiBox { Width = 60 });
            // This toggle, the one named 12 and Hold all share isOn, so a click on one switches
            // the others too.
            isOn = Gui.Toggle(isOn, "Lock", new GuiBox { Tight = true }, GuiStyle.Of("button"));
            Gui.Flexible();
            isOn = Gui.Toggle(isOn, "12", new GuiBox { MinWidth = 40, Tight = true }, GuiStyle.Of("button"));
            Gui.TextColor = new Color(1, 0.8f, 0.2f);
            // Gets a constant false and drops the result, so it never stays pressed.
            Gui.Toggle(false, "3", new GuiBox { MinWidth = 40, Tight = true }, GuiStyle.Of("button"));
            // The text colour holds for all that is drawn afterwards, so it is set back here.
            Gui.TextColor = Color.White;
        }
        using (Gui.Row())
        {
            Gui.Label("搜索", new GuiBox { Width = 40 });
            text = Gui.TextField(text, 0);
            Gui.Button("OK", new GuiBox { Width = 50 });
        }
        using (Gui.Row())
        {
            Gui.Label("0", new GuiBox { Tight = true });
            speed = Gui.Slider(speed, 0, 10);
            Gui.Label("10", new GuiBox { Tight = true });
            isOn = Gui.Toggle(isOn, "Hold", new GuiBox { Tight = true });
        }
        using (Gui.Column(style: GuiStyle.Of("box")))
        {
            Gui.Label($"TimeScale <color=#66FF99>{speed:f2}</color>");
            // Wrapping is set on a copy, so other labels keep their style.
            var style = GuiStyle.Of("label").Copy();
            style.Wraps = true;
            Gui.Label("A long explanation that needs more than one line, because the window is narrow: 窗口很窄，所以这段文字需要换行显示。", style: style);
        }
        // The scroll offset goes in by reference and so outlasts the frame.
        using (Gui.Scroll(ref scrolled))
        {
            for (var i = 0; i < fruits.Count; i++)
            {
                using (Gui.Row())
                {
                    // Shows the index and not the entry, so the rows below a removed one are
                    // numbered anew.
                    Gui.Label($"Row {i}");
                    if (Gui.Button(fruits[i], new GuiBox { Width = 70 })) fruits.RemoveAt(i);
                }
            }
        }
    }
}
