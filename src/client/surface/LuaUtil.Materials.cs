using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.res;

namespace Teskor;

/// <summary>Materials of the interface and of models.</summary>
public static partial class LuaUtil
{
    private const int AfterSolids = 3000;

    /// <summary>Gives a part of the interface a material out of a package, which has the material's name.</summary>
    [Lua]
    public static void SetMaterial(Graphic maskableGraphic, string bundleName)
    {
        var loader = AssetLoader2.Instance;
        if (loader?.LoadAssetSync(bundleName.ToLowerInvariant() + AppConst.ExtName, NameIn(bundleName), typeof(Material)) is not Material material)
        {
            Engine.Log.Error("material 加载失败++++" + bundleName);
            return;
        }
        maskableGraphic.Material = material;
        loader.ReplaceUIShader(maskableGraphic.Object);
    }

    /// <summary>One new material for all models at and below an object, or for its interface parts where there are none.</summary>
    [Lua]
    public static void CreateMaterial(SceneObject obj, string shaderName)
    {
        var material = new Material(Shader.Find(shaderName) ?? throw new ArgumentException("no shader " + shaderName));
        var models = obj.GetAllDown<Renderer>();
        foreach (var model in models) model.Own = material;
        if (models.Count > 0) return;

        foreach (var graphic in obj.GetAllDown<Graphic>()) graphic.Material = material;
    }

    [Lua]
    public static void SetRendererQueue(Renderer renderer, int queue) => renderer.Queue = queue;

    /// <summary>Takes a model's shadow away.</summary>
    [Lua]
    public static void HideModelShadow(EngineObject? model)
    {
        if (ObjectOf(model) is not { } go) return;
        foreach (var renderer in go.GetAllDown<Renderer>(inactive: true))
        {
            renderer.Values.Set(ModelShader.Shadow, Vector4.Zero);
            renderer.Queue = AfterSolids;
        }
    }

    private static string NameIn(string path) => path[(path.LastIndexOf('/') + 1)..];
}
