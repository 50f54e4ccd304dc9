using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Tells a role that its model begins or ends to do something.</summary>
public abstract class RoleBehaviour : StateBehaviour
{
    public Action? stateEnter { get; set; }

    public Action? stateExit { get; set; }

    public override void Enter(Animator a, StateInfo s, int layer) => stateEnter?.Invoke();

    public override void Exit(Animator a, StateInfo s, int layer) => stateExit?.Invoke();
}
