namespace Engine;

/// <summary>Keeps a value of the scripts for native code until it is released.</summary>
public abstract class LuaHandle : IDisposable, IMortal
{
    /// <summary>Takes handles that are released later, in one go; null when no script runs any more.</summary>
    public static Action<LuaHandle>? ReleaseQueue { get; set; }

    bool IMortal.Exists => throw new NotImplementedException();

    /// <summary>Releases at once.</summary>
    public void Dispose() => throw new NotImplementedException();

    /// <summary>Leaves the release to <see cref="ReleaseQueue"/>.</summary>
    public void SafeDispose() => ReleaseQueue?.Invoke(this);
}
