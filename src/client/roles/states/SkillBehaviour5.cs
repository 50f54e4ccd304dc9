using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the fifth skill of a model.</summary>
[Stored]
public sealed class SkillBehaviour5 : SkillBehaviour;
