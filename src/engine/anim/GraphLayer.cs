namespace Engine;

/// <summary>States of which one plays at a time.</summary>
[Stored]
public sealed class GraphLayer
{
    public string Name = "";
    public List<GraphState> States = [];

    /// <summary>The first that is due is taken.</summary>
    public List<GraphTransition> Transitions = [];

    /// <summary>Where the layer begins; empty = the first state.</summary>
    public string Start = "";

    internal GraphState First { get; private set; } = null!;

    internal GraphState? Find(string state) => States.Find(s => s.Is(state));

    internal GraphState? Find(int hash) => States.Find(s => s.ShortHash == hash || s.FullHash == hash);

    internal void Link(AnimatorGraph graph)
    {
        if (States.Count == 0) States.Add(new GraphState());
        foreach (var state in States) state.Link(graph, this);
        First = Find(Start) ?? States[0];
        Transitions.RemoveAll(transition => !transition.Link(graph, this));
    }
}
