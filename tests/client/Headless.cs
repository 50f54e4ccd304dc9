using System.Numerics;
using Engine;
using zub.sdk;

namespace Client.Tests;

/// <summary>
/// The engine without a window and with an empty scene, for as long as a test runs, on a host that keeps what it is
/// asked. The test steps the frames.
/// </summary>
internal sealed class Headless : IDisposable
{
    public Headless(int width = 750, int height = 1334)
    {
        // A test that failed while it was being set up has left the engine open.
        Runner.Close();
        Runner.Open(RunMode.NoWindow, width, height, "");
        Host.Register(AndroidUtil.PlayerClass, AndroidUtil.ActivityField, Activity);
        AndroidUtil.ForgetActivity();
    }

    public HostRecorder Activity { get; } = new();

    /// <summary>Lets some seconds go by, in frames.</summary>
    public void Pass(float seconds)
    {
        for (var at = 0f; at < seconds; at += Clock.RealStep) Runner.Tick();
    }

    /// <summary>Clicks on the middle of an interface part with the mouse.</summary>
    public void Click(SceneObject go) => Drag(go);

    /// <summary>Presses there, goes some steps and lets go; places are pixels from the middle.</summary>
    public void Drag(SceneObject go, params ReadOnlySpan<Vector2> steps)
    {
        const int down = 2, up = 4;
        Runner.Tick();
        Go(go, Vector2.Zero);
        Injector.Mouse(down, 0, 0, 0);
        Runner.Tick();
        foreach (var step in steps) Go(go, step);
        Injector.Mouse(up, 0, 0, 0);
        Runner.Tick();
    }

    public void Dispose() => Runner.Close();

    private static void Go(SceneObject go, Vector2 offset)
    {
        var place = go.Transform.Position;
        Injector.SetCursor((int)(place.X + offset.X), (int)(Screen.Height - place.Y - offset.Y));
        Runner.Tick();
    }
}
