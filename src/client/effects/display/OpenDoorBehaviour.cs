using Engine;

/// <summary>On the state in which a door opens: it does so once.</summary>
[Stored]
public sealed class OpenDoorBehaviour : StateBehaviour
{
    public override void Exit(Animator a, StateInfo s, int layer) => a.SetBool("open", false);
}
