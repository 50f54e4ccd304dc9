using System.Numerics;
using Engine;
using zub.config;
using zub.game.service.ModelRes;
using zub.skill;
using zub.util;
using zub.view;

namespace zub.game.service.effect;

// Making an effect and placing it. It has its place at once; what it shows comes when it has loaded.
public sealed partial class EffectManager
{
    private const string Folder = "fx/";
    private const int MostLayers = 20;

    /// <summary>Holds what stands free while there is no battle. Effects that wait are hidden, so that no scene may show them as its own.</summary>
    private SceneObject? freeEffects;

    private Transform FreeParent
    {
        get
        {
            if (Scene?.Root is { } root && root.Alive()) return root;
            if (!freeEffects.Alive()) freeEffects = new SceneObject("effects");
            return freeEffects.Transform;
        }
    }

    /// <summary>
    /// Makes an effect on a bone or, without one, at a place. Times are seconds; a live time of 0 takes that of the effect's
    /// row, and without one there the effect stays until it is removed.
    /// </summary>
    public int CreateEffect(
        string effectId, Transform? bind, Vector3 targetPos, Vector3 dir, float speed, int ownId, int timelineId, float liveTime,
        float delayTime, Action<SceneObject, int, object?[]>? playCallback, int layer, bool timeScaler,
        Action<object?[]>? playOverCallback, eEffectRenderLayer renderLayer, params object?[] param)
    {
        if (!showSkillEffect) return INVALID_EFFECT_ID;
        if (ConfigAsset.Instance.GetById<EffectConfig>(effectId) is not { } row)
        {
            LoggerHelper.Error("effect not found:" + effectId);
            return INVALID_EFFECT_ID;
        }
        if (string.IsNullOrEmpty(row.name)) return INVALID_EFFECT_ID;

        var (layers, curLayers) = param.Length == 5 ? (Convert.ToInt32(param[3]), Convert.ToInt32(param[4])) : (0, 0);
        var item = new EffectItem
        {
            Index = ++effectIndex,
            m_effectCfg = row,
            m_obj = new SceneObject(row.name, bind.Alive() ? bind : FreeParent),
            m_fDelayTime = delayTime,
            m_bTimeScaler = timeScaler,
            m_playCallback = playCallback,
            m_playOverCallback = playOverCallback,
            m_arrayParam = param,
            ownId = ownId,
            Bind = new ModelUse(bind),
            IsOnGround = Bones.Ground.Equals(row.bind, StringComparison.OrdinalIgnoreCase),
            timelineId = timelineId,
            timelineObserverIdx = CombatTime.AddObserver(timelineId),
            layers = layers,
            curLayers = curLayers,
            renderLayer = renderLayer,
        };
        item.m_obj.SetActive(false);
        Place(item, bind.Alive(), targetPos, dir);

        var seconds = liveTime > 0 ? liveTime : row.lifetime / 1000;
        if (seconds > 0)
        {
            item.m_fFinishTm = item.Now + seconds;
            item.m_fEndTm = item.m_fFinishTm + WholeSeconds(row.endtime);
        }
        item.SetLayer(Math.Max(layer, 0));
        item.SetSpeed(speed);
        m_mapEffectItem[item.Index] = item;
        ModelManager.GetInst().LoadModel(Folder + row.name, layer, OnEffectLoaded, [item]);
        return item.Index;
    }

    /// <summary>A buff lies more or less often on its unit than before.</summary>
    public void SetLayers(int index, int count)
    {
        if (GetEffectItem(index) is not { layers: 1 } item) return;
        item.curLayers = count;
        if (!item.IsLost && item.m_obj!.Transform.ChildCount > 0) ShowLayers(item.m_obj.Transform.Child(0), count);
    }

    /// <summary>Makes the particles of a loaded effect as large as its row wants.</summary>
    public void UpdateScale(EffectConfig effectCfg, SceneObject instance) =>
        instance.Get<EffectInstance>()?.SetScale(effectCfg.scale == 0 ? 1 : effectCfg.scale);

