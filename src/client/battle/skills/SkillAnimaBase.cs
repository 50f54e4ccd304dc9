namespace zub.skill;

/// <summary>A scene of its own that is shown over the battle while a special skill plays.</summary>
public abstract class SkillAnimaBase
{
    public virtual void Update()
    {
    }

    public virtual void AnimaPlayOver()
    {
    }

    public virtual void Begin(SkillActionData info)
    {
    }

    public virtual void SkillStageEnd()
    {
    }

    public bool IsSame(SkillActionData other) => false;
}
