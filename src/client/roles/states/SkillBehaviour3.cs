using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Marks the third skill of a model.</summary>
[Stored]
public sealed class SkillBehaviour3 : SkillBehaviour;
