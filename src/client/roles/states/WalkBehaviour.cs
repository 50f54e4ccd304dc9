using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the states in which a model walks.</summary>
[Stored]
public sealed class WalkBehaviour : RoleBehaviour;
