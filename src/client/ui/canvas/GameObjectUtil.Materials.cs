using System.Numerics;
using Engine;
using zub.res;

namespace zub.util;

public static partial class GameObjectUtil
{
    /// <summary>
    /// Clips the effects of an object to its rectangle from the next frame on. One request a frame counts: the first.
    /// </summary>
    [Lua]
    public static void SetUIEffectClip(SceneObject go) => TimerManager2.CallNextFrame(DoSetUIEffectClip, go);

    /// <summary>Clips the effects below an object to the rectangle of another one, wherever their material can.</summary>
    [Lua]
    public static void DoSetUIEffectClip(SceneObject? go, SceneObject? maskGo)
    {
        if (go.Alive() && maskGo.Alive()) Clip(go, maskGo, material => material.Has("_ClipRect"));
    }

    /// <summary>A material with this shader and a picture, which is looked for in the packages.</summary>
    [Lua]
    public static Material CreateMatWithTexture(string shaderName, string textureName)
    {
        var material = new Material(Shader.Find(shaderName) ?? throw new ArgumentException("no shader " + shaderName));
        var bundle = ResUtil.GetBundleName(textureName + ".png");
        if (bundle == "") bundle = ResUtil.GetBundleName(textureName + ".jpg");
        bundle = Localization.FormatBundleName(bundle, 0);
        material.Set("_MainTex", AssetLoader2.Instance?.loadUIObject(bundle, textureName, typeof(Texture), false) as Texture);
        return material;
    }

    /// <summary>Sets a value of every own material below an object that has this shader.</summary>
    [Lua]
    public static void SetRendererShaderValue(SceneObject obj, string shaderName, string key, string? valType, object val)
    {
        obj.GetAllDown(renderers);
        foreach (var material in renderers.SelectMany(renderer => renderer.OwnAll).Where(own => own.Shader.Name == shaderName))
        {
            if (valType == "vector4") material.Set(key, (Vector4)val);
            else if (valType == "float") material.Set(key, Convert.ToSingle(val));
        }
        renderers.Clear();
    }

    [Lua]
    public static void PostProcessDepthOfFieldEnable(SceneObject go, bool enable)
    {
    }

    [Lua]
    public static void SetPostProcessDepthOfFieldParam(SceneObject go, float focusDis, float aperture, float focalLength)
    {
    }

    [Lua]
    public static void SetPostProcessBloomParam(SceneObject go, string processProfileName)
    {
    }

    [Lua]
    public static void SetCameraPost(SceneObject obj, bool isOpen)
    {
    }

    [Lua]
    public static void SetCameraVolumesMask(SceneObject obj, string str, string str2)
    {
    }

    private static void DoSetUIEffectClip(SceneObject go)
    {
        if (go.Alive()) Clip(go, go, _ => true);
    }

    private static void Clip(SceneObject go, SceneObject mask, Func<Material, bool> canClip)
    {
        var area = mask.Rect!.Rect;
        var min = mask.Transform.PointToWorld(new Vector3(area.Min, 0));
        var max = mask.Transform.PointToWorld(new Vector3(area.Max, 0));
        go.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers)
        {
            if (renderer.Shared is not { } material || !canClip(material)) continue;
            material.Keyword("_CLIP_ON", true);
            material.Set("_ClipRect", new Vector4(min.X, min.Y, max.X, max.Y));
        }
        renderers.Clear();
    }
}
