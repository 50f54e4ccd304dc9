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

    internal LifeStage Stage { get; set; }

    /// <summary>Whether its end has begun.</summary>
    internal bool IsDestroyed => Stage != LifeStage.Living;

    /// <summary>The opposite of what <see cref="Life.Alive"/> answers.</summary>
    internal bool IsGone => Stage is LifeStage.Destroyed or LifeStage.Ended;

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>Frees what an asset holds outside of managed memory.</summary>
    protected virtual void WhenFreed()
    {
    }

    internal void Free()
    {
        Stage = LifeStage.Ended;
        WhenFreed();
    }
}
