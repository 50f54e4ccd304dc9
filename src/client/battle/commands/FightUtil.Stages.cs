using System.Numerics;
using Engine;
using zub.skill;

namespace zub.BattleScene;

/// <summary>Skills and their results, and how the battle goes from wave to wave to its end.</summary>
public static partial class FightUtil
{
    [Lua]
    public static void OnSkillAction(LuaTable action) => OnScene("OnSkillAction error:", action, scene => scene.OnSkillAction(action));

    /// <param name="skillid">The skill's row: its id and level in one number.</param>
    /// <param name="param0">An amount; less than nothing is nothing.</param>
    /// <param name="param1">Not 0 for a critical result.</param>
    [Lua]
    public static void OnSkillResult(
        uint attackerid, uint targetid, int skillid, int result, double param0, uint param1, int timelineId, int currentCount = 1) =>
        OnScene("OnSkillResult error:", scene => scene.OnSkillResult(new SkillResult(
            attackerid, targetid, skillid, result, (uint)Math.Clamp(Math.Round(param0), 0, uint.MaxValue), param1 != 0, timelineId, currentCount)));

    /// <param name="skillid">The skill's row: its id and level in one number.</param>
    /// <param name="tm">Seconds of the flight.</param>
    [Lua]
    public static void OnStartBullet(
        int tpid, uint attackerID, uint startID, uint targetID, int skillid, int bulletid, int bulletidx, float tm, Vector3 endPos, int timelineId) =>
        OnScene("OnStartBullet error:", scene =>
            scene.OnStartBullet(tpid, attackerID, startID, targetID, skillid, bulletid, bulletidx, tm, endPos, timelineId));

    [Lua]
    public static void OnEndBullet(int bulletidx) => OnScene("OnEndBullet error:", scene => scene.OnEndBullet(bulletidx));

    /// <summary>Scripts decide that; the picture never objects.</summary>
    [Lua]
    public static int CanReleaseMainSkill(int id) => 0;

    [Lua]
    public static int CanReleaseSuperMainSkill(int id) => 0;

    /// <param name="change">0 the stage begins, 1 it has ended.</param>
    [Lua]
    public static void OnBattleStageChange(int stage, int change) =>
        OnScene($"OnBattleStageChange stage:{stage} change:{change} error:", scene => scene.OnBattleStageChange(stage, change));

    [Lua]
    public static void MoveRolesToPos(float pos, float speed) => OnScene("MoveRolesToPos error:", scene => scene.MoveRolesToPos(pos, speed));

    [Lua]
    public static void MoveRolesToNextStage(uint unitid, float x, float y, float tm) =>
        OnScene("MoveRolesToNextStage error:", scene => scene.MoveRolesToNextStage(unitid, x, y, tm));

    [Lua]
    public static void OnChangeMapCenter(Vector2 mapCenter) => OnScene("OnChangeMapCenter", scene => scene.OnChangeMapCenter(mapCenter));

    [Lua]
    public static void ShowWin() => OnScene("ShowWin error:", static scene => scene.ShowWin());

    [Lua]
    public static void ShowWinFalse() => OnScene("ShowWinFalse error:", static scene => scene.ShowWinFalse());

    [Lua]
    public static void ClearRightUnits() => curScene?.ClearRightUnits();

    [Lua]
    public static void OnCreateBaoXiang(uint unitid) => curScene?.OnCreateBaoXiang(unitid);

    /// <param name="go">Where the piece flies to.</param>
    [Lua]
    public static void OnCreateGoldAndExp(uint unitid, SceneObject go, string name) => curScene?.OnCreateGoldAndExp(unitid, go, name);

    [Lua]
    public static void OnCreateQianDai(uint unitid) => curScene?.OnCreateQianDai(unitid);

    /// <summary>The camera cannot be dragged while the pieces fly.</summary>
    [Lua]
    public static void StartGoldAndExpFly()
    {
        if (curScene is not { } scene) return;
        NeedRig();
        scene.StartGoldFly();
    }

    [Lua]
    public static void StopGoldFly()
    {
        if (curScene is not { } scene) return;
        NeedRig();
        scene.StopGoldFly();
    }

    private static void NeedRig()
    {
        if (EffectUtil.cameraCtrl == null) throw new InvalidOperationException("The battle has no camera rig.");
    }
}
