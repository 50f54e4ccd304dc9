using Engine;
using zub.util;

namespace zub;

/// <summary>Whether and how it is seen: layer, transparency, colours and materials.</summary>
public sealed partial class Role
{
    private const int BattleLayer = 13, SkillLayer = 10, HiddenLayer = 19;

    /// <summary>The layer on which it is drawn.</summary>
    public int roleLay { get; private set; } = BattleLayer;

    /// <summary>It glows because nothing can hurt it.</summary>
    public bool isPetrifaction { get; set; }

    public bool isForfrozen { get; set; }

    [Lua]
    public bool isChangeBody { get; set; }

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
    }

    /// <summary>Shows it to the battle's camera or not; while the picture is dark it stands above the darkness.</summary>
    public void ShowRoleObjVisible(bool b)
    {
        if (!b) ctrl?.HideHBar();
        SetLayer(!b ? HiddenLayer : cameraEffect is { isDark: false } ? BattleLayer : SkillLayer);
    }

    [Lua]
    public void SetRoleAlpha(bool show, float time)
    {
    }

    [Lua]
    public void DoAlphaUpdate()
    {
    }

    [Lua]
    public void SetRoleGray(bool gray, float time)
    {
    }

    [Lua]
    public void DoGrayUpdate()
    {
    }

    public void MatPropCache()
    {
    }

    [Lua]
    public void UpdateMaterialProp(string propName, float value)
    {
    }

    [Lua]
    public void UpdateNewMaterialProp(string propName, float value)
    {
    }

    [Lua]
    public void UpdateNewMaterialVector(string propName, float value)
    {
    }

    [Lua]
    public void ResetMaterialProp()
    {
    }

    public void SetMaterialColor(Color start, Color end, float t)
    {
    }

    public void CacheOriginalMaterial(Transform t)
    {
    }

    public void ReSetTransformMatrialState(Transform root)
    {
    }

    public void ReSetMatrialState()
    {
    }

    public void UpdateMatrialForSpecialBuff(bool isShow, int buffMec, string materialAb, string materialName)
    {
    }

    public void UpdateMatrialForPetrifaction(bool isShow)
    {
    }

    public void UpdateMatrialForInvincibilityBuff(bool isShow)
    {
    }

    [Lua]
    public void UpdateMaterialForChangeBody(bool isShow)
    {
    }
}
