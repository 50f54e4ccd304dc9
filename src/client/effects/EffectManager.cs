using Engine;
using zub.evt;

namespace zub.game.service.effect;

/// <summary>
/// Plays the effects of the battle. Whoever makes one gets its index, with which it can be changed and removed; index 0 is
/// no effect. A unit owns its effects by its id.
/// </summary>
public sealed partial class EffectManager
{
    public const int INVALID_EFFECT_ID = 0;

    private static EffectManager? m_instance;

    private readonly Dictionary<int, EffectItem> m_mapEffectItem = [];

    /// <summary>What the next frame removes; an index may stand in it twice.</summary>
    private readonly List<int> m_listDeleteEffect = [];

    private int effectIndex;

    private EffectManager()
    {
        CameraEffect.MarkEffects = MainSkillMarkEffect;
        SkillEnvAnim.RemoveEffect = RemoveEffect;
        AddListeners();
    }

    public static EffectManager GetInst() => m_instance ??= new EffectManager();

    /// <summary>The battle that is shown; null outside of one.</summary>
    public IEffectScene? Scene { get; set; }

    /// <summary>While it is false no effect is made.</summary>
    public bool showSkillEffect { get; set; } = true;

    internal int Count => m_mapEffectItem.Count;

    public void ShowSkillEffect(bool show) => showSkillEffect = show;

    public EffectItem? GetEffectItem(int index) => m_mapEffectItem.GetValueOrDefault(index);

    /// <summary>Whether an object of the scene is there for an effect.</summary>
    internal bool IsEffect(SceneObject thing) => m_mapEffectItem.Values.Any(item => item.m_obj == thing);

    public void RemoveEffect(int index)
    {
        if (m_mapEffectItem.ContainsKey(index)) m_listDeleteEffect.Add(index);
    }

    /// <summary>Lets an effect end with its last movement.</summary>
    public void SetEffectFinish(int index)
    {
        if (GetEffectItem(index) is not { } item) return;
        if (item.m_effectCfg!.endtime <= 0) RemoveEffect(index);
        else item.m_fEndTm = (item.m_fFinishTm = item.Now) + WholeSeconds(item.m_effectCfg.endtime);
    }

    /// <summary>Removes an effect that does not show yet, and says whether it did.</summary>
    public bool RemoveEffectUnvisable(int index)
    {
        if (GetEffectItem(index) is not { } item || item.m_bPlay && !item.IsLost) return false;
        RemoveEffect(index);
        return true;
    }

    public void RemoveAllEffect(List<int>? keep = null)
    {
        foreach (var index in m_mapEffectItem.Keys)
        {
            if (keep?.Contains(index) != true) RemoveEffect(index);
        }
    }

    /// <summary>Leaves those of the two units that the scripts' table names.</summary>
    public void RemoveAllEffectExcept(LuaTable unitTable)
    {
        var (attacker, target) = (unitTable.Whole("AttackerID"), unitTable.Whole("TargetID"));
        foreach (var (index, item) in m_mapEffectItem)
        {
            if (item.ownId != attacker && item.ownId != target) RemoveEffect(index);
        }
    }

    /// <summary>The end of a game: nothing is left of its effects, and the next one begins as the first did.</summary>
    public void clearAllEffectPool()
    {
        foreach (var item in m_mapEffectItem.Values) item.End();
        m_mapEffectItem.Clear();
        m_listDeleteEffect.Clear();
        Life.Destroy(freeEffects);
        (Scene, freeEffects, showSkillEffect, bMainSkill) = (null, null, true, false);
        AddListeners();
    }

    private static int WholeSeconds(int milliseconds) => milliseconds / 1000;

    private void AddListeners() =>
        Messenger.AddListener<LuaTable>(BattleEventType.BATTLE_SUPER_SKILL_SKIP_RESULT, onSkipAnimaCaptainSkill);

    /// <summary>The player skips a captain's skill: effects that were made for it, known by a flag as their first parameter, go.</summary>
    private void onSkipAnimaCaptainSkill(LuaTable result)
    {
        foreach (var item in m_mapEffectItem.Values.Where(static item => item.m_arrayParam is [bool, ..]).ToList())
        {
            RemoveEffect(item.Index);
            Messenger.Tell(BattleEventType.BATTLE_EFFECT_REMOVE, item.Index);
        }
    }
}
