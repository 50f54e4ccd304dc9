using Engine;
using zub.config;
using zub.game.service.ModelRes;
using zub.skill;
using zub.util;

namespace zub.game.service.effect;

/// <summary>
/// One effect that plays or waits to play. Its times are seconds of its timeline; it lives from its creation on, however
/// long it takes to load.
/// </summary>
public sealed class EffectItem
{
    internal const string FinishTrigger = "finish";

    private const float GroundHeight = 0.1f;

    private EffectInstance? loaded;
    private float speed = 1;
    private bool isFadedOut;
    private int shownLayer;

    /// <summary>Stands where the effect plays, and is hidden until then; the loaded effect is its only child.</summary>
    public SceneObject? m_obj { get; internal init; }

    public EffectConfig? m_effectCfg { get; internal init; }

    /// <summary>The delay, and once the effect has loaded the time at which it starts.</summary>
    public float m_fDelayTime { get; internal set; }

    /// <summary>When it goes; endless for an effect that somebody has to remove.</summary>
    public float m_fEndTm { get; internal set; } = float.PositiveInfinity;

    /// <summary>When its last movement begins; endless before an end nobody knows, and -1 once it has begun.</summary>
    public float m_fFinishTm { get; internal set; } = float.PositiveInfinity;

    /// <summary>When it was last looked at.</summary>
    public float m_fTime { get; internal set; }

    /// <summary>As its maker wanted it; it changes nothing.</summary>
    public bool m_bTimeScaler { get; internal init; }

    /// <summary>Whether it has started.</summary>
    public bool m_bPlay { get; internal set; }

    public bool m_bLoadOver => loaded != null;

    public Action<SceneObject, int, object?[]>? m_playCallback { get; internal init; }

    public Action<object?[]>? m_playOverCallback { get; internal init; }

    public object?[] m_arrayParam { get; internal init; } = [];

    /// <summary>What shows its parts one after the other, if it does that.</summary>
    public EffectDelay? m_effectDelay { get; private set; }

    public int ownId { get; internal init; }

    /// <summary>On the ground below this object the effect follows it.</summary>
    public SceneObject? dimianObj => IsOnGround ? Bind.Held?.Object : null;

    public int timelineId { get; internal init; }

    public uint timelineObserverIdx { get; internal init; }

    /// <summary>1 if it shows how often a buff lies on its unit.</summary>
    public int layers { get; internal init; }

    /// <summary>How often the buff lies on its unit.</summary>
    public int curLayers { get; internal set; }

    public eEffectRenderLayer renderLayer { get; internal init; }

    /// <summary>Whether the time of its start is known.</summary>
    public bool UpdateEffectTime { get; internal set; }

    internal int Index { get; init; }

    /// <summary>The part of a unit on which it was made; none for a free one.</summary>
    internal ModelUse Bind { get; init; }

    internal bool IsOnGround { get; init; }

    internal float Now => CombatTime.GetTime(timelineId);

    /// <summary>Whether somebody else has destroyed it, or taken the loaded effect or the model back on which it hangs.</summary>
    internal bool IsLost =>
        !m_obj.Alive() || loaded != null && loaded.User != this || !Bind.GoesOn && Bind.Target is { } part && m_obj.Transform.Parent == part;

    public float GetSpeed() => speed;

    public void SetSpeed(float speed)
    {
        this.speed = speed;
        if (!IsLost) loaded?.SetSpeed(speed);
    }

    /// <summary>Begins its last movement.</summary>
    public void SetFinish()
    {
        if (!m_obj.Alive() || m_obj.GetDown<Animator>() is not { } animator) return;
        animator.ResetTrigger(FinishTrigger);
        animator.SetTrigger(FinishTrigger);
    }

    /// <summary>Keeps it on the ground below its unit.</summary>
    public void Update()
    {
        if (!m_obj.Alive() || dimianObj is not { } unit) return;
        m_obj.Transform.Position = unit.Transform.Position with { Y = GroundHeight };
    }

    /// <summary>Takes what was loaded for it, as fast and on the same layer as it is by now.</summary>
    internal void Take(EffectInstance instance)
    {
        loaded = instance;
        instance.Begin(this);
        m_effectDelay = instance.Object.Get<EffectDelay>();
        instance.Transform.SetParent(m_obj!.Transform, keepWorld: false);
        EffectManager.ResetTrans(instance.Transform);
        if (instance.Object.Layer != m_obj.Layer) SceneUtil.ChangeLayers(instance.Object, m_obj.Layer);
        instance.SetSpeed(speed);
    }

    /// <summary>Gives the loaded effect back.</summary>
    internal void End()
    {
        CombatTime.RemoveObserver(timelineId, timelineObserverIdx);
        if (!IsLost) GameObjectUtil.DisposeGameObject(loaded?.Object);
        Life.Destroy(m_obj);
    }

    internal void SetLayer(int layer)
    {
        shownLayer = layer;
        if (!isFadedOut) MoveTo(layer);
    }

    /// <summary>Hides it, whatever happens to its layer in the meantime.</summary>
    internal void Fade(bool isOut)
    {
        isFadedOut = isOut;
        MoveTo(isOut ? BattleLayers.Hidden : shownLayer);
    }

    /// <summary>During a main skill what goes on is drawn above the darkness, and what stands still is not drawn.</summary>
    internal void Mark(bool isMarked) => SetLayer(!isMarked ? BattleLayers.Units : speed > 0 ? BattleLayers.Skill : BattleLayers.Hidden);

    internal void Pause(bool isPaused)
    {
        if (!m_obj.Alive()) return;
        SetSpeed(isPaused ? 0 : 1);
        if (m_effectDelay.Alive()) m_effectDelay.bGamePause = isPaused;
    }

    private void MoveTo(int layer)
    {
        if (m_obj.Alive() && m_obj.Layer != layer) SceneUtil.ChangeLayers(m_obj, layer);
    }
}
