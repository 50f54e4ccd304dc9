using System.Numerics;
using Engine;
using zub.config;
using zub.evt;
using zub.game.service.effect;
using zub.model;
using zub.util;

namespace zub;

/// <summary>The effects of buffs. Buffs share an effect that several of them name; those of one type take turns in one.</summary>
public sealed partial class RoleBuffManager
{
    /// <summary>The type of effects that hang on the bar.</summary>
    private const int OnBar = 1;

    /// <summary>Longer than any battle: the effect goes with its buff.</summary>
    private const float Forever = 1e9f;

    /// <summary>What shows, by the id of its row: the buff that showed it first, and how many do.</summary>
    private readonly Dictionary<int, BuffData> m_mapBuffEffectData = [];

    private readonly Dictionary<int, BuffEffectTypeCtrlData> m_mapBuffEffectType = [];

    /// <summary>The bar has come, on which some effects hang.</summary>
    internal void ShowOnBar()
    {
        foreach (var (id, shown) in m_mapBuffEffectData)
        {
            if (ConfigAsset.Instance.GetById<BuffEffectConfig>(id) is { } look) CreateEffects(shown, look, parent.roleLay, onBar: true);
        }
    }

    /// <summary>The effects in which buffs took turns have gone with all others of the unit: the next buff makes a new one.</summary>
    internal void ForgetTurns() => m_mapBuffEffectType.Clear();

    private void AddBuffEffect(BuffData buff, BuffConfig row, int effectLayer)
    {
        foreach (var id in row.buffshoweffect ?? [])
        {
            var look = ConfigAsset.Instance.GetById<BuffEffectConfig>(id);
            var takesTurn = look is { type: > 0 } && TakesTurn(look);
            if (m_mapBuffEffectData.TryGetValue(id, out var shown))
            {
                shown.count++;
                continue;
            }
            shown = new BuffData { m_nBuffID = buff.m_nBuffID, m_SkillID = buff.m_SkillID, layers = buff.layers };
            m_mapBuffEffectData[id] = shown;
            if (look == null || takesTurn) continue;
            if (look.type > 0) m_mapBuffEffectType[look.type] = new BuffEffectTypeCtrlData { m_effectType = look.type, showchildIdx = { look.effnode } };
            CreateEffects(shown, look, effectLayer, onBar: false);
            CreateEffects(shown, look, effectLayer, onBar: true);
        }
    }

    /// <summary>Joins the effect of its type, if there is one.</summary>
    private bool TakesTurn(BuffEffectConfig look)
    {
        if (!m_mapBuffEffectType.TryGetValue(look.type, out var group)) return false;
        if (!group.showchildIdx.Contains(look.effnode)) group.showchildIdx.Add(look.effnode);
        if (group.ctrl.Alive()) group.ctrl.AddShowIdx(look.effnode);
        return true;
    }

    /// <summary>Shows how often the buff lies on its unit.</summary>
    private void UpdateBuffEffect(BuffData buff, BuffConfig row)
    {
        foreach (var id in row.buffshoweffect ?? [])
        {
            if (!m_mapBuffEffectData.TryGetValue(id, out var shown)) continue;
            shown.layers = buff.layers;
            foreach (var effect in shown.m_nEffectIndex) EffectManager.GetInst().SetLayers(effect, buff.layers);
        }
    }

    /// <summary>Ends what no other buff on the unit shows.</summary>
    private void RemoveBuffEffect(BuffConfig row)
    {
        foreach (var id in row.buffshoweffect ?? [])
        {
            if (!m_mapBuffEffectData.TryGetValue(id, out var shown) || --shown.count > 0) continue;
            m_mapBuffEffectData.Remove(id);
            if (ConfigAsset.Instance.GetById<BuffEffectConfig>(id) is { type: > 0 } look && m_mapBuffEffectType.TryGetValue(look.type, out var group))
            {
                group.showchildIdx.Remove(look.effnode);
                if (group.ctrl.Alive()) group.ctrl.RemoveShowIdx(look.effnode);
                continue;
            }
            foreach (var effect in shown.m_nEffectIndex) EffectManager.GetInst().SetEffectFinish(effect);
        }
    }

    private void RemoveAllEffects()
    {
        foreach (var shown in m_mapBuffEffectData.Values)
        {
            foreach (var effect in shown.m_nEffectIndex) EffectManager.GetInst().RemoveEffect(effect);
        }
        m_mapBuffEffectData.Clear();
    }

    /// <summary>Makes those effects of a row that hang on the bar, or those that hang on the model.</summary>
    private void CreateEffects(BuffData shown, BuffEffectConfig look, int effectLayer, bool onBar)
    {
        var bar = parent.ctrl?.buffBind is { } place && place.Alive() ? place : null;
        if (onBar && bar == null) return;
        foreach (var name in (look.effbuff ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (ConfigAsset.Instance.GetById<EffectConfig>(name) is not { } effect)
            {
                if (!onBar) LoggerHelper.Error("failed to get buff effect config:" + name);
                continue;
            }
            if (effect.type == OnBar != onBar) continue;
            var bind = onBar ? bar : parent.GetBone(effect.bind ?? "");
            var index = EffectManager.GetInst().CreateEffect(
                name, bind, onBar ? Vector3.Zero : parent.Position, bind != null ? Vector3.Zero : Vector3.Transform(Vector3.UnitZ, parent.Rotation), 1,
                (int)(parent.unitInfo?.unitID ?? 0), 0, Forever, look.delay / 1000f, BuffCallBack, onBar ? Layers.Number("UI") : effectLayer, true, null,
                eEffectRenderLayer.Buff, onBar ? 0 : shown.m_SkillID, look.type, look.effnode, RowOf(shown)!.layers, shown.layers);
            shown.m_nEffectIndex.Add(index);
            parent.SaveEffect(index);
        }
    }

    /// <summary>An effect begins to show: a skill that darkens the picture leaves it bright, and buffs of its type can take turns in it.</summary>
    private void BuffCallBack(SceneObject go, int key, object?[] param)
    {
        if (param is not [int skill, int type, int, ..]) return;
        if (skill != 0) Messenger.Tell(BattleEventType.ADDTO_CAMERA_OBJ, go.Transform, skill / 100);
        if (type <= 0 || !m_mapBuffEffectType.TryGetValue(type, out var group) || group.ctrl.Alive() || go.Transform.ChildCount == 0) return;
        var effect = go.Transform.Child(0).Object;
        Life.Destroy(effect.Get<BuffEffectTypeCtrl>());
        group.ctrl = effect.Add<BuffEffectTypeCtrl>();
        group.ctrl.Init();
        foreach (var shown in group.showchildIdx) group.ctrl.AddShowIdx(shown);
    }
}
