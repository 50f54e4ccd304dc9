namespace Engine;

/// <summary>The state that a layer plays or fades into, and how far it is.</summary>
public readonly struct StateInfo
{
    private readonly GraphState? state;

    internal StateInfo(GraphState state, float time) => (this.state, Time) = (state, time);

    /// <summary>Of the state's name alone.</summary>
    public int ShortHash => state?.ShortHash ?? 0;

    /// <summary>Of "Layer.state".</summary>
    public int FullHash => state?.FullHash ?? 0;

    /// <summary>In clip lengths; past 1 only when looping.</summary>
    public float Time { get; }

    /// <param name="name">With or without its layer.</param>
    public bool Is(string name) => state?.Is(name) == true;
}
