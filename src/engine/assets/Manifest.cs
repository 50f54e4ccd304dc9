namespace Engine;

/// <summary>Lists the packages of a tree with what they need. It stays usable after its own package is closed.</summary>
[Stored("Manifest")]
public sealed class Manifest : DataAsset
{
    [Stored] private Dependency[] packages = [];
    private Dictionary<string, Dependency>? byName;

    public Manifest()
    {
    }

    /// <param name="packages">Name, hash of the file and direct dependencies of each package.</param>
    public Manifest(IEnumerable<(string Name, string Hash, IReadOnlyList<string> Direct)> packages) =>
        this.packages = [.. packages.Select(p => new Dependency { Name = p.Name, Hash = p.Hash, Direct = [.. p.Direct] })];

    public IReadOnlyList<string> Packages => field ??= [.. packages.Select(p => p.Name)];

    public IReadOnlyList<string> Direct(string package) => Find(package)?.Direct ?? [];

    /// <summary>Everything that the package needs, the deepest first, without the package itself.</summary>
    public IReadOnlyList<string> All(string package)
    {
        var found = new List<string>();
        var seen = new HashSet<string> { package };
        Collect(package);
        return found;

        void Collect(string from)
        {
            foreach (var needed in Direct(from))
            {
                if (!seen.Add(needed)) continue;
                Collect(needed);
                found.Add(needed);
            }
        }
    }

    /// <summary>Changes with the content of the package; empty for unknown names.</summary>
    public string Hash(string package) => Find(package)?.Hash ?? "";

    private Dependency? Find(string package) => (byName ??= packages.ToDictionary(p => p.Name)).GetValueOrDefault(package);

    private sealed class Dependency
    {
        public string Name = "";
        public string Hash = "";
        public string[] Direct = [];
    }
}
