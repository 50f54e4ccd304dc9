using Engine;

namespace Builder;

/// <summary>Keeps the results of slow steps between builds, one file a step.</summary>
internal sealed class StepCache(string folder)
{
    private const int HashLength = 16;

    /// <summary>A place for a file that is only needed during the build.</summary>
    public string PathOf(string name) => Path.Combine(Directory.CreateDirectory(folder).FullName, name);

    /// <param name="step">Names the file, for instance "sea".</param>
    /// <param name="sources">Hash of all that the result depends on.</param>
    public byte[] Get(string step, string sources, Func<byte[]> make)
    {
        var path = PathOf($"{step}-{sources[..HashLength]}");
        if (File.Exists(path)) return File.ReadAllBytes(path);
        foreach (var outdated in Directory.EnumerateFiles(folder, $"{step}-{new string('?', HashLength)}")) File.Delete(outdated);
        var result = make();
        WholeFile.Write(path, result);
        return result;
    }
}
