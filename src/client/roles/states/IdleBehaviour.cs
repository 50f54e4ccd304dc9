using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the states in which a model stands.</summary>
[Stored]
public sealed class IdleBehaviour : RoleBehaviour;
