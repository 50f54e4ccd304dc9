using Engine;
using zub.game.service.effect;
using zub.skill;
using zub.util;

namespace zub.BattleScene;

/// <summary>Pauses, skills cast by hand, and the clocks of the fight.</summary>
public static partial class FightUtil
{
    [Lua]
    public static void OnBattlePause(bool pause) => OnScene("OnBattlePause error:", scene => scene.OnBattlePause(pause));

    /// <summary>The unit's motions and effects go on at their usual speed; what moves the unit rests.</summary>
    [Lua]
    public static void OnBattlePauseUnit(bool p, int animtype, uint unitid) => OnScene("OnBattlePauseUnit  error:", scene =>
    {
        scene.OnBattlePauseUnit(p, unitid);
        SetUnitSpeed(unitid, 1);
    });

    [Lua]
    public static void OnMainSkill(bool on, int unitID) => OnScene("OnMainSkill error:", scene => scene.OnMainSkill(on, unitID));

    [Lua]
    public static void OnSuperMainSkill(bool on) => OnScene("OnSuperMainSkill error:", scene => scene.OnSuperMainSkill(on));

    /// <summary>Effects go on also without a battle.</summary>
    [Lua]
    public static void EndMainSkillPause() => Try("EndMainSkillPause error:", static () =>
    {
        EffectManager.GetInst().ContinueAllEffect();
        curScene?.PauseOnMainSkill(false);
    });

    [Lua]
    public static void setStopOnMainSkill(bool isStop)
    {
        if (curScene is { } scene) scene.isStopOnMainSkill = isStop;
    }

    [Lua]
    public static void SetCanUseSkillCameraAnim(bool canUser)
    {
        if (curScene is { } scene) scene.CanUseSkillCameraAnim = canUser;
    }

    /// <summary>
    /// Pushes the scripts' clocks: that of the fight, that of its slow motion, and the one that runs while it is frozen.
    /// Scripts do so in every frame.
    /// </summary>
    [Lua]
    public static void SyncTime(float animTime, float time, float selfTime)
    {
        try
        {
            CombatTime.SetTime(animTime, time, selfTime);
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("SyncTime error:" + failure, true);
        }
    }

    /// <summary>The speed of the game and of the battle's clock, to which slow motion returns.</summary>
    [Lua]
    public static void SetScale(float scale) => SkillTimeAnim.Instance.origScale = scale;
}
