namespace Engine;

/// <summary>Supplies the text of scripts. The newest reader serves all interpreters.</summary>
public class LuaReader : IDisposable
{
    private readonly Dictionary<string, Package> packages = [];

    public LuaReader() => Current = this;

    public static LuaReader? Current { get; internal set; }

    /// <summary>The script's text; null when there is none. Names have "/" between their parts and no extension.</summary>
    public virtual byte[]? ReadFile(string name)
    {
        foreach (var package in packages.Values)
        {
            if (package.Alive() && package.Load(name, typeof(TextAsset)) is TextAsset script) return script.Bytes;
        }
        return null;
    }

    /// <summary>What the error of a missing script adds to its name.</summary>
    public virtual string FindFileError(string name) => "";

    /// <summary>Hears of a script that is missing or does not compile.</summary>
    public virtual void WhenUnusable(string name)
    {
    }

    /// <summary>Looks for scripts in this package too, under their full names. One with the same key is replaced.</summary>
    public void AddSearchPackage(string key, Package p) => packages[key] = p;

    public virtual void Dispose()
    {
        if (Current == this) Current = null;
        GC.SuppressFinalize(this);
    }
}
