using Engine;

namespace Client.Tests;

/// <summary>
/// The engine without a window and with an empty scene, for as long as a test runs, on a host that keeps what it is
/// asked. The test steps the frames.
/// </summary>
internal sealed class Headless : IDisposable
{
    public Headless(int width = 750, int height = 1334)
    {
        Runner.Open(RunMode.NoWindow, width, height, "");
        Host.Register("Engine.Activity", "currentActivity", Activity);
    }

    public HostRecorder Activity { get; } = new();

    public void Dispose() => Runner.Close();
}
