/*
 * Measures drawing, rebuilding and allocation for a crowded interface and for a gallery page of
 * three turning models. `Fill` builds the interface and returns its last image, which
 * `FullInterface` recolours to see how far one change spreads. `TurningModels` waits for its page
 * to load and then moves an injected touch each frame. `Draw.Stats` is read straight after a tick,
 * and bytes are counted only after frames of warm-up.
 */
using System.Numerics;
using Engine;
using Gallery;
using SkiaSharp;
using zub.ui.ext;

namespace Bench;

/// <summary>What a full interface costs: 2,000 graphics in 10 canvases, some of them cut off by masks.</summary>
internal static class UiMeasures
{
    private const int Canvases = 10;
    private const int GraphicsEach = 200;
    private const int Pictures = 6;
    private const int Masks = 4;
    private const int TextEvery = 5;
    private const int SteadyFrames = 600;
    private const int TurningFrames = 200;

    [Suite("engine")]
    private static void FullInterface()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        var last = Fill();
        Runner.Ticks(10);
        Measure.AtMost("engine.ui-draw-calls", Draw.Stats.DrawCalls, 20);
        Measure.AtMost("engine.ui-canvases-rebuilt-at-rest", Draw.Stats.CanvasesRebuilt, 0);

        // This image lies in the last of the ten canvases, so a rebuild count above 1 means the
        // change reached beyond its own canvas.
        last.Color = Color.Black;
        Runner.Tick();
        Measure.AtMost("engine.ui-canvases-rebuilt-for-one-change", Draw.Stats.CanvasesRebuilt, 1);

        Runner.Ticks(SteadyFrames);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(SteadyFrames);
        Measure.AtMost("engine.ui-steady-bytes", GC.GetAllocatedBytesForCurrentThread() - before, 0);
        Runner.Close();
    }

    /// <summary>A page with three live models while a finger turns one of them.</summary>
    [Suite("models")]
    private static void TurningModels()
    {
        Catalogue.Open("turning-models");
        // Loading goes on across frames, so the page is ticked until three live targets exist, for
        // 20 seconds at most.
        for (var end = Environment.TickCount64 + 20_000; Environment.TickCount64 < end && !AreThere();)
        {
            Runner.Tick();
            Thread.Sleep(1);
        }
        var first = SceneObject.FindFirst<ModelImage>()!;
        var before = first.rot;
        Injector.Touch(0, 375, 250);
        var bytes = 0L;
        // The 60 frames below zero let the drag settle; counting starts at frame 0 and spans 200
        // frames.
        for (var frame = -60; frame < TurningFrames; frame++)
        {
            if (frame == 0) bytes = GC.GetAllocatedBytesForCurrentThread();
            // The touch swings between x 275 and 475, one full swing in about 126 frames, so the
            // model keeps turning throughout.
            Injector.Touch(2, 375 + 100 * MathF.Sin(frame * 0.05f), 250);
            Runner.Tick();
        }
        // The smallest object has 24 bytes: what happens every few seconds may cost something, frames may not.
        Measure.AtMost("models.turning-bytes-a-frame", (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)TurningFrames, 2);
        // Guards the byte count: it would be low as well if no model were there or the touch
        // turned nothing, and then this prints 0 instead of 3.
        Measure.AtLeast("models.turning-shown", AreThere() && first.rot != before ? 3 : 0, 3);
        Runner.Close();

        static bool AreThere() =>
            SceneObject.Find("canvas")?.GetAllDown<ModelImage>().Count(static image => image.target.Alive()) == 3;
    }

    /// <summary>Answers the last image.</summary>
    private static Image Fill()
    {
        var root = new SceneObject("root").Add<Canvas>();
        root.Object.Add<UiRaycaster>();
        new SceneObject("events").Add<EventSystem>();
        (root.Mode, root.Camera) = (CanvasMode.Camera, new SceneObject("camera").Add<Camera>());
        var sprites = Enumerable.Range(0, Pictures).Select(Picture).ToArray();
        Image image = null!;
        for (var c = 0; c < Canvases; c++)
        {
            var canvas = new SceneObject("canvas", root.Transform, rect: true);
            canvas.Add<Canvas>();
            canvas.Add<UiRaycaster>();
            // Masks sit on the first four canvases only, which leaves the canvas of the returned
            // image without one.
            if (c < Masks) canvas.Add<ClipMask>();
            canvas.Rect!.sizeDelta = new Vector2(700, 1300);
            for (var i = 0; i < GraphicsEach; i++)
            {
                var o = new SceneObject("graphic", canvas.Transform, rect: true);
                // Fourteen columns 50 apart and rows 80 apart. The last graphic, 199, is in column
                // 3 of row 14, at (-175, 520), still inside the 700 by 1300 canvas.
                o.Transform.LocalPosition = new Vector3(i % 14 * 50 - 325, i / 14 * 80 - 600, 0);
                // Each canvas gets 40 texts and 160 images. Index 199 is no multiple of 5, so the
                // last graphic made is an image.
                if (i % TextEvery == 0)
                {
                    o.Add<UiText>().text = $"灯塔 {i}";
                    continue;
                }
                image = o.Add<Image>();
                image.Sprite = sprites[i % Pictures];
            }
        }
        return image;
    }

    /// <summary>
    /// Each number gives its own width, from 64 to 224, and its own red value, from 0 to 200, so
    /// the six textures differ in size and content.
    /// </summary>
    private static Sprite Picture(int number)
    {
        using var bitmap = new SKBitmap(64 + number * 32, 64);
        bitmap.Erase(new SKColor((byte)(number * 40), 120, 200));
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        var texture = Texture.Decode(png.ToArray())!;
        return new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f));
    }
}
