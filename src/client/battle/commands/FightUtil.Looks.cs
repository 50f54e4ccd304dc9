namespace zub.BattleScene;

/// <summary>Lets units vanish and return.</summary>
public static partial class FightUtil
{
    /// <summary>Shows or hides a unit, within a time for type 0 and at once for others; false if nothing changed.</summary>
    public static bool SetRoleAlpha(int roleId, bool show, float time, int type) => false;

    public static void setRoleGrey(int roleId, bool gray, float t)
    {
    }
}
