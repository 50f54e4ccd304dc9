/*
 * Checks that settled content costs nothing more: a text already shown draws no new glyphs when
 * its box or alignment changes, and 100 running tweens allocate no managed bytes. Both methods
 * open a windowless `Runner`, let it tick until first-time work is done, and only then take the
 * count they compare with.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>What texts and tweens cost in frames in which little is new.</summary>
internal static class TextAndTweenMeasures
{
    private const int Frames = 600;
    private const int TweenCount = 100;

    [Suite("engine")]
    private static void GlyphsOfAShownText()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>();
        var label = new SceneObject("label", canvas.Transform, rect: true).Add<UiText>();
        (label.text, label.Size) = ("远征军在黎明前抵达了北境的城墙。Victory 1,234,567", 26);
        Runner.Tick();

        var before = Glyph.DrawnCount;
        // Twenty layouts, 100 to 480 wide. The width grows by 20, which is 2 modulo 9, so the
        // first nine steps already pass through all nine alignment values: 1, 3, 5, 7, 0 and so
        // on.
        for (var width = 100; width < 500; width += 20)
        {
            label.Object.Rect!.sizeDelta = new Vector2(width, 300);
            label.Alignment = width % 9;
            Runner.Tick();
        }
        Measure.AtMost("engine.glyphs-drawn-for-a-shown-text", Glyph.DrawnCount - before, 0);
        Runner.Close();
    }

    [Suite("engine")]
    private static void BytesOfTweens()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        for (var i = 0; i < TweenCount; i++)
        {
            var t = new SceneObject("moved").Transform;
            switch (i % 4)
            {
                case 0: t.LocalMove(Vector3.One, 1).Loops(-1, true); break;
                case 1: t.LocalRotate(new Vector3(0, 90, 0), 1).Ease(23).Loops(-1, true); break;
                case 2: t.ShakePosition(2, Vector3.One).Loops(-1); break;
                default: new Sequence().Append(t.Scale(2, 0.3f)).Join(t.LocalMoveX(3, 0.2f)).Wait(0.1f).Append(t.Scale(1, 0.4f)).Loops(-1); break;
            }
        }
        // These frames absorb what starting the tweens and their first passes allocate; the same
        // number of frames is then measured.
        Runner.Ticks(Frames);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(Frames);
        Measure.AtMost("engine.bytes-of-100-tweens", GC.GetAllocatedBytesForCurrentThread() - before, 0);
        Runner.Close();
    }
}
