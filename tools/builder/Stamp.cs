namespace Builder;

/// <summary>Remembers which sources the last complete build was made from.</summary>
internal sealed class Stamp(string path, string sources)
{
    public bool IsCurrent => File.Exists(path) && File.ReadAllText(path) == sources;

    public void Write() => File.WriteAllText(path, sources);
}
