using Engine;
using zub.evt;
using zub.game.service.ModelRes;

namespace zub.skill;

/// <summary>A scene of its own that is shown over the battle while a special skill plays.</summary>
public abstract class SkillAnimaBase
{
    private SkillActionData? m_skillAction;
    private float m_fGapTime;

    /// <summary>Who shows it.</summary>
    public ISkillStageHandler? m_skillStageHandle { get; set; }

    /// <summary>What it shows, once that has loaded.</summary>
    public SceneObject? animaObj { get => field.Alive() ? field : null; protected set; }

    /// <summary>The hero in it; links of the skill begin there.</summary>
    public Transform? mainHeroObj => animaObj == null ? null : ModelManager.findSpChild(animaObj.Transform, "MainHero");

    /// <summary>The game time at which it ends; 0 for never.</summary>
    protected float m_fExitTime { get; set; }

    public bool m_bEnd { get; private set; }

    public virtual void Begin(SkillActionData info)
    {
        m_skillAction = info.clone();
        m_fGapTime = Clock.Now;
        Messenger.Tell(BattleEventType.BATTLE_SKILL_ANIMA_PLAY, false);
    }

    /// <summary>Ends it rather a frame too early than one too late.</summary>
    public virtual void Update()
    {
        var now = Clock.Now;
        var frame = now - m_fGapTime;
        m_fGapTime = now;
        if (m_fExitTime <= 0 || m_fExitTime > now + frame) return;
        m_fExitTime = 0;
        m_bEnd = true;
        AnimaPlayOver();
    }

    /// <summary>Hears that it is over; the next one hears of the end of the skill's stage.</summary>
    public virtual void AnimaPlayOver()
    {
    }

    public virtual void SkillStageEnd()
    {
    }

    /// <summary>Whether a stage belongs to the caster for whom it plays.</summary>
    public bool IsSame(SkillActionData other) => m_skillAction?.unitid == other.unitid;
}
