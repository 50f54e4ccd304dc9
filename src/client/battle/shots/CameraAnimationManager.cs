using System.Numerics;
using Engine;
using zub.battlescene;
using zub.config;
using zub.model;
using zub.skill;
using zub.util;
using static zub.CameraAnimationResult;

namespace zub;

/// <summary>
/// Moves the battle's camera as the skills that are shown ask for, and brings it home. While scripts move the camera, no
/// shot disturbs them.
/// </summary>
public sealed partial class CameraAnimationManager : Singleton<CameraAnimationManager>, ICameraMover
{
    private const float UsualMoveBack = 0.5f;

    /// <summary>The constant that tells how many milliseconds the camera takes home after a stage.</summary>
    private const int MoveBackAfterStage = 100000030;

    /// <summary>The map whose row counts for maps without one.</summary>
    private const int UsualMap = 1;

    /// <summary>The oldest first.</summary>
    private readonly List<CameraAnimationPlayer> _runningPlayers = [];

    private readonly Stack<CameraAnimationPlayer> _playerPool = new();

    /// <summary>The camera for which the resting pose holds.</summary>
    private Camera? camera;

    private Vector3 _originPos, _originRot;

    /// <summary>The shots were broken off, and the camera stands where they had led.</summary>
    private bool isBrokenOff;

    /// <summary>
    /// From where the camera goes home, and for how long it has. Whenever no shot leads it, it is on its way or there.
    /// </summary>
    private (Vector3 Place, Vector3 Turn, float Seconds)? wayHome;

    private double lastTime;
    private bool _customMoveBack;
    private float _moveBackDuration;

    public IBattleScene? BattleScene
    {
        get;
        set
        {
            field = value;
            LoseCamera();
            camera = null;
        }
    }

    /// <summary>Until the camera is home again; after <see cref="Dispose"/>, until somebody else takes it.</summary>
    public bool HasCamera { get; private set; }

    /// <summary>No script moves it but one that gives way to shots.</summary>
    private bool IsCameraFree => CameraOwner.Of(camera!).Mover is null or CameraAnimationManager or ICameraLeader;

    /// <summary>Starts the shot of a skill; <paramref name="force"/> plays it even where this kind of battle has none.</summary>
    public void OnSkillStart(SkillActionData skillData, bool force)
    {
        if (BattleScene is not { } scene || IsLevelShow(scene) || !FindCamera(scene) || !IsCameraFree) return;
        if (_cameraSimpleSetting is not { } simple)
        {
            LoggerHelper.Error("CameraSimpleSetting is null", true);
            return;
        }
        if (ConfigAsset.Instance.GetById<SkillConfig>((int)skillData.newskillid) is not { } skill) return;
        if (scene.GetRoleById(skillData.unitid) is not { } caster || !force && !IsSwitchedOn(scene, skill, caster)) return;
        var show = ConfigAsset.Instance.GetById<SkillShowConfig>(skill.skillshowid);
        if (!_skillCameraShow.TryGetValue(skill.id, out var places))
        {
            if (string.IsNullOrEmpty(show?.camerashow)) return;
            _skillCameraShow[skill.id] = places = Pos2CameraAnimation.Read(show);
        }

        var animation = places.Find(caster, _animations);
        var view = show is { CameraType: > 0 } ? ConfigAsset.Instance.GetById<ViewchangeConfig>(show.CameraType) : null;
        if (animation == null && view == null && !simple.Enabled) return;
        Take();
        if (animation != null) Play(animation, skillData);
        if (view != null)
        {
            (_originPos, _originRot) = (CameraMoveOnWay.PositionOf(view), CameraMoveOnWay.RotationOf(view));
            (CurPos, CurRot) = (_originPos, _originRot);
        }
        if (simple.Enabled) SlideTo(caster, skill, show, scene);
        Update();
    }

    /// <summary>Plays a shot for a skill, whatever the tables say.</summary>
    public void Play(CameraAnimation animation, SkillActionData skillData)
    {
        if (BattleScene is not { } scene || !FindCamera(scene) || !IsCameraFree) return;
        Take();
        if (!_playerPool.TryPop(out var player)) player = new CameraAnimationPlayer();
        player.Run(animation, scene, skillData, _originPos, _cameraSimpleSetting is not { Enabled: true });
        if (animation.delayKillBefore <= 0) KillBefore(_runningPlayers.Count, animation);
        _runningPlayers.Add(player);
    }

