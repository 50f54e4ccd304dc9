using Engine;

namespace zub.res;

/// <summary>Shaders and textures that materials find by name.</summary>
public sealed partial class AssetLoader2
{
    private const string InterfaceShader = "UI/Custom/Default";

    private readonly Dictionary<string, Shader> shaders = [];
    private readonly Dictionary<string, Texture> commonTexs = [];

    /// <summary>Takes the shaders of a package. Those that arrived before become the interface's own.</summary>
    [Lua]
    public void InitShaders(string assetbundle)
    {
        AddShaders(uiLoader, assetbundle);
        if (shaders.TryGetValue("UI/DefaultETC1", out var splitAlpha)) Graphic.SplitAlphaMaterial.Shader = splitAlpha;
        if (shaders.TryGetValue("UI/Default", out var plain)) Graphic.DefaultMaterial.Shader = plain;
    }

    [Lua]
    public void InitSceneShaders(string assetbundle) => AddShaders(resLoader, assetbundle);

    /// <summary>Gives all materials a texture under its own name.</summary>
    [Lua]
    public void InitDefaultTexture(string assetbundle)
    {
        var package = $"commontexture/{assetbundle.ToLowerInvariant()}.qpk";
        if (resLoader.LoadAssetSync(package, assetbundle, typeof(Texture)) is not Texture texture) return;
        commonTexs[texture.Name] = texture;
        Shader.SetGlobal(texture.Name, texture);
    }

    [Lua]
    public Shader? FindShader(string shadername) => shaders.GetValueOrDefault(shadername) ?? Shader.Find(shadername);

    /// <summary>The same before there is a loader, too: then the program's own.</summary>
    public static Shader? ShaderOf(string name) => Instance is { } loader ? loader.FindShader(name) : Shader.Find(name);

    [Lua]
    public bool CheckShader(string shadername) => FindShader(shadername) != null;

    /// <summary>Gives the materials of an interface object the shaders that were taken from packages.</summary>
    [Lua]
    public void ReplaceUIShader(SceneObject go)
    {
        foreach (var graphic in go.GetAllDown<Graphic>(true))
        {
            if (graphic.Material is not { Shader: { } shader } material) continue;
            var name = shader.Name is "UI/Default" or "UI/URP_Linear_Space_Default" ? InterfaceShader : shader.Name;
            if (FindShader(name) is { } found && found != shader) material.Shader = found;
        }
    }

    /// <summary>Models keep the shaders that they came with.</summary>
    [Lua]
    public void ReplaceShader(SceneObject go, string orig = "", string dest = "", bool isShadow = false)
    {
    }

    /// <summary>So do scenes.</summary>
    [Lua]
    public void ReplaceSceneShader(string sceneName)
    {
    }

    private void AddShaders(SubAssetLoader loader, string package)
    {
        loader.LoadAllAsset(package, typeof(Shader), (found, _) =>
        {
            foreach (var shader in (found ?? []).OfType<Shader>()) shaders[shader.Name] = shader;
        }, []);
        loader.LoadAsset(package, "Variants", typeof(ShaderSet), (variants, _) => (variants as ShaderSet)?.Compile(), []);
    }
}
