using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the fourth skill of a model.</summary>
[Stored]
public sealed class SkillBehaviour4 : SkillBehaviour;
