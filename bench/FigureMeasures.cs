/*
 * Films eight walking figures with a camera and a light, and limits the processor time and memory
 * of their frames. Film builds the scene, warms it up and returns both numbers; the suite relates
 * the time to a plain screen.
 */
using System.Numerics;
using System.Reflection;
using Engine;
using Gallery;
using Gallery.Roles;

namespace Bench;

/// <summary>What eight figures with bones cost that all move, in the light of a battle.</summary>
internal static class FigureMeasures
{
    private const int Figures = 8;
    private const int Frames = 300;

    [Suite("engine")]
    private static void MovingFigures()
    {
        // Measured first, because it opens and closes its own window.
        var plainScreen = FrameCost.OfPlainScreen();
        var (seconds, bytes) = Film();
        Measure.AtMost("engine.eight-figures-through-plain-screen", seconds / plainScreen, 3);
        Measure.AtMost("engine.eight-figures-steady-bytes", bytes, 0);
    }

    /// <summary>Processor time of a frame, and memory of many.</summary>
    private static (double Seconds, long Bytes) Film()
    {
        // Its classes lie in the packages.
        Assembly.Load("Client");
        Runner.Open(RunMode.Window, 750, 1334, "");
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 8, -17));
        (camera.FieldOfView, camera.Background) = (38, Shapes.Dusk);
        camera.Transform.LookAt(new Vector3(0, 0.8f, 0), Vector3.UnitY);
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
        var cast = new Cast();
        // Two columns of four, turned opposite ways: figure 5 stands at x = 1.7 and z = 5 / 2 * 2
        // - 3 = 1, turned by -90.
        for (var i = 0; i < Figures; i++) cast.Put(i, new Vector3(i % 2 * 3.4f - 1.7f, 0, i / 2 * 2 - 3), i % 2 == 0 ? 90 : -90).SetBool("walk02", true);
        FrameCost.WarmUp();
        var seconds = FrameCost.Now();

        // Holds the count at the start, then the difference.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(Frames);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Runner.Close();
        return (seconds, bytes);
    }
}
