using System.Numerics;
using Engine;

namespace zub.game.service.effect;

/// <summary>
/// Plays the effects of the battle. Whoever makes one gets its index, with which it can be changed and removed; index 0 is
/// no effect. A unit owns its effects by its id.
/// </summary>
public sealed partial class EffectManager
{
    public const int INVALID_EFFECT_ID = 0;

    private static EffectManager? m_instance;

    private EffectManager()
    {
        CameraEffect.MarkEffects = MainSkillMarkEffect;
        SkillEnvAnim.RemoveEffect = RemoveEffect;
    }

    public static EffectManager GetInst() => m_instance ??= new EffectManager();

    /// <summary>The battle that is shown; null outside of one.</summary>
    public IEffectScene? Scene { get; set; }

    /// <summary>While it is false no effect is made.</summary>
    public bool showSkillEffect { get; set; } = true;

    /// <summary>Makes an effect on a bone or, without one, at a place. Times are seconds; a live time of 0 takes that of the effect's row.</summary>
    public int CreateEffect(
        string effectId, Transform? bind, Vector3 targetPos, Vector3 dir, float speed, int ownId, int timelineId, float liveTime,
        float delayTime, Action<SceneObject, int, object?[]>? playCallback, int layer, bool timeScaler,
        Action<object?[]>? playOverCallback, eEffectRenderLayer renderLayer, params object?[] param) => 0;

    public void Update()
    {
    }

    public EffectItem? GetEffectItem(int index) => null;

    public void RemoveEffect(int index)
    {
    }

    /// <summary>Lets an effect end with its last movement.</summary>
    public void SetEffectFinish(int index)
    {
    }

    /// <summary>Removes an effect that does not show yet, and says whether it did.</summary>
    public bool RemoveEffectUnvisable(int index) => false;

    public void RemoveAllEffect(List<int>? keep = null)
    {
    }

    public void RemoveAllEffectExcept(LuaTable unitTable)
    {
    }

    public void SetEffectLayer(int index, int layer)
    {
    }

    public void UpDateAllEffectLayer(int layer)
    {
    }

    public void SetRoleEffectSpeed(int ownId, float speed)
    {
    }

    public void SetRoleEffectFadeIn(int ownId)
    {
    }

    public void SetRoleEffectFadeOut(int ownId)
    {
    }

    public void PauseAllEffect(Dictionary<int, int>? owners)
    {
    }

    public void ContinueAllEffect()
    {
    }

    public void OnBattlePause(bool pause)
    {
    }

    /// <summary>While a main skill is shown, only the effects of the given units go on.</summary>
    public void OnMainSkill(bool on, Dictionary<int, int> owners)
    {
    }

    public void OnSuperMainSkill(bool on)
    {
    }

    public void MainSkillMarkEffect(bool dark, bool env)
    {
    }

    public void ShowSkillEffect(bool show)
    {
    }

    public void clearAllEffectPool()
    {
    }
}
