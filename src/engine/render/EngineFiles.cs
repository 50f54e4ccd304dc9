/*
 * Reads texts embedded in the engine's assembly by their resource name; Find answers null for an
 * unknown name, where Text throws.
 */
namespace Engine;

/// <summary>Texts that lie inside the engine's own library.</summary>
internal static class EngineFiles
{
    public static string Text(string name) => Find(name) ?? throw new FileNotFoundException("Not in the engine's library", name);

    public static string? Find(string name)
    {
        using var stream = typeof(EngineFiles).Assembly.GetManifestResourceStream(name);
        if (stream == null) return null;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
