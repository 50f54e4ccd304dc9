namespace Engine;

/// <summary>
/// Moves the parts of its object as the states of a graph say. Each activation begins with the first states and the
/// default parameters; an inactive animator ignores what it is told and answers defaults.
/// </summary>
public sealed partial class Animator : Component
{
    private LayerPlayer[]? layers;
    private MovedValue[] moved = [];
    private bool hasBegun;

    [Stored]
    public AnimatorGraph? Graph
    {
        get;
        set
        {
            if (field == value) return;
            foreach (var part in moved) part.Rest();
            (field, layers, moved, hasBegun) = (value, null, [], false);
        }
    }

    /// <summary>0 freezes it. What is no number, or endless, changes nothing.</summary>
    [Stored]
    public float Speed
    {
        get;
        set => field = float.IsFinite(value) ? value : field;
    } = 1;

    /// <summary>Also moves while game time stands still.</summary>
    [Stored] public bool RealTime { get; set; }

    /// <summary>Moves on by seconds, at its speed. Without any time it still takes the transitions that are due.</summary>
    public void Advance(float seconds)
    {
        if (!IsReady()) return;
        var (playing, parts) = (layers!, moved);
        foreach (var layer in playing)
        {
            if (Plays(layer)) layer.Advance(seconds * Speed);
        }
        if (layers != playing || !IsReady()) return;
        foreach (var part in parts) part.Show(playing);
    }

    /// <summary>Back to the first states and the default parameters.</summary>
    public void ResetAll()
    {
        if (IsReady()) Begin();
    }

    /// <param name="state">With or without its layer.</param>
    /// <param name="at">In clip lengths.</param>
    public void Play(string state, int layer = 0, float at = 0)
    {
        if (LayerAt(layer) is { } player) player.Play(player.Find(state), at);
    }

    public void Play(int state, int layer = 0, float at = 0)
    {
        if (LayerAt(layer) is { } player) player.Play(player.Find(state), at);
    }

    public StateInfo State(int layer) => LayerAt(layer)?.Current.Info ?? default;

    public bool InTransition(int layer) => LayerAt(layer)?.IsFading == true;

    /// <summary>The first of the graph's behaviours of that type; each animator has its own.</summary>
    public T? Behaviour<T>() where T : class
    {
        if (!IsReady()) return null;
        foreach (var layer in layers!)
        {
            if (layer.Behaviour<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>False once a message or behaviour has switched the animator off, or given it another graph.</summary>
    internal bool Plays(LayerPlayer layer) => hasBegun && IsActive() && Array.IndexOf(layers!, layer) >= 0;

    internal void KeepPose(int layer)
    {
        foreach (var part in moved) part.Keep(layer);
    }

    protected override void WhenDisabled() => hasBegun = false;

    private protected override void EachMovement() => Advance(RealTime ? Clock.RealStep : Clock.Step);

    private LayerPlayer? LayerAt(int layer) => IsReady() && layer >= 0 && layer < layers!.Length ? layers[layer] : null;

    /// <summary>Begins at the first use, since components beside it may steer it while they are being enabled.</summary>
    private bool IsReady()
    {
        if (Graph == null || !IsActive()) return false;
        if (!hasBegun) Begin();
        return true;
    }

    private void Begin()
    {
        hasBegun = true;
        if (layers == null) Build(Graph!);
        foreach (var part in moved) part.Locate(Transform);
        foreach (var layer in layers!) layer.Restart();
        ResetParameters();
    }

    private void Build(AnimatorGraph graph)
    {
        graph.Link();
        layers = [.. graph.Layers.Select((layer, i) => new LayerPlayer(this, layer, i))];
        var tracks = new List<ClipTrack>();
        foreach (var track in graph.Clips.SelectMany(clip => clip.Tracks))
        {
            if (!tracks.Exists(track.Moves)) tracks.Add(track);
        }
        moved = [.. tracks.Select(track => MovedValue.Of(track, graph)).OfType<MovedValue>()];
    }
}