    /// <summary>Lets a loaded effect rest, of whatever name.</summary>
    public void OnDespawn(string name, SceneObject instance) => instance.Get<EffectInstance>()?.Halt();

    public static void ResetTrans(Transform at) => at.Identity();

    private void Place(EffectItem item, bool isBound, Vector3 place, Vector3 dir)
    {
        var (at, row) = (item.m_obj!.Transform, item.m_effectCfg!);
        if (!isBound) at.Position = place;
        if (dir != Vector3.Zero) at.Rotation = MathX.Look(dir, Vector3.UnitY);
        if (Three(row.off) is { } offset) at.LocalPosition += offset;

        var inScene = Scene?.SideOf(item.ownId) switch
        {
            1 => Three(row.sceneoff),
            2 => Three(row.enemysceneoff),
            _ => null,
        };
        if (inScene is { } fromCenter)
        {
            at.SetParent(FreeParent, keepWorld: false);
            ResetTrans(at);
            at.Position = Scene!.Center + fromCenter;
        }
        if (Three(row.rot) is { } turn) at.LocalEuler = turn;

        var scale = row.scale == 0 ? 1 : row.scale;
        if (item.ownId != 0 && row.amend == 0 && Scene?.EffectScaleOf(item.ownId) is { } ofOwner and not 0) scale *= MathF.Round(ofOwner * 100) / 100;
        if (scale != 1) at.LocalScale = new Vector3(scale);
    }

    private static Vector3? Three(IReadOnlyList<float>? numbers) => numbers is [var x, var y, var z] ? new Vector3(x, y, z) : null;

    /// <summary>What arrives too late goes back at once, and an effect without anything to show goes, too.</summary>
    private void OnEffectLoaded(object? loaded, object?[] param)
    {
        var item = (EffectItem)param[0]!;
        if (loaded is not SceneObject instance || item.IsLost)
        {
            GameObjectUtil.DisposeGameObject(loaded as SceneObject);
            RemoveEffect(item.Index);
            return;
        }
        if (instance.Get<EffectLevelCtr>() is { } level)
        {
            if (GameQualitySetting.IsHigh) level.SetLevelHigh();
            else level.SetLevelLow();
        }
        item.Take(instance.GetOrAddComponent<EffectInstance>());
        UpdateScale(item.m_effectCfg!, instance);
        if (item.m_arrayParam is [BuffConfig buff, ..]) ShowState(item.m_effectCfg!.id, buff, instance);
        if (item.layers == 1) ShowLayers(instance.Transform, item.curLayers);
        EffectRenderManager.Instance.AddEffect(item.renderLayer, item.m_effectCfg!.id!, instance);
    }

    /// <summary>Shows as many parts as the buff lies on its unit. They are called "overlayer01", and "overlayer010" for the tenth.</summary>
    private static void ShowLayers(Transform effect, int count)
    {
        if (count < 1) return;
        for (var i = 1; i <= MostLayers && effect.Find("overlayer0" + i) is { } part; i++) part.Object.SetActive(i <= count);
    }

    /// <summary>Chooses the picture that tells which attribute a buff raises or lowers.</summary>
    private static void ShowState(string? effectId, BuffConfig buff, SceneObject instance)
    {
        const float tileShare = 0.028f;
        for (var i = 1; i <= 5; i++)
        {
            if (buff.mecDict.GetValueOrDefault(i) is not [var kind, var attribute, ..]) continue;
            var isRaised = kind == 1 && effectId == "Buff_zhuangtai";
            if (!isRaised && !(kind == 2 && effectId == "Debuff_zhuangtai")) continue;
            if (ConfigAsset.Instance.GetById<AttributeConfig>(attribute) is not { } row) continue;
            var systems = instance.GetAllDown<ParticleSystem>();
            if (systems.Count > 1) systems[1].SheetAt = (isRaised ? row.buffid : row.debuffid) * tileShare;
        }
    }
}
