using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the second skill of a model.</summary>
[Stored]
public sealed class SkillBehaviour2 : SkillBehaviour;
