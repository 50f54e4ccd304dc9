namespace zub.skill.SkillAnimaShow;

/// <summary>Holds all authored ways of moving, found by the hash of their name.</summary>
public static class SkillAnimDataRepo
{
    public static void LoadAllAnims(Action? callback)
    {
    }

    public static SkillAnimData? getAnimData(int tp) => null;
}
