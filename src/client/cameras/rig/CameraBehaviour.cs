using Engine;

namespace zub.AnimStateMachine;

/// <summary>Tells the rig that its authored clip has ended.</summary>
public sealed class CameraBehaviour : StateBehaviour
{
    public Action? stateExit { get; set; }
}
