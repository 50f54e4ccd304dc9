namespace Engine;

/// <summary>A way from one state to another, taken when all its conditions hold.</summary>
[Stored]
public sealed class GraphTransition
{
    /// <summary>Empty = any state. A state leads into itself this way only by a trigger.</summary>
    public string From = "";

    /// <summary>Empty = out of the layer's machine, which then begins again.</summary>
    public string To = "";

    public List<GraphCondition> Conditions = [];

    /// <summary>How much of the state must have played, in clip lengths; in a looping state a part below 1 counts in every round. Negative = none.</summary>
    public float ExitTime = -1;

    /// <summary>Seconds in which the new state fades in.</summary>
    public float Duration;

    private GraphState? source;
    private bool usesTrigger;

    internal GraphState? Target { get; private set; }

    internal bool Link(AnimatorGraph graph, GraphLayer layer)
    {
        source = layer.Find(From);
        Target = layer.Find(To);
        var isWhole = (source != null || From == "") && (Target != null || To == "") && Conditions.TrueForAll(condition => condition.Link(graph));
        usesTrigger = Conditions.Exists(condition => condition.UsesTrigger);
        if (!isWhole) graph.Warn($"the transition from \"{From}\" to \"{To}\" in layer {layer.Name} names something that does not exist. It is left out.");
        return isWhole;
    }

    internal bool Leaves(GraphState state) => source != null ? source == state : Target != state || usesTrigger;
}
