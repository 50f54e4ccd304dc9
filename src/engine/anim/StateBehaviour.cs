namespace Engine;

/// <summary>
/// Hears when an animator enters and leaves the state it is attached to. Workers make them: constructors and stored members
/// leave the scene alone.
/// </summary>
[Stored]
public abstract class StateBehaviour
{
    public virtual void Enter(Animator a, StateInfo s, int layer)
    {
    }

    public virtual void Exit(Animator a, StateInfo s, int layer)
    {
    }

    /// <summary>The layer's machine ended from this state and begins again.</summary>
    public virtual void MachineExit(Animator a, StateInfo s, int layer)
    {
    }
}
