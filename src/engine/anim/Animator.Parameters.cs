/*
 * Parameters of different kinds are all kept as doubles in one array that runs parallel to the
 * graph's parameter list. Setters and getters turn a name or hash into a place in it through
 * PlaceOf, then go through Write or Read, where a place of −1 is ignored or gives 0. Layer players
 * ask Meets whether a transition may go, and call UseTriggers once it is taken.
 */
namespace Engine;

/// <summary>The values that steer it, by name or by the hash of the name. Those that the graph does not declare do nothing.</summary>
public sealed partial class Animator
{
    private double[] values = [];

    public IReadOnlyList<Parameter> Parameters => Graph?.Parameters ?? [];

    public void SetInt(string id, int v) => Write(PlaceOf(id), v);

    public void SetInt(int id, int v) => Write(PlaceOf(id), v);

    public void SetFloat(string id, float v) => Write(PlaceOf(id), v);

    public void SetFloat(int id, float v) => Write(PlaceOf(id), v);

    public void SetBool(string id, bool v) => Write(PlaceOf(id), v ? 1 : 0);

    public void SetBool(int id, bool v) => Write(PlaceOf(id), v ? 1 : 0);

    public void SetTrigger(string id) => Write(PlaceOf(id), 1);

    public void SetTrigger(int id) => Write(PlaceOf(id), 1);

    public void ResetTrigger(string id) => Write(PlaceOf(id), 0);

    public void ResetTrigger(int id) => Write(PlaceOf(id), 0);

    public int Int(string id) => (int)Read(PlaceOf(id));

    public int Int(int id) => (int)Read(PlaceOf(id));

    public bool Bool(string id) => Read(PlaceOf(id)) != 0;

    public bool Bool(int id) => Read(PlaceOf(id)) != 0;

    internal bool Meets(GraphTransition transition)
    {
        foreach (var condition in transition.Conditions)
        {
            // Indexing needs no check for −1, because linking drops transitions with a condition
            // whose parameter is not found. Without conditions the answer is true.
            if (!condition.Holds(values[condition.Place])) return false;
        }
        return true;
    }

    internal void UseTriggers(GraphTransition transition)
    {
        foreach (var condition in transition.Conditions)
        {
            if (condition.UsesTrigger) values[condition.Place] = 0;
        }
    }

    /// <summary>
    /// IsReady comes first because it may begin the animator, which links the graph and resets the
    /// values; a write made before that would be lost.
    /// </summary>
    private int PlaceOf(string id) => IsReady() ? Graph!.Find(id) : -1;

    private int PlaceOf(int id) => IsReady() ? Graph!.Find(id) : -1;

    private void Write(int place, double value)
    {
        if (place >= 0) values[place] = value;
    }

    private double Read(int place) => place >= 0 ? values[place] : 0;

    private void ResetParameters()
    {
        // A new array is needed only when the count differs, as after a change of graph.
        if (values.Length != Parameters.Count) values = new double[Parameters.Count];
        for (var i = 0; i < values.Length; i++) values[i] = Parameters[i].Default;
    }
}
