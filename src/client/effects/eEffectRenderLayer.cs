/// <summary>The bands in which effects are drawn over each other.</summary>
public enum eEffectRenderLayer
{
    EnvSkill,
    Skill,
    Bullet,
    HitSkill,
    Buff,
}
