/*
 * Takes the game from its command line to its exit code. Main checks the optional server address
 * first, then starts background preparation, opens the window and checks the built-in files. After
 * that it loads the first scene and stays in Runner.Loop until the game ends. It returns 2 for a
 * refused argument, 1 for a failed start, which Excuse puts into words, and 0 after a normal run.
 */
using System.Runtime;
using Engine;
using zub;
using zub.sdk.host;
using zub.util;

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
            // Uri gives the scheme in lower case, so the ordinal prefix matches http and https
            // however they were typed.
            if (args.Length > 1 || !Uri.TryCreate(args[0], UriKind.Absolute, out var server) || !server.Scheme.StartsWith("http", StringComparison.Ordinal))
            {
                Console.Error.WriteLine("usage: lantern [http://SERVER:PORT]");
                return 2;
            }
            if (!Deployment.IsTrusted(args[0]))
            {
                Console.Error.WriteLine("Scripts from another machine need https; for a trial set \"plainContent\": \"allow\" in content/deployment.json.");
                return 2;
            }
            Deployment.Server = args[0].TrimEnd('/');
        }

        // Methods that earlier games compiled at their first call, which holds up a frame, are compiled by workers now.
        ProfileOptimization.SetProfileRoot(Folders.Data);
        ProfileOptimization.StartProfile(".compiled");
        // Workers get ready for what comes next while the system opens the window.
        _ = BuiltIn.Prepare(SceneHelper.FirstScene);
        _ = WebRequest.Rehearse();
        try
        {
            Runner.Open(RunMode.Window, Width, Height, "");
            // Checked inside the try, so that damaged files end in the same message and exit code
            // as a window that fails to open.
            if (BuiltIn.Load<TextAsset>("config") == null || Deployment.Text("socketKey").Length == 0)
            {
                throw new StartFailure(StartNeed.OwnFiles, "builtin.qpk or deployment.json is damaged");
            }
        }
        catch (StartFailure failure)
        {
            Runner.Excuse(Excuse(failure));
            return 1;
        }
        OwnTexts.FollowSystem();
        // The host lives as long as the loop and is disposed before the runner closes.
        using (DesktopHost.Start())
        {
            Scenes.Load(SceneHelper.FirstScene);
            Runner.Loop();
        }
        // Null ends the recording of compiled methods that began at the start.
        ProfileOptimization.StartProfile(null);
        Runner.Close();
        return 0;
    }

    /// <summary>
    /// The last arm catches whatever has no arm of its own, so a new StartNeed would show the font
    /// message until it gets one.
    /// </summary>
    private static string Excuse(StartFailure failure) => failure.Need switch
    {
        StartNeed.DataFolder => $"Lantern Isles cannot write to its folder {Folders.Data}. Please free it, or name another one in LANTERN_DATA.",
        StartNeed.FreeDataFolder => "Lantern Isles is running already.\nTo play twice, name another folder in LANTERN_DATA.",
        StartNeed.OwnFiles => "Files of Lantern Isles are damaged. Please install it again.",
        StartNeed.Screen => "Lantern Isles needs a desktop with a screen. On a machine without one it plays in a virtual one (packages xvfb and xauth):\nxvfb-run -s \"-screen 0 750x1334x24\" ./run",
        StartNeed.OpenGl => "Lantern Isles needs a graphics driver with OpenGL 3.3.",
        _ => "Lantern Isles needs the font WenQuanYi Micro Hei (package fonts-wqy-microhei).",
    };
}
