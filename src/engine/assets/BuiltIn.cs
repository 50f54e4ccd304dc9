namespace Engine;

/// <summary>What the program carries along, so that it can show something before any download: its resources and scenes.</summary>
public static class BuiltIn
{
    /// <summary>Name of the package and of its tree.</summary>
    public const string PackageName = "builtin";

    private static readonly Lock opening = new();
    private static Package? package;

    /// <summary>The resource of that name; null when there is none of that type.</summary>
    public static T? Load<T>(string name) where T : EngineObject => (T?)Opened()?.Load(name, typeof(T));

    /// <summary>Reads on a worker what one of the program's scenes shows. The engine need not be open yet.</summary>
    public static Task Prepare(string scene) => Task.Run(() => Package.PrepareScene(scene));

    /// <summary>Whether a package is the program's own. Its name and tree prove nothing: a download may bear them too. Any thread.</summary>
    internal static bool Is(Package other)
    {
        lock (opening) return other == package;
    }

    /// <summary>Any thread.</summary>
    internal static Package? Opened()
    {
        lock (opening) return package.Alive() ? package : package = Package.Open(Path.Combine(Folders.Packaged, PackageName + ".qpk"));
    }
}
