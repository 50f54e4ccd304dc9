/*
 * Shows three ways to change drawn parts: buttons that turn grey, a panel whose opacity swings,
 * and pictures with faded edges. PutButtons returns the panel's CanvasGroup along with the
 * buttons, so one fade covers the panel and what lies on it. Toggle keeps no state of its own but
 * reads it from the GrayObject on the button.
 */
namespace Gallery;

/// <summary>What changes how parts are drawn: grey, fading edges, sprites that fade together.</summary>
internal static class GreyAndFades
{
    [GalleryScene("grey-and-fades")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        var (panel, buttons) = PutButtons(canvas);
        foreach (var button in buttons) button.Clicked.Add(() => Toggle(button));
        // Flips the second button once at the start, so that the two buttons can be compared side
        // by side.
        Toggle(buttons[1]);
        panel.Fade(0.3f, 2).Loops(-1, backAndForth: true);

        // The arguments are left, right, top, bottom and power: the first picture has a fade width
        // on its left edge alone, the second the same on all four, the third uneven ones with a
        // power of 3.
        PutFade(canvas, 60, 0.25f, 0, 0, 0, 1);
        PutFade(canvas, 275, 0.25f, 0.25f, 0.25f, 0.25f, 1);
        PutFade(canvas, 490, 0.1f, 0.4f, 0.1f, 0.4f, 3);
    }

    /// <summary>A panel that can fade, with two buttons on it.</summary>
    internal static (CanvasGroup Panel, Button[] Buttons) PutButtons(Transform canvas)
    {
        var back = Panel.PutImage(canvas, Panel.Frame, 60, 80, 630, 260, ImageKind.Sliced);
        // Two buttons of 255 with 40 before, between and after them fill the panel's 630.
        Button[] buttons = [PutButton(back.Transform, "点灯", 40), PutButton(back.Transform, "出海", 335)];
        return (back.Object.Add<CanvasGroup>(), buttons);
    }

    internal static SetImageAlpha PutFade(Transform canvas, float x, float left, float right, float top, float bottom, float power)
    {
        var edges = Panel.PutImage(canvas, Panel.Arrow, x, 420, 200, 200).Object.Add<SetImageAlpha>();
        (edges.leftX, edges.rightX, edges.topY, edges.bottomY, edges.alphaSmooth) = (left, right, top, bottom, power);
        return edges;
    }

    private static Button PutButton(Transform panel, string name, float x)
    {
        var back = Panel.PutImage(panel, Shapes.Square, x, 70, 255, 120);
        back.Color = Shapes.Coral;
        var words = Panel.PutText(back.Transform, name, 0, 0, 255, 120, 44);
        words.Alignment = 4;
        words.Object.Add<OutlineEffect>().Color = Shapes.Night;
        return back.Object.Add<Button>();
    }

    private static void Toggle(Button button)
    {
        // The component is added at the first toggle and found again later, so a button does not
        // gather several.
        var grey = button.Object.Get<GrayObject>() ?? button.Object.Add<GrayObject>();
        grey.SetGray(!grey.IsGray);
    }
}
