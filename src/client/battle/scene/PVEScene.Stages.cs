using System.Globalization;
using System.Numerics;
using Engine;
using zub.evt;
using zub.game.service.effect;
using zub.model;
using zub.util;

namespace zub.battlescene;

/// <summary>The course of a battle: its stages and waves, the march to the next one, and the result.</summary>
public sealed partial class PVEScene
{
    private const int StageBegins = 0, StageEnds = 1;

    /// <summary>How far in front of the given place the units line up.</summary>
    private const float StartLine = 12;

    /// <summary>The kinds of hero that pose at the end, and that never march.</summary>
    private const int PosingHero = 1, StandingHero = 6;

    /// <summary>The style of the text that tells of anger won by the end of a stage.</summary>
    private const int AngerStyle = 42;

    private const float ShrinkSeconds = 0.6f;

    /// <summary>Units on their way to the next stage.</summary>
    private int moveCount;

    /// <summary>Counts the marches to the start line: only the latest one is waited for.</summary>
    private int marches;

    public int _wave { get; private set; }

    public int _totalWaveNum { get; private set; }

    private IEnumerable<Role> LivingHeroes => GetRoleListByType(battleSide.SELF).Where(static role => !role.isDead);

    public override void OnBattleStageChange(int stage, int change)
    {
        if (Field.Info is { } info) info.stageState = (uint)change;
        if (change == StageEnds) EndStage();
        else if (change == StageBegins) BeginStage();
    }

    /// <summary>
    /// Lets the player's heroes walk on the spot towards the start line. An event tells when the last of these walks has
    /// been stopped; who stops is hidden. Heroes without a model are not waited for.
    /// </summary>
    public override void MoveRolesToPos(float pos, float speed)
    {
        var (field, march) = (Field, ++marches);
        var goal = pos / 1000 + StartLine;
        Role[] heroes = [.. LivingHeroes.Where(static role => role is { cfg.tp: not StandingHero })];
        var open = heroes.Count(static role => role.ctrl != null);
        foreach (var role in heroes)
        {
            if (role.ctrl is not { } ctrl) continue;
            var at = role.Position;
            role.LookAt(new Vector3(goal - at.X, 0, 0));
            ctrl.MoveToPos(new Vector2(goal, at.Z), speed, null, Arrive);
        }
        if (open == 0 && heroes.Length > 0) Later(End, 0);

        void Arrive(RoleCtrl ctrl, Vector3 place)
        {
            if (field.IsOver || march != marches) return;
            // Sent elsewhere meanwhile, it goes on.
            if (!ctrl.isMoving) ctrl.Object.SetActive(false);
            if (--open == 0) End();
        }

        void End()
        {
            if (march == marches) Messenger.Tell(BattleEventType.BATTLE_MOVE_USERS_END);
        }
    }

    /// <summary>Lets a unit walk to its place in the next stage. An event tells when all have come.</summary>
    public override void MoveRolesToNextStage(uint unitid, float x, float y, float tm)
    {
        if (GetRoleById(unitid) is not { } role) return;
        var field = Field;
        moveCount++;
        role.WalkToPos(x, y, tm, () =>
        {
            if (!field.IsOver && --moveCount == 0) Messenger.Tell(BattleEventType.BATTLE_LEFT_ROLE_POS_READY);
        });
    }

    /// <summary>Each unit begins by itself.</summary>
    public override void StartMoveNextStage()
    {
    }

    public override void ShowWin() => Pose(static ctrl =>
    {
        ctrl.OnRoleTweenScale(ShrinkSeconds, Vector3.One, true);
        ctrl.lookAtRight();
        ctrl.ShowWin();
    });

    public override void ShowWinFalse() => Pose(static ctrl => ctrl.ShowWinFalse());

    public override void ClearAllEffect()
    {
        EffectManager.GetInst().RemoveAllEffect();
        EffectUtil.ClearDark(false);
        EffectUtil.ClearEnv();
    }

    public override void ClearEffectExceptKiller(LuaTable unitTable) => EffectManager.GetInst().RemoveAllEffectExcept(unitTable);

    public override void ClearWireData() => m_skillStageHandler.EffectBehave?.ClearWireData();

    private void OnWaveChange(LuaTable wave)
    {
        (_wave, _totalWaveNum) = (wave.Whole("curWaveNum"), wave.Whole("totalWaveNum"));
        if (allRoles.Count == 0) return;
        foreach (var role in allRoles.Values) role.curUseDaZhao = false;
        EffectUtil.ClearDark(false);
        EffectManager.GetInst().UpDateAllEffectLayer(BattleLayers.Units);
    }

    private void EndStage()
    {
        EffectUtil.ClearDark(false);
        EffectUtil.EndRoleEffects();
        EffectUtil.cameraCtrl?.StopCustomAnim();
        SkillTimeAnim.Instance.Clear();
        EffectUtil.ClearEnv();
        CameraAnimationManager.Instance.ClearAllRunning();
        EffectManager.GetInst().UpDateAllEffectLayer(BattleLayers.Units);
        OnSuperMainSkill(false);
        sceneStatus.OthersRest = false;
        foreach (var role in allRoles.Values)
        {
            role.curUseDaZhao = false;
            role.SetLayer(BattleLayers.Units);
            role.ctrl?.OnRoleTweenScale(ShrinkSeconds, Vector3.One, true);
            role.OnPause(false);
        }
        foreach (var role in LivingHeroes)
        {
            if (role is not { ctrl.headTransform: { } head, cfg.angerrecoverfightover: not 0 and var anger }) continue;
            popTextPlayer?.AddPopTextById("+" + anger.ToString(CultureInfo.InvariantCulture), head, AngerStyle, -1, battleSide.SELF, "_", false);
        }
        ClearWireData();
    }

    private void BeginStage()
    {
        EffectUtil.ClearDark(false);
        EffectUtil.ClearEnv();
        foreach (var role in LivingHeroes)
        {
            role.body?.Object.SetActive(true);
            role.ctrl?.StopAt(new Vector2(role.Position.X, role.Position.Z));
        }
    }

    /// <summary>A pose ends walks, and whoever waited for one may change who takes part.</summary>
    private void Pose(Action<RoleCtrl> pose)
    {
        foreach (var role in allRoles.Values.ToArray())
        {
            if (role is { roleType: battleSide.SELF, isDead: false, cfg.tp: PosingHero, ctrl: { } ctrl }) pose(ctrl);
        }
    }
}
