using Engine;

namespace zub;

/// <summary>Whether and how it is seen: layer, transparency, colours and materials.</summary>
public sealed partial class Role
{
    /// <summary>The layer on which it is drawn.</summary>
    public int roleLay { get; set; } = 13;

    /// <summary>It glows because nothing can hurt it.</summary>
    public bool isPetrifaction { get; set; }

    public bool isForfrozen { get; set; }

    public bool isChangeBody { get; set; }

    public void SkillHideRole(bool show)
    {
    }

    public void SetLayer(int layer)
    {
    }

    public void SetRoleObjLayer(int lay)
    {
    }

    public void ShowRoleObjVisible(bool b)
    {
    }

    public void SetRoleAlpha(bool show, float time)
    {
    }

    public void DoAlphaUpdate()
    {
    }

    public void SetRoleGray(bool gray, float time)
    {
    }

    public void DoGrayUpdate()
    {
    }

    public void MatPropCache()
    {
    }

    public void UpdateMaterialProp(string propName, float value)
    {
    }

    public void UpdateNewMaterialProp(string propName, float value)
    {
    }

    public void UpdateNewMaterialVector(string propName, float value)
    {
    }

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

    public void UpdateMaterialForChangeBody(bool isShow)
    {
    }
}
