using Engine;
using zub.sdk.host;

namespace Desktop;

/// <summary>Opens the window and runs the game in it.</summary>
internal static class Program
{
    private const int Width = 750;
    private const int Height = 1334;

    private static void Main()
    {
        Runner.Open(RunMode.Window, Width, Height, "");
        using (DesktopHost.Start())
        {
            Scenes.Load("scene1");
            Runner.Loop();
        }
        Runner.Close();
    }
}
