/*
 * Shows six small motions in rows, a label on the left and the moving part on the right. Build
 * makes each part from plain pictures and then adds the component that moves it, so the rows do
 * not depend on one another. Label and Bar are helpers for placing; Bar builds the slider that the
 * experience row animates.
 */
using System.Numerics;
using ui.ext;
using uiext;
using zub.ui.ext;

namespace Gallery;

/// <summary>Parts that move by themselves, or under a finger.</summary>
public static class SmallMotions
{
    [GalleryScene("small-motions")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        Label(canvas, "指引", 80);
        Panel.PutImage(canvas, Panel.Arrow, 400, 60, 90, 90).Object.Add<UIMoveY>().Delta = 24;

        Label(canvas, "等待", 240);
        // The pivot set below is the middle of the lower edge, so the 10 by 50 strip turns around
        // its foot like the hand of a clock.
        var hand = Panel.PutImage(canvas, Shapes.Square, 440, 220, 10, 50);
        (hand.Color, hand.Object.Rect!.pivot) = (Shapes.Gold, new Vector2(0.5f, 0));
        hand.Object.Add<ClockWait>();

        Label(canvas, "载入", 400);
        var dots = new SceneObject("dots", canvas, rect: true);
        // Dots lie at 0, 50, 100 and 150 within their parent; at 30 wide they leave gaps of 20.
        for (var i = 0; i < 4; i++) Panel.PutImage(dots.Transform, Shapes.Square, i * 50, 0, 30, 30).Color = Shapes.Sea;
        // With both anchors in the upper left corner, the position counts from there and y runs
        // upwards, so -430 means 430 down, level with the middle of the label at 400.
        dots.Rect!.anchorMin = dots.Rect.anchorMax = new Vector2(0, 1);
        dots.Rect.anchoredPosition = new Vector2(430, -430);
        dots.Add<UIFrameChild>();

        Label(canvas, "经验", 560);
        var bar = Bar(canvas, 570).Object.Add<SilderAnim>();
        // Set before UpdateStatus so that the handler is there when the first animation ends; it
        // then asks for the loop.
        bar.OnAnimationEnd = _ => bar.LoopEndVal(3, 0.4f);
        bar.UpdateStatus(0.1f, 0.7f, 1);

        Label(canvas, "按下", 720);
        Panel.PutImage(canvas, Panel.Frame, 380, 700, 240, 90, ImageKind.Sliced).Object.Add<UIClickTween>();

        Label(canvas, "绝技", 900);
        var name = new SceneObject("skill", canvas, rect: true);
        // Anchored like the dots: 930 down is the middle of the label that starts at 900 and is 60
        // high.
        name.Rect!.anchorMin = name.Rect.anchorMax = new Vector2(0, 1);
        name.Rect.anchoredPosition = new Vector2(500, -930);
        // The picture is a child and the tween sits on its parent; the tween gets it as
        // mainSkillName below.
        var picture = Panel.PutImage(name.Transform, Panel.Arrow, 0, 0, 96, 96);
        var motion = name.Add<MainSkillTextTween>();
        (motion.BaoStep1Tm, motion.BaoStep2Tm, motion.BaoStep3Tm, motion.BaoScale) = (0.2f, 0.2f, 0.6f, 1.6f);
        (motion.BaoSpeed1, motion.BaoSpeed2, motion.BaoSpeed3, motion.mainSkillName) = (200, 100, 120, picture);
        (motion.stop1Tm, motion.stop2Tm) = (0.1f, 0.8f);
    }

    private static void Label(Transform canvas, string text, float y) => Panel.PutText(canvas, text, 60, y, 240, 60, 36);

    /// <summary>
    /// Builds a slider from two squares, a dark back and a gold fill, and returns it so that the
    /// caller can add the animation to the same object.
    /// </summary>
    private static Slider Bar(Transform canvas, float y)
    {
        var back = Panel.PutImage(canvas, Shapes.Square, 380, y, 300, 30);
        back.Color = Shapes.Dusk;
        // The size of zero does not matter, as the anchors and offsets set below stretch the fill
        // over the whole back until the slider takes charge of it.
        var fill = Panel.PutImage(back.Transform, Shapes.Square, 0, 0, 0, 0);
        fill.Color = Shapes.Gold;
        var rect = fill.Object.Rect!;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
        var slider = back.Object.Add<Slider>();
        slider.FillRect = rect;
        return slider;
    }
}
