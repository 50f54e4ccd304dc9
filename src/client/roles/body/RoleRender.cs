using Engine;
using zub.game.service.ModelRes;
using zub.res;
using zub.util;

namespace zub;

/// <summary>Changes the shaders of a unit's model and puts them back: when it burns, glows or flashes from a hit.</summary>
public sealed class RoleRender
{
    private const string BurningShader = "Custom/dissolve", GlowShader = "Custom/invincible";

    /// <summary>Seconds of the flash after a hit.</summary>
    private const float hurtMaxTime = 0.1f;

    private static readonly int hitValue = Shader.PropertyId(ModelShader.Hit), burnAmount = Shader.PropertyId("_BurnAmount");
    private static readonly int mainColor = Shader.PropertyId("_MainColor"), rimLight = Shader.PropertyId(ModelShader.EdgeLight);
    private static readonly Color glow = new(3.9533494f, 2.773554f, 0.6002468f, 1);

    private readonly List<Renderer> rs = [];

    /// <summary>The materials that it changes belong to this model alone.</summary>
    private readonly List<Material> materials = [];

    /// <summary>What each of them was before.</summary>
    private readonly Dictionary<Material, (Shader Shader, Color Color)> oldShaders = [];

    private string? replacement;

    /// <summary>The colour that the model has been given.</summary>
    private Color? tint;

    private float burnTime;
    private float burnMaxTime;
    private float hurtTime;

    public RoleRender(Transform trans, Transform? Weapon, Transform? Weapon2)
    {
        Find<SkinnedRenderer>(trans);
        Find<MeshRenderer>(Weapon);
        Find<MeshRenderer>(Weapon2);
        if (rs.Count == 0 || rs.RemoveAll(static renderer => renderer.Shared == null) == 0 || rs.Count > 0) return;
        var hero = trans.Object.Get<RoleCtrl>()?.parent?.cfg;
        LoggerHelper.Error($"模型丢失：{hero?.name}id:{hero?.id}", true);
    }

    public void ReplaceShader(string shaderName)
    {
        if (AssetLoader2.ShaderOf(shaderName) is not { } shader) return;
        replacement = shaderName;
        TakeMaterials();
        foreach (var material in materials)
        {
            oldShaders.TryAdd(material, (material.Shader, material.ColorOf(mainColor)));
            material.Shader = shader;
        }
    }

    /// <summary>Ends whatever was put on the model: one call for all.</summary>
    public void RevertShader()
    {
        burnMaxTime = 0;
        if (replacement == null) return;
        replacement = null;
        foreach (var (material, (shader, color)) in oldShaders)
        {
            if (!material.Alive()) continue;
            material.Shader = shader;
            material.Set(mainColor, color);
            material.Set(rimLight, 0);
        }
        oldShaders.Clear();
    }

    /// <summary>Tints the model. The tint stays when another shader, which is on the model meanwhile, goes.</summary>
    public void SetColor(Color col)
    {
        tint = col;
        Paint(col);
        foreach (var material in materials)
        {
            if (oldShaders.TryGetValue(material, out var old)) oldShaders[material] = (old.Shader, col);
        }
    }

    public void StartInvincibility()
    {
        ReplaceShader(GlowShader);
        Paint(glow);
    }

    /// <summary>Burns the model away; a second burn goes on where the first one stopped.</summary>
    public void StartBurnEffect(float maxTime)
    {
        ReplaceShader(BurningShader);
        burnMaxTime = maxTime;
        ShowBurn();
    }

    public void PlayHurt(int boss)
    {
        if (boss != 1) return;
        TakeMaterials();
        hurtTime = hurtMaxTime;
    }

    public void EndHurtEffect()
    {
        if (hurtTime > 0) SetAll(hitValue, 0);
        hurtTime = 0;
    }

    public void OnDespawn() => SetAll(hitValue, 0);

    /// <summary>One frame of burning and flashing.</summary>
    public void Update()
    {
        if (burnMaxTime > 0)
        {
            burnTime += Clock.Step;
            ShowBurn();
        }
        if (hurtTime > 0)
        {
            SetAll(hitValue, Math.Min(hurtTime / hurtMaxTime, 1));
            hurtTime -= Clock.Step;
            if (hurtTime == 0) hurtTime = -1;
        }
        else if (hurtTime < 0)
        {
            hurtTime = 0;
            SetAll(hitValue, 0);
        }
    }

    /// <summary>The model got other materials: what was put on it goes on with them. Those that cover it keep their colour.</summary>
    internal void Refresh(bool isCovered)
    {
        if (replacement != null) ReplaceShader(replacement);
        else materials.Clear();
        if (!isCovered && tint is { } color) SetColor(color);
    }

    private void Find<T>(Transform? part) where T : Renderer
    {
        if (!part.Alive()) return;
        rs.AddRange(part.Object.GetAllDown<T>(inactive: true));
    }

    private void ShowBurn() => SetAll(burnAmount, burnMaxTime > 0 ? Math.Clamp(burnTime / burnMaxTime, 0, 1) : 0);

    private void SetAll(int property, float value)
    {
        foreach (var material in materials) material.Set(property, value);
    }

    private void Paint(Color color)
    {
        TakeMaterials();
        foreach (var material in materials) material.Set(mainColor, color);
    }

    private void TakeMaterials()
    {
        materials.Clear();
        foreach (var renderer in rs)
        {
            if (renderer.Alive()) materials.AddRange(renderer.OwnAll);
        }
    }
}
