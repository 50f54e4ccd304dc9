using System.Numerics;
using Engine;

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
        if (go.Alive() && maskGo.Alive()) Clip(go, WorldArea(maskGo.Rect!), CanClip);
    }

    /// <summary>A material with this shader and a picture, which is looked for in the packages.</summary>
    [Lua]
    public static Material CreateMatWithTexture(string shaderName, string textureName)
    {
        var material = new Material(Shader.Find(shaderName) ?? throw new ArgumentException("no shader " + shaderName));
        var bundle = ResUtil.GetBundleName(textureName + ".png");
        if (bundle == "") bundle = ResUtil.GetBundleName(textureName + ".jpg");
        bundle = Localization.FormatBundleName(bundle, 0);
        material.Set("_MainTex", AssetBundleHelper.LoadUI<Texture>(bundle, textureName));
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

    /// <summary>Empty by design, as the next four: scripts call them.</summary>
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
        if (go.Alive()) Clip(go, WorldArea(go.Rect!), static _ => true);
    }

    private static bool CanClip(Material material) => material.Has("_ClipRect");

    /// <summary>A rectangle's left, bottom, right and top in the world.</summary>
    internal static Vector4 WorldArea(RectTransform rect)
    {
        var min = rect.PointToWorld(new Vector3(rect.Rect.Min, 0));
        var max = rect.PointToWorld(new Vector3(rect.Rect.Max, 0));
        return new Vector4(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>Shows of the renderers below an object only what lies in that area of the world. Others with the same material stay whole.</summary>
    internal static void Clip(SceneObject go, Vector4 area, Func<Material, bool> canClip)
    {
        go.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers)
        {
            if (!renderer.SharedAll.Any(canClip)) continue;
            foreach (var material in renderer.OwnAll.Where(canClip))
            {
                material.Keyword("_CLIP_ON", true);
                material.Set("_ClipRect", area);
            }
        }
        renderers.Clear();
    }
}
