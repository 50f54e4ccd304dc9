namespace Engine;

/// <summary>
/// What an animator plays: clips, and for each layer the states that show them and the ways from state to state. Packages
/// hold it as JSON of these fields. It is finished when the first animator uses it.
/// </summary>
public sealed class AnimatorGraph : EngineObject
{
    public List<Parameter> Parameters = [];
    public List<AnimationClip> Clips = [];

    /// <summary>What a later layer moves wins over the earlier ones.</summary>
    public List<GraphLayer> Layers = [];

    private readonly Dictionary<string, int> placeOfName = [];
    private readonly Dictionary<int, int> placeOfHash = [];
    private bool isLinked;

    [AssetReader(AnyThread = true)]
    internal static AnimatorGraph Read(AssetSource source)
    {
        var graph = new AnimatorGraph { Name = source.Name };
        source.Fill(graph);
        return graph;
    }

    /// <summary>The place of a parameter in the list; −1 when it is not declared.</summary>
    internal int Find(string parameter) => placeOfName.GetValueOrDefault(parameter, -1);

    internal int Find(int parameterHash) => placeOfHash.GetValueOrDefault(parameterHash, -1);

    /// <summary>Resolves all names once, so that playing needs none.</summary>
    internal void Link()
    {
        if (isLinked) return;
        isLinked = true;
        for (var i = 0; i < Parameters.Count; i++)
        {
            placeOfName[Parameters[i].Name] = i;
            placeOfHash[Names.Hash(Parameters[i].Name)] = i;
        }
        foreach (var layer in Layers) layer.Link(this);
    }

    internal void Warn(string problem) => Log.Warn($"Animator graph \"{Name}\": {problem}");
}
