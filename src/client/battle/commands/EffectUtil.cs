using System.Numerics;
using Engine;
using zub;
using zub.BattleScene;
using zub.game.evt;
using zub.game.service.ModelRes;
using zub.view;

/// <summary>The battle's camera and picture as scripts and skills command them; without a battle camera nothing happens.</summary>
[LuaClass("EffectUtil")]
public static partial class EffectUtil
{
    [Lua]
    public static UICameraEffect? uiCameraEffect => UICameraEffect.Instance;

    /// <summary>The rig of the battle's camera. It is there as soon as scripts have shown that camera.</summary>
    [Lua]
    public static CameraCtrl? cameraCtrl => FightUtil.curScene?.FindCamera() is { } camera ? camera.Object.Get<CameraCtrl>()
        : CameraCtrl.Current.Alive() ? CameraCtrl.Current : null;

    [Lua]
    public static void StartFadeIn() => uiCameraEffect?.StartFadeIn();

    [Lua]
    public static void StartFadeOut() => uiCameraEffect?.StartFadeOut();

    [Lua]
    public static void EndEnterMain() => uiCameraEffect?.StartFadeOut();

    [Lua]
    public static void SetUICameraEnble(bool active) => uiCameraEffect?.Object.SetActive(active);

    [Lua]
    public static void ResetCamera(float posX, float posY, float posZ, float rotateX, float rotateY, float rotateZ, float fov, int dragable) =>
        cameraCtrl?.Reset(posX, posY, posZ, rotateX, rotateY, rotateZ, fov, dragable);

    [Lua]
    public static void SetCameraPos(Vector3 rot, Vector3 center, float dist, bool bTween, float tweenTime, int orthographic, float fov) =>
        cameraCtrl?.SetPos(rot, center, dist, bTween, tweenTime, orthographic, fov);

    /// <param name="act">Called at the end of this movement and of later ones, until another is given.</param>
    [Lua]
    public static void DirectlySetCameraPos(Vector3 rot, Vector3 pos, float fov, bool bTween, float tweenTime, int EaseType, float DelayTime, Action? act)
    {
        if (cameraCtrl is not { } rig) return;
        rig.tweenEnd = act;
        rig.DirectlySetPos(rot, pos, fov, bTween, tweenTime, EaseType, DelayTime);
    }

    [Lua]
    public static void SetCameraBasePos(Vector3 pos, float tweenTime) => cameraCtrl?.SetBasePos(pos, tweenTime);

    [Lua]
    public static void SetCameraMask(int mask) => cameraCtrl?.SetCameraMask(mask);

    [Lua]
    public static void CustomAnimBreak(int skillid) => cameraCtrl?.CustomAnimBreak(skillid);

    [Lua]
    public static void StopCustomAnim() => cameraCtrl?.StopCustomAnim();

    /// <summary>Offered to scripts, and has no effect.</summary>
    [Lua]
    public static void SetSceneBasePos(Vector3 pos)
    {
    }

    [Lua]
    public static CameraCtrl? GetCtrl() => cameraCtrl;

    /// <summary>Offered to scripts, and has no effect.</summary>
    [Lua]
    public static void SetCameraLookAt(float posX, float posY, float posZ, float toX, float toY, float toZ)
    {
    }

    [Lua]
    public static Transform? GetCameraTrans() => cameraCtrl?.Transform;

    [Lua]
    public static void DoCameraTween(Tween? t) => cameraCtrl?.SetTween(t);

    [Lua]
    public static void EndCameraTween() => cameraCtrl?.OnTweenEnd();

    /// <summary>Lets a hero stroll about at home, beginning anew.</summary>
    [Lua]
    public static void StartHomeRoleMove(SceneObject go, string cfg)
    {
        Life.DestroyNow(go.Get<HomeRoleMoveCtrl>());
        go.Add<HomeRoleMoveCtrl>();
    }

    [Lua]
    public static void AddMirroEffect(bool add)
    {
        if (cameraCtrl is not { } rig) return;
        if (!add) Life.DestroyNow(rig.Object.Get<CameraEffect2>());
        else if (rig.Object.Get<CameraEffect2>() == null) rig.Object.Add<CameraEffect2>().isMirror = true;
    }

    /// <summary>Puts the shadow of a hero on the ground on which it stands.</summary>
    [Lua]
    public static void UpdateRoleShadow(SceneObject go) => ModelManager.ProjectShadow(go, go.Transform.Position.Y);

    [Lua]
    public static void SetMainEnble(bool isEnable) => cameraCtrl?.SetCameraEnable(isEnable);

    /// <summary>Without a rig nobody waits for the clip.</summary>
    [Lua]
    public static void SetCameraAnim(string bundleName, string ctrlName, Action? onEnd) => cameraCtrl?.SetAnim(bundleName, ctrlName, onEnd);

    [Lua]
    public static void BossBattleEnter() => Messenger.Tell(SceneEventType.SCENE_CHANGE_NOTICE, "bossbattle");
}
