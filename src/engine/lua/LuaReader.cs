namespace Engine;

/// <summary>Supplies the text of scripts. The newest reader serves all states.</summary>
public class LuaReader : IDisposable
{
    public LuaReader() => Current = this;

    public static LuaReader? Current { get; private set; }

    /// <summary>The script's text; null when there is none. Names have "/" between their parts and no extension.</summary>
    public virtual byte[]? ReadFile(string name) => null;

    /// <summary>What the error of a missing script adds to its name.</summary>
    public virtual string FindFileError(string name) => "";

    public virtual void Dispose()
    {
        if (Current == this) Current = null;
        GC.SuppressFinalize(this);
    }
}
