using Engine;
using zub.util;

namespace zub;

/// <summary>Whether it is seen, and on which layer.</summary>
public sealed partial class Role
{
    /// <summary>The layer on which it is drawn.</summary>
    public int roleLay { get; private set; } = BattleLayers.Units;

    /// <summary>It came into sight while the picture was dark. Skills let go only of those that they have lifted themselves.</summary>
    private bool isAboveDark;

    [Lua]
    public void SkillHideRole(bool show) => body?.Object.SetActive(show);

    [Lua]
    public void SetLayer(int layer)
    {
        if (body != null) SetRoleObjLayer(layer);
    }

    public void SetRoleObjLayer(int lay)
    {
        roleLay = lay;
        if (body != null) GameObjectUtil.ChangeObjLayer(body, lay);
        FadeBar();
    }

    /// <summary>Its bar is as little seen as the unit itself.</summary>
    internal void FadeBar()
    {
        if (ctrl?.bloodCanvaGrop is { } bar) bar.Alpha = roleLay == BattleLayers.Hidden ? 0 : _curAlpha;
    }

    /// <summary>Shows it to the battle's camera or not, at once; while the picture is dark it stands above the darkness.</summary>
    public void ShowRoleObjVisible(bool b)
    {
        EndAlphaFade();
        if (!b) ctrl?.RestBar();
        SetLayer(!b ? BattleLayers.Hidden : cameraEffect is { isDark: false } ? BattleLayers.Units : BattleLayers.Skill);
        isAboveDark = roleLay == BattleLayers.Skill;
    }

    /// <summary>Back among the others when the darkness is over.</summary>
    private void JoinOthers()
    {
        if (!isAboveDark || cameraEffect is not { IsCameraDark: false }) return;
        isAboveDark = false;
        if (roleLay == BattleLayers.Skill) SetLayer(BattleLayers.Units);
    }
}
