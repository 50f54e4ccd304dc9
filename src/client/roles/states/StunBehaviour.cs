using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the state of a stunned model.</summary>
[Stored]
public sealed class StunBehaviour : RoleBehaviour;