    public void Update()
    {
        if (BattleScene is not { curSceneInfo: not null } scene || IsLevelShow(scene) || !FindCamera(scene) || !HasCamera || isBrokenOff) return;
        for (var i = _runningPlayers.Count - 1; i >= 0; i--)
        {
            var player = _runningPlayers[i];
            (_customMoveBack, _moveBackDuration) = (player.CameraAnimation.customMoveBack, player.CameraAnimation.moveBackDuration);
            if (!player.IsEnd) continue;
            _runningPlayers.RemoveAt(i);
            GiveBack(player);
        }

        for (var i = 0; i < _runningPlayers.Count; i++)
        {
            var player = _runningPlayers[i];
            if (player.CameraAnimation.delayKillBefore is > 0 and var delay && player.RunTime >= delay) KillBefore(i, player.CameraAnimation);
            player.Update();
        }
        var isHome = _cameraSimpleSetting is { Enabled: true } simple ? Slide(simple) : GoHome();
        foreach (var player in _runningPlayers)
        {
            player.UpdateCurve();
            player.UpdateUIShake();
            player.UpdateEnd();
        }
        (FinalPos, FinalRot) = (CurPos, CurRot);
        foreach (var player in _runningPlayers) player.UpdateShake();
        Place(FinalPos, FinalRot);
        HasCamera = _runningPlayers.Count > 0 || !isHome;
    }

    public void Pause(bool pause)
    {
        foreach (var player in _runningPlayers) player.Pause(pause);
    }

    public void Interrupt(SkillActionData skillData)
    {
        foreach (var player in _runningPlayers)
        {
            if (player.SkillData.skillid != skillData.skillid) continue;
            player.StopWaiting();
            player.KillMove();
            if (player.CameraAnimation.killAllOnBreak) player.KillShake();
        }
    }

    public void OnEnd(SkillActionData skillData)
    {
        foreach (var player in _runningPlayers)
        {
            if (player.SkillData.skillid != skillData.skillid) continue;
            player.StopWaiting();
            if (!player.CameraAnimation.killOnSkillEnd) continue;
            player.KillMove();
            player.KillShake();
        }
    }

    public void OnHurt(int skillId, uint attacker)
    {
        foreach (var player in _runningPlayers)
        {
            if (Shows(player, skillId, attacker)) player.OnHurt();
        }
    }

    public void OnSuspend(int skillId, uint attacker)
    {
        foreach (var player in _runningPlayers)
        {
            if (Shows(player, skillId, attacker)) player.OnSuspend();
        }
    }

    /// <summary>Ends all shots; the camera takes its time home.</summary>
    public void ClearAllRunning()
    {
        StopAll();
        if (BattleScene is not { } scene || !FindCamera(scene) || !IsCameraFree) return;
        Take();
        if (ConfigAsset.Instance.GetById<ConstantsConfig>(MoveBackAfterStage) is { } constant && int.TryParse(constant.val, out var milliseconds))
        {
            (_customMoveBack, _moveBackDuration) = (true, milliseconds / 1000f);
        }
        wayHome = null;
    }

    /// <summary>Puts the camera home at once, for the use of scripts unless a shot goes on.</summary>
    public void ResetCamera()
    {
        if (BattleScene is not { } scene || !FindCamera(scene) || !IsCameraFree) return;
        (CurPos, CurRot) = (_originPos, _originRot);
        Place(_originPos, _originRot);
        (HasCamera, isBrokenOff) = (_runningPlayers.Count > 0 || _state != CameraState.None, false);
    }

    /// <summary>Leaves the camera where it is, until the next skill.</summary>
    public void Dispose()
    {
        StopAll();
        (isBrokenOff, _state) = (HasCamera, CameraState.None);
    }

    public void LoseCamera()
    {
        Dispose();
        HasCamera = isBrokenOff = false;
    }

    protected override void OnClear() => LoseCamera();

    private static bool IsLevelShow(IBattleScene scene) => scene.curSceneInfo?.tp == eClientFightType.LEVELSHOW;

