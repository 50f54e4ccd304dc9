using Engine;
using zub;
using zub.sdk.host;

namespace Desktop;

/// <summary>Opens the window and runs the game in it. An address as argument names the server to play on.</summary>
internal static class Program
{
    private const int Width = 750;
    private const int Height = 1334;

    private static int Main(string[] args)
    {
        if (args.Length > 0)
        {
            if (args.Length > 1 || !Uri.TryCreate(args[0], UriKind.Absolute, out var server) || !server.Scheme.StartsWith("http", StringComparison.Ordinal))
            {
                Console.Error.WriteLine("usage: lantern [http://SERVER:PORT]");
                return 2;
            }
            Deployment.Server = args[0].TrimEnd('/');
        }

        Runner.Open(RunMode.Window, Width, Height, "");
        using (DesktopHost.Start())
        {
            Scenes.Load("scene1");
            Runner.Loop();
        }
        Runner.Close();
        return 0;
    }
}
