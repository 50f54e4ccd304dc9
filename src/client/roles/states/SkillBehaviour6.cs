using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the sixth skill of a model.</summary>
[Stored]
public sealed class SkillBehaviour6 : SkillBehaviour;
