using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace zub;

/// <summary>
/// How it fades in and out, turns dark and throws its shadow. These values lie on the renderers, over materials that
/// models share.
/// </summary>
public sealed partial class Role
{
    /// <summary>All that draws the model with what hangs on it; found when first needed.</summary>
    private readonly List<Renderer> bodyMatProps = [];

    private bool areRenderersKnown;

    private float _curAlpha = 1, _curAlphaTime, _alphaTime;
    private bool _alphaShow, _isAlphaRun;

    /// <summary>Begins at 1: the first step into the dark is a whole one.</summary>
    private float _curGray = 1, _curGrayTime, _grayTime;

    private bool _grayShow, _isGrayRun;
    private Color shade = Color.White;

    /// <summary>It is seen, or will be when its fade is over.</summary>
    public bool IsShown => _isAlphaRun ? _alphaShow : roleLay != BattleLayers.Hidden && _curAlpha > 0;

    /// <summary>Fades it in or out within some seconds. The fade waits until the battle's camera has its picture.</summary>
    [Lua]
    public void SetRoleAlpha(bool show, float time)
    {
        MatPropCache();
        if (show && roleLay == BattleLayers.Hidden) _curAlpha = 0;
        (_curAlphaTime, _alphaTime, _alphaShow, _isAlphaRun) = (0, time, show, true);
        DoAlphaUpdate();
    }

    [Lua]
    public void DoAlphaUpdate()
    {
        if (!_isAlphaRun)
        {
            JoinOthers();
            return;
        }
        if (cameraEffect is not { } picture) return;
        _curAlphaTime += Clock.Step;
        _isAlphaRun = _curAlphaTime < _alphaTime;
        _curAlpha = Faded(_curAlpha, _alphaShow, _isAlphaRun ? _curAlphaTime / _alphaTime : 1);

        var layer = _curAlpha <= 0 ? BattleLayers.Hidden : picture.IsCameraDark ? BattleLayers.Skill : BattleLayers.Units;
        if (layer != roleLay) SetLayer(layer);
        isAboveDark = layer == BattleLayers.Skill;
        ShowAlpha();
    }

    /// <summary>Darkens it, or makes it bright again, within some seconds.</summary>
    [Lua]
    public void SetRoleGray(bool gray, float time)
    {
        MatPropCache();
        (_curGrayTime, _grayTime, _grayShow, _isGrayRun) = (0, time, gray, true);
        DoGrayUpdate();
    }

    [Lua]
    public void DoGrayUpdate()
    {
        if (!_isGrayRun) return;
        _curGrayTime += Clock.Step;
        _isGrayRun = _curGrayTime < _grayTime;
        _curGray = Faded(_curGray, _grayShow, _isGrayRun ? _curGrayTime / _grayTime : 1);
        SetMaterialColor(Color.White, Color.Black, _curGray);
    }

    public void MatPropCache()
    {
        if (areRenderersKnown || body == null) return;
        body.Object.GetAllDown(bodyMatProps, inactive: true);
        areRenderersKnown = true;
    }

    [Lua]
    public void UpdateMaterialProp(string propName, float value)
    {
        MatPropCache();
        var property = Shader.PropertyId(propName);
        foreach (var renderer in bodyMatProps)
        {
            if (renderer.Alive()) renderer.Values.Set(property, value);
        }
    }

    [Lua]
    public void UpdateNewMaterialProp(string propName, float value) => UpdateMaterialProp(propName, value);

    /// <summary>Sets the fourth number of a vector that the materials have.</summary>
    [Lua]
    public void UpdateNewMaterialVector(string propName, float value)
    {
        var property = Shader.PropertyId(propName);
        foreach (var renderer in bodyMatProps)
        {
            if (!renderer.Alive() || renderer.Shared is not { } material || !material.Has(property)) continue;
            renderer.Values.Set(property, material.Vector(property) with { W = value });
        }
    }

    [Lua]
    public void ResetMaterialProp()
    {
        UpdateMaterialProp(ModelShader.Hit, 0);
        UpdateMaterialProp("_AlphaScale", 1);
        UpdateMaterialProp("_ProjColorAlpha", 1);
        UpdateNewMaterialVector(ModelShader.Shadow, 0.5f);
        UpdateMaterialProp(ModelShader.EdgeLight, 0);
        UpdateMaterialProp("_RimIntensity", 0);
    }

    /// <summary>Tints it with a colour between two.</summary>
    public void SetMaterialColor(Color start, Color end, float t)
    {
        shade = Vector4.Lerp(start, end, Math.Clamp(t, 0, 1));
        MatPropCache();
        var property = Shader.PropertyId("_BaseColor");
        foreach (var renderer in bodyMatProps)
        {
            if (renderer.Alive()) renderer.Values.Set(property, shade);
        }
    }

    /// <summary>A part of the model came or went: what is known of its renderers holds no more, and the new ones take the unit's looks.</summary>
    private void PartsChanged()
    {
        bodyMatProps.Clear();
        areRenderersKnown = false;
        if (body == null) return;
        UpdateMaterialProp(ModelShader.Ground, Position.Y);
        if (_curAlpha < 1) ShowAlpha();
        if (shade != Color.White) SetMaterialColor(shade, shade, 0);
        ctrl?.roleRender?.Refresh(isCovered);
    }

    /// <summary>A fade never goes back: it begins where the one before has come to.</summary>
    private static float Faded(float now, bool towardsOne, float share) => towardsOne ? Math.Max(now, share) : Math.Min(now, 1 - share);

    /// <summary>Who is shown or hidden at once is whole from then on, however far they had vanished.</summary>
    private void EndAlphaFade()
    {
        _isAlphaRun = false;
        if (_curAlpha >= 1) return;
        _curAlpha = 1;
        ShowAlpha();
    }

    private void ShowAlpha()
    {
        UpdateMaterialProp("_AlphaScale", _curAlpha);
        UpdateMaterialProp("_ProjColorAlpha", _curAlpha);
        UpdateNewMaterialVector(ModelShader.Shadow, _curAlpha * 0.5f);
        FadeBar();
        if (ctrl is { } shown && shown.headBuffIconTransform.Alive()) shown.headBuffIconTransform.Object.SetActive(_curAlpha > 0 && buffManager.curBuffIconList.Count > 0);
    }
}
