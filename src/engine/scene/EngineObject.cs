namespace Engine;

/// <summary>Scene objects, their components and assets: what is made and destroyed by name and number.</summary>
public abstract class EngineObject : IMortal
{
    private static int lastId;

    private string name = "";

    /// <summary>Positive and unique in the process.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name
    {
        get => name;
        set => name = value;
    }

    bool IMortal.Exists => !IsGone;

    internal bool IsGone { get; set; }

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>Frees what an asset holds outside of managed memory.</summary>
    protected virtual void WhenFreed()
    {
    }

    internal void Free()
    {
        if (IsGone) return;
        IsGone = true;
        WhenFreed();
    }
}
