using System.Diagnostics;

namespace Engine;

/// <summary>The running application.</summary>
public static class App
{
    private const int UsualRate = 30;

    private static string clipboard = "";

    /// <summary>Frames a second that the loop aims at; without a sensible number it keeps the usual pace.</summary>
    public static int TargetRate { get; set; } = UsualRate;

    public static bool VSync { get; set; }

    public static string Name { get; internal set; } = "Lantern Isles";

    public static string Version { get; internal set; } = "1.0.0";

    public static bool IsMinimised { get; internal set; }

    public static int LoadPriority { get; set; }

    public static int Quality { get; set; }

    public static string Clipboard
    {
        get => ReadClipboard?.Invoke() ?? clipboard;
        set
        {
            clipboard = value;
            WriteClipboard?.Invoke(value);
        }
    }

    /// <summary>The system's clipboard, as long as there is a window.</summary>
    internal static Func<string>? ReadClipboard { get; set; }

    internal static Action<string>? WriteClipboard { get; set; }

    internal static bool IsQuitting { get; set; }

    internal static int PacedRate => TargetRate > 0 ? TargetRate : UsualRate;

    /// <summary>Ends the loop after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    public static void FullCollect()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
    }

    /// <summary>Opens a web address in the system's browser.</summary>
    public static void OpenUrl(string u)
    {
        if (!Uri.TryCreate(u, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Log.Error("Not a web address: " + u);
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception failure)
        {
            Log.Error($"Opening {address.Host} failed: {failure.Message}");
        }
    }

    /// <summary>Shows a folder in the system's file manager.</summary>
    public static void OpenFolder(string path)
    {
        if (!Directory.Exists(path)) throw new DirectoryNotFoundException("There is no folder " + path);
        Process.Start(new ProcessStartInfo(path) { UseShellExecute = true })?.Dispose();
    }

    /// <summary>There is no film player on the desktop.</summary>
    public static void PlayMovie(string file) => Log.Info("Film skipped: " + file);
}
