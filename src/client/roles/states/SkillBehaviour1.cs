using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the first skill of a model.</summary>
[Stored]
public sealed class SkillBehaviour1 : SkillBehaviour;
