/*
 * Measures the engine's own share of a frame, with little or nothing in the scene. The suites
 * cover the rate of empty frames, an empty picture against a bare clear and swap, the bytes of a
 * scene full of small components, and how well the loop keeps a target rate. Each opens the runner
 * anew and closes it, so no scene carries over.
 */
using System.Collections;
using System.Diagnostics;
using Engine;

namespace Bench;

/// <summary>What the frame itself costs.</summary>
internal static class FrameMeasures
{
    private const int SteadyFrames = 600;

    [Suite("engine")]
    private static void EmptyFrames()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        // These frames warm the code up and aren't timed.
        Runner.Ticks(100_000);
        var started = Stopwatch.GetTimestamp();
        Runner.Ticks(100_000);
        // The rate is divided by 30, so the limit of 1000 asks for 30,000 frames a second.
        Measure.AtLeast("engine.empty-frames-per-second-through-30", 100_000 / Stopwatch.GetElapsedTime(started).TotalSeconds / 30, 1000);
        Runner.Close();
    }

    /// <summary>Processor time, as all threads of a software renderer spend it, against the least that a window can show.</summary>
    [Suite("engine")]
    private static void EmptyPictures()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        new SceneObject("camera").Add<Camera>();
        // Of nine ratios the first two serve as warm-up; of the seven left, sorted, the element at
        // 3 is the middle.
        var ratios = Enumerable.Range(0, 9).Select(_ => TimeOf(() => Runner.Tick()) / TimeOf(ClearAndSwap)).Skip(2).Order();
        Measure.AtMost("engine.empty-picture-to-clear-and-swap", ratios.ElementAt(3), 1.3);
        Runner.Close();

        static void ClearAndSwap()
        {
            using (DrawTarget.Use(DrawTarget.ScreenPicture, new Rect(0, 0, Screen.Width, Screen.Height))) DrawTarget.Clear(Gpu.Gl!, Color.Black, ClearMode.All);
            GameWindow.TakePicture();
            GameWindow.Present();
        }

        static double TimeOf(Action frame)
        {
            // Processor time of the whole process includes the renderer's threads but not idle
            // waiting for the window.
            var before = Environment.CpuUsage.TotalTime;
            for (var i = 0; i < 200; i++) frame();
            return (Environment.CpuUsage.TotalTime - before).TotalSeconds;
        }
    }

    [Suite("engine")]
    private static void SteadyBytes()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        // Of the 500 components 50 also run a coroutine and 20 a call that repeats every 0.1
        // seconds.
        for (var i = 0; i < 500; i++)
        {
            var beating = new SceneObject("beating").Add<Beating>();
            if (i % 10 == 0) beating.Run(beating.Steps());
            if (i % 25 == 0) beating.Later(beating.Call, 0.1f, 0.1f);
        }
        Runner.Ticks(SteadyFrames);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(SteadyFrames);
        Measure.AtMost("engine.steady-frame-bytes", GC.GetAllocatedBytesForCurrentThread() - before, 0);
        Runner.Close();
    }

    [Suite("engine")]
    private static void PacedFrames()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        App.TargetRate = 30;
        // Ends the loop after ten real seconds, in which 30 frames a second make 300; the limits
        // allow five either way.
        new SceneObject("end").Add<Beating>().Later(App.Quit, 10, realTime: true);
        Runner.Loop();
        Measure.AtLeast("engine.paced-frames-in-10-s-at-least", Clock.Frame, 295);
        Measure.AtMost("engine.paced-frames-in-10-s-at-most", Clock.Frame, 305);
        Runner.Close();
    }

    private sealed class Beating : Component
    {
        private int calls;

        public void Call() => calls++;

        /// <summary>
        /// Goes through the three waits and a plain frame without end. The waits are made once and
        /// reused, so that the steps themselves allocate nothing.
        /// </summary>
        public IEnumerator Steps()
        {
            object[] waits = [Wait.Seconds(0.05f), Wait.FrameEnd, Wait.FixedStep];
            for (var i = 0; ; i++) yield return i % 4 == 3 ? null : waits[i % 4];
        }

        protected override void EachFrame() => calls++;

        protected override void EachLateFrame() => calls++;
    }
}
