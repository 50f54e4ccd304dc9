using Engine;

namespace zub.AnimStateMachine;

/// <summary>Tells the rig that its authored clip has ended.</summary>
[Stored]
public sealed class CameraBehaviour : StateBehaviour
{
    public Action? stateExit { get; set; }

    public override void Exit(Animator a, StateInfo s, int layer) => stateExit?.Invoke();

    public override void MachineExit(Animator a, StateInfo s, int layer) => stateExit?.Invoke();
}