    private static bool Shows(CameraAnimationPlayer player, int skillId, uint attacker) =>
        player.SkillData.skillid == skillId && player.SkillData.unitid == attacker;

    private static bool IsSwitchedOn(IBattleScene scene, SkillConfig skill, Role caster)
    {
        const int ultimate = 5;
        if (scene.GetDupswitchConfig() is not { } switches) return false;
        return 0 != (skill.tp == ultimate, caster.roleType) switch
        {
            (true, battleSide.SELF) => switches.allyultimatecamera,
            (false, battleSide.SELF) => switches.allyskillcamera,
            (true, _) => switches.enemyultimatecamera,
            _ => switches.enemyskillcamera,
        };
    }

    private static Vector3 Shift(MapConfig map)
    {
        var shift = map.posDict;
        return new Vector3(shift.GetValueOrDefault(1), shift.GetValueOrDefault(2), shift.GetValueOrDefault(3)) / 1000;
    }

    /// <summary>Looks for the map's camera until it is there. Where it rests, the map's row says, or else whoever made the map.</summary>
    private bool FindCamera(IBattleScene scene)
    {
        if (scene.FindCamera() is not { } found) return false;
        if (found == camera) return true;
        LoseCamera();
        camera = found;
        (_originPos, _originRot) = (found.Transform.LocalPosition, found.Transform.LocalEuler);
        var config = ConfigAsset.Instance;
        var map = config.GetById<MapConfig>(scene.curSceneInfo?.sceneId ?? UsualMap) ?? config.GetById<MapConfig>(UsualMap);
        if (map == null || config.GetById<MapcameraConfig>(map.id)?.cameragroup is not [var first, ..] || config.GetById<ViewchangeConfig>(first) is not { } view) return true;
        _originPos = CameraMoveOnWay.PositionOf(view) + Shift(map) - (found.Transform.Parent?.Position ?? Vector3.Zero);
        _originRot = CameraMoveOnWay.RotationOf(view);
        return true;
    }

    /// <summary>Moves go on from where the rig or a script has put the camera.</summary>
    private void Take()
    {
        if (HasCamera && !isBrokenOff) return;
        CameraOwner.Of(camera!).Take(this);
        (HasCamera, isBrokenOff, wayHome) = (true, false, null);
        (CurPos, CurRot) = (camera!.Transform.LocalPosition, camera.Transform.LocalEuler);
    }

    private void Place(Vector3 place, Vector3 turn) => (camera!.Transform.LocalPosition, camera.Transform.LocalEuler) = (place, turn);

    /// <summary>A step of the way home, unless a shot leads the camera; true once it is there.</summary>
    private bool GoHome()
    {
        var now = CombatTime.RealTime;
        var step = (float)(now - lastTime) * CombatTime.scale;
        lastTime = now;
        if (_runningPlayers.Exists(static player => player.LeadsCamera))
        {
            wayHome = null;
            return false;
        }
        if ((CurPos, CurRot) == (_originPos, _originRot)) return true;
        var (place, turn, seconds) = wayHome is { } way ? way with { Seconds = way.Seconds + step } : (CurPos, CurRot, 0);
        wayHome = (place, turn, seconds);
        var duration = _customMoveBack ? _moveBackDuration : UsualMoveBack;
        var share = duration > 0 ? Math.Clamp(seconds / duration, 0, 1) : 1;
        CurPos = Vector3.Lerp(place, _originPos, share);
        CurRot = share < 1 ? MathX.ToEuler(MathX.Slerp(MathX.FromEuler(turn), MathX.FromEuler(_originRot), share)) : _originRot;
        return share == 1;
    }

    private void KillBefore(int count, CameraAnimation newer)
    {
        for (var i = 0; i < count; i++)
        {
            _runningPlayers[i].KillMove();
            if (newer.killShake) _runningPlayers[i].KillShake();
        }
    }

    private void StopAll()
    {
        foreach (var player in _runningPlayers) GiveBack(player);
        _runningPlayers.Clear();
    }

    private void GiveBack(CameraAnimationPlayer player)
    {
        player.Stop();
        _playerPool.Push(player);
    }
}
