namespace Engine;

/// <summary>One thing that a layer can do, usually the playing of a clip.</summary>
[Stored]
public sealed class GraphState
{
    public string Name = "";

    /// <summary>Name of the clip; without one everything rests, and the state is a second long.</summary>
    public string Clip = "";

    public float Speed = 1;
    public bool Loops;

    /// <summary>Each animator calls copies of its own. Those whose class is missing are null.</summary>
    public List<StateBehaviour> Behaviours = [];

    internal string FullName { get; private set; } = "";

    internal int ShortHash { get; private set; }

    internal int FullHash { get; private set; }

    internal AnimationClip? Playing { get; private set; }

    /// <summary>Seconds that one round takes at speed 1.</summary>
    internal float Length => Playing is { Length: > 0 } clip ? clip.Length : 1;

    internal bool Is(string name) => name == Name || name == FullName;

    internal void Link(AnimatorGraph graph, GraphLayer layer)
    {
        FullName = $"{layer.Name}.{Name}";
        (ShortHash, FullHash) = (Names.Hash(Name), Names.Hash(FullName));
        Playing = graph.Clips.Find(clip => clip.Name == Clip);
        if (Playing == null && Clip != "") graph.Warn($"state {FullName} has no clip {Clip}.");
    }
}
