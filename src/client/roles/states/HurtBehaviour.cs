using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the flinch of a model that is hit.</summary>
[Stored]
public sealed class HurtBehaviour : RoleBehaviour;
