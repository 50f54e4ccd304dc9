/*
 * Looks through three font folders on the first read of Chinese and keeps the result for later
 * reads, with Lazy letting a single thread do the search. A failed search is kept too: it logs one
 * error, and a font installed afterwards is not noticed while the program runs.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Finds the system's font that holds Chinese; the drawing library does not look for installed fonts itself.</summary>
internal static class SystemFonts
{
    private const string FileName = "wqy-microhei.ttc";

    private static readonly Lazy<SKTypeface?> chinese = new(Open);

    public static SKTypeface? Chinese => chinese.Value;

    private static SKTypeface? Open()
    {
        var own = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        foreach (var folder in (string[])["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(own, "fonts")])
        {
            if (!Directory.Exists(folder)) continue;
            // These options also skip subfolders that may not be read, where a plain recursive
            // search would throw.
            var files = Directory.EnumerateFiles(folder, FileName, new EnumerationOptions { RecurseSubdirectories = true });
            if (files.FirstOrDefault() is { } file) return SKTypeface.FromFile(file);
        }
        Log.Error($"The font \"{FileName}\" is not installed; texts stay empty.");
        return null;
    }
}
