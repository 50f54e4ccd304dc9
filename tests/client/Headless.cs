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
        // A test that failed while it was being set up has left the engine open.
        Runner.Close();
        Runner.Open(RunMode.NoWindow, width, height, "");
        Host.Register("Engine.Activity", "currentActivity", Activity);
    }

    public HostRecorder Activity { get; } = new();

    public void Dispose() => Runner.Close();
}
