using Engine;
using zub.anim;
using zub.BattleScene;
using zub.config;
using zub.evt;
using zub.game.service.effect;
using zub.model;
using zub.skill;
using zub.util;

namespace zub.battlescene;

/// <summary>The battle scene of all fights: it makes the units that scripts name and plays what happens to them.</summary>
public sealed partial class PVEScene : IBattleScene
{
    /// <summary>Seconds: until a result shows, for the pose of the winners, until a dead unit goes, and between two stages.</summary>
    public const float WAIT_DUP_RESULT = 1.5f, PLAY_SUC_ANIM_TIME = 3, ROLE_DESTROY_TIME = 2, STAGE_CHANGE_TIME = 3;

    /// <summary>Reads every stage of every skill, one after the other.</summary>
    private readonly SkillActionData actionData = new();

    /// <summary>Whether bars show what happens to the units.</summary>
    public bool showHpBar { get; set; } = true;

    /// <summary>The row of the battle's map.</summary>
    public MapConfig? mapCfg { get; private set; }

    public override void StartScene(SceneInfo info, PopTextAnimationPlayer? iPopTextPlayer, IDataRepository? dataRepository)
    {
        base.StartScene(info, iPopTextPlayer, dataRepository);
        FightUtil.curScene = this;
        (_wave, _totalWaveNum) = (0, 1);
        mapCfg = ConfigAsset.Instance.GetById<MapConfig>(info.sceneId);
        if (mapCfg == null)
        {
            LoggerHelper.Error("场景配置错误:" + info.sceneId, true);
            return;
        }
        // Nobody ends any more what darkened the last battle.
        EffectUtil.ClearDark(true);
        EffectUtil.ClearEnv();
        EffectUtil.ResetDark(mapCfg.shadow);
        OnDestroySceneRoot();
        NeedRoot();
        EffectRenderManager.Instance.Init();
    }

    public override void QuitScene(bool b)
    {
        base.QuitScene(b);
        OnDestroySceneRoot();
    }

    public override void AddAllListeners()
    {
        base.AddAllListeners();
        Messenger.AddListener<LuaTable, string>(BattleEventType.UNIT_LIST, OnUnitList);
        Messenger.AddListener<LuaTable>(BattleEventType.UNIT_ADD, OnUnitAdd);
        Messenger.AddListener<LuaTable>(BattleEventType.BATTLE_MOVE_TIAOZHENG, onBattleMoveTiaoZheng);
        Messenger.AddListener<LuaTable>(BattleEventType.BATTLE_WAVE_CHANGE, OnWaveChange);
        Messenger.AddListener<LuaTable>(BattleEventType.BATTLE_UNIT_CHANGE, OnUnitChange);
        Messenger.AddListener<bool>(BattleEventType.SWITCH_HPBAR_SHOW, onSwitchHPBarShow);
    }

    public override void RemoveAllListeners()
    {
        base.RemoveAllListeners();
        Messenger.RemoveListener<LuaTable, string>(BattleEventType.UNIT_LIST, OnUnitList);
        Messenger.RemoveListener<LuaTable>(BattleEventType.UNIT_ADD, OnUnitAdd);
        Messenger.RemoveListener<LuaTable>(BattleEventType.BATTLE_MOVE_TIAOZHENG, onBattleMoveTiaoZheng);
        Messenger.RemoveListener<LuaTable>(BattleEventType.BATTLE_WAVE_CHANGE, OnWaveChange);
        Messenger.RemoveListener<LuaTable>(BattleEventType.BATTLE_UNIT_CHANGE, OnUnitChange);
        Messenger.RemoveListener<bool>(BattleEventType.SWITCH_HPBAR_SHOW, onSwitchHPBarShow);
    }

    /// <summary>Removes the parent of all that stands in the battle, and what still stands there.</summary>
    public override void OnDestroySceneRoot()
    {
        Life.DestroyNow(sceneRoot?.Object);
        Field.Root = null;
    }

    public override void SetActiveSceneRoot(bool show) => sceneRoot?.Object.SetActive(show);

    public override void SetHeroBattleRoot(SceneObject obj) => obj.Transform.SetParent(NeedRoot(), keepWorld: false);

    protected override void EndBattle()
    {
        // Nobody waits any more for what is still loading.
        waitLoadRoles = null;
        moveCount = 0;
        base.EndBattle();
        ClearGodAndExp();
        actionData.Dispose();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        RemoveAllListeners();
        if (FightUtil.curScene == this) FightUtil.curScene = null;
        Life.Destroy(sceneRoot?.Object);
    }

    private Transform NeedRoot() => sceneRoot ?? (Field.Root = new SceneObject("sceneRoot").Transform);

    private void onSwitchHPBarShow(bool show) => showHpBar = show;
}
