using Engine;
using zub.game.service.effect;

namespace zub;

/// <summary>The effects that end with one of its skills or with itself, by their index.</summary>
public sealed partial class Role
{
    private readonly List<int> m_listInterruptDelEffect = [];
    private readonly List<int> m_listInterruptDelEffect_unvisable = [];
    private readonly List<int> m_listInterruptDelMapEffect = [];
    private readonly Dictionary<int, List<int>> m_listClassifyMapEffect = [];

    /// <summary>The picture of the battle's camera, if it has one.</summary>
    public CameraEffect? cameraEffect
    {
        get
        {
            if (CameraManager.FightCamera is not { } camera) return null;
            // Scripts may show the battle through another camera.
            return field.Alive() && field.Object == camera.Object ? field : field = camera.Object.Get<CameraEffect>();
        }
    }

    /// <summary>They end with the unit.</summary>
    [Lua]
    public List<int> m_listTagEffect { get; set; } = [];

    [Lua]
    public void SaveEffect(int effectIndex) => m_listTagEffect.Add(effectIndex);

    [Lua]
    public void RemoveTagEffect() => RemoveAll(m_listTagEffect);

    /// <summary>The effect ends when the next skill starts, or this one is held up or broken off.</summary>
    [Lua]
    public void SaveInterruptEffect(int effectID) => m_listInterruptDelEffect.Add(effectID);

    /// <summary>The effect ends like the others, but only if it does not show yet.</summary>
    [Lua]
    public void SaveInterruptEffect_unvisable(int effectID) => m_listInterruptDelEffect_unvisable.Add(effectID);

    [Lua]
    public void RemoveInterruptEffect(int effectID) => m_listInterruptDelEffect.Remove(effectID);

    /// <summary>The effect of the scenery ends when the skill is held up or broken off.</summary>
    [Lua]
    public void SavemInterruptDelMapEffect(int effectID) => m_listInterruptDelMapEffect.Add(effectID);

    [Lua]
    public void ClearInterruptDelMapEffect() => m_listInterruptDelMapEffect.Clear();

    [Lua]
    public void SaveClassifyMapEffect(int classify, int effectID)
    {
        if (!m_listClassifyMapEffect.TryGetValue(classify, out var effects)) m_listClassifyMapEffect[classify] = effects = [];
        effects.Add(effectID);
    }

    [Lua]
    public void OnSkillStageInterruptByClassify(int classify)
    {
        if (m_listClassifyMapEffect.TryGetValue(classify, out var effects)) RemoveAll(effects);
    }

    [Lua]
    public void ClearInterruptClassifyMapEffect() => m_listClassifyMapEffect.Clear();

    [Lua]
    public void OnSkillStageStart()
    {
        RemoveSkillEffects();
        ctrl?.OnSkillStageStart();
    }

    [Lua]
    public void OnSkillStageSuspend()
    {
        if (m_listInterruptDelEffect.Count > 0) cameraEffect?.RemoveEvn(UnitId);
        RemoveAll(m_listInterruptDelEffect);
        RemoveAll(m_listInterruptDelMapEffect);
    }

    [Lua]
    public void OnSkillStageInterrupt()
    {
        RemoveSkillEffects();
        RemoveAll(m_listInterruptDelMapEffect);
        ctrl?.OnSkillStageInterrupt();
    }

    private static void RemoveAll(List<int> effects)
    {
        foreach (var effect in effects)
        {
            if (effect > 0) EffectManager.GetInst().RemoveEffect(effect);
        }
        effects.Clear();
    }

    private void RemoveSkillEffects()
    {
        RemoveAll(m_listInterruptDelEffect);
        var hasRemoved = false;
        foreach (var effect in m_listInterruptDelEffect_unvisable)
        {
            hasRemoved |= effect > 0 && EffectManager.GetInst().RemoveEffectUnvisable(effect);
        }
        m_listInterruptDelEffect_unvisable.Clear();
        if (hasRemoved) cameraEffect?.RemoveAllEvn(UnitId);
    }
}
