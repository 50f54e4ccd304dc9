using Engine;

namespace Assets.Scripts.AnimStateMachine;

/// <summary>Tells a role that its model begins or ends a skill, and which state shows it.</summary>
[Stored]
public class SkillBehaviour : StateBehaviour
{
    public Action<StateInfo>? stateEnter { get; set; }

    public Action<StateInfo>? stateExit { get; set; }

    public override void Enter(Animator a, StateInfo s, int layer) => stateEnter?.Invoke(s);

    public override void Exit(Animator a, StateInfo s, int layer) => stateExit?.Invoke(s);
}
