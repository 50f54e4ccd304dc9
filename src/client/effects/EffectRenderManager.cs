using Engine;

namespace zub.game.service.effect;

/// <summary>
/// Keeps effects of different kinds apart on the screen: each kind has its band of drawing orders, and each effect a place
/// in it. Bullets have none and stay as they were made.
/// </summary>
public sealed class EffectRenderManager
{
    private readonly Dictionary<eEffectRenderLayer, EffectRenderItem> renderDic = [];

    private EffectRenderManager() => Init();

    public static EffectRenderManager Instance { get; } = new();

    public static bool openEffectOrderCtrl { get; set; } = true;

    /// <summary>Builds the bands. They stay through all battles, since running effects have places in them.</summary>
    public void Init()
    {
        if (renderDic.Count > 0) return;
        renderDic[eEffectRenderLayer.EnvSkill] = new EffectRenderItem(0, 20, 100);
        renderDic[eEffectRenderLayer.Buff] = new EffectRenderItem(100, 20, 1000);
        renderDic[eEffectRenderLayer.HitSkill] = new EffectRenderItem(1000, 20, 2000);
        renderDic[eEffectRenderLayer.Skill] = new EffectRenderItem(2000, 20, 3000);
    }

    public void AddEffect(eEffectRenderLayer layer, string effectId, SceneObject obj)
    {
        if (openEffectOrderCtrl && renderDic.TryGetValue(layer, out var band)) band.AddEffect(effectId, obj);
    }

    /// <summary>Gives an effect its own orders back, if it has a place.</summary>
    public void RemoveEffect(SceneObject obj)
    {
        foreach (var band in renderDic.Values) band.RemoveEffect(obj);
    }
}
