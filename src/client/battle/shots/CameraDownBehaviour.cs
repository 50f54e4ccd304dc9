using Engine;

/// <summary>Tells when an authored clip enters and leaves the state in which the camera goes down.</summary>
[Stored]
public sealed class CameraDownBehaviour : StateBehaviour
{
    public Action<StateInfo>? stateEnter { get; set; }

    public Action<StateInfo>? stateExit { get; set; }

    public override void Enter(Animator a, StateInfo s, int layer) => stateEnter?.Invoke(s);

    public override void Exit(Animator a, StateInfo s, int layer) => stateExit?.Invoke(s);
}
