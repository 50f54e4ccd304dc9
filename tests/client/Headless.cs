using Engine;

namespace Client.Tests;

/// <summary>The engine without a window and with an empty scene, for as long as a test runs. The test steps the frames.</summary>
internal sealed class Headless : IDisposable
{
    public Headless(int width = 750, int height = 1334) => Runner.Open(RunMode.NoWindow, width, height, "");

    public void Dispose() => Runner.Close();
}
