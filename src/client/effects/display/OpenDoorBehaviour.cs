using Engine;

/// <summary>On the state in which a door opens: it does so once.</summary>
[Stored]
public sealed class OpenDoorBehaviour : StateBehaviour
{
    /// <summary>Only keeps its value.</summary>
    public Action? stateEnter { get; set; }

    public Action? stateExit { get; set; }

    public override void Exit(Animator a, StateInfo s, int layer)
    {
        stateExit?.Invoke();
        a.SetBool("open", false);
    }
}
