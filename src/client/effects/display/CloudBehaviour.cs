using Engine;

/// <summary>On the states of clouds that close and open again: each one leads to the next.</summary>
[Stored]
public sealed class CloudBehaviour : StateBehaviour
{
    /// <summary>What the state shows.</summary>
    public string action = "";

    public Action<StateInfo>? stateEnter { get; set; }

    public Action<StateInfo>? stateExit { get; set; }

    public override void Enter(Animator a, StateInfo s, int layer) => stateEnter?.Invoke(s);

    public override void Exit(Animator a, StateInfo s, int layer)
    {
        stateExit?.Invoke(s);
        var next = action switch
        {
            "close" => "idle1",
            "idle1" => "open",
            "open" => "idle2",
            _ => null,
        };
        if (next != null) a.SetBool(next, true);
    }
}
