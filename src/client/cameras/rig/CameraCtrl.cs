using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>
/// The rig that moves the battle's camera outside of authored skill shots: around a centre, to a place, by an authored clip
/// or by the player's hand.
/// </summary>
public sealed partial class CameraCtrl : Component
{
    /// <summary>The rig switched on last; what stands above the cameras finds it here.</summary>
    public static CameraCtrl? Current { get; set; }

    /// <summary>Lets the player swing the camera.</summary>
    public bool dragable;

    /// <summary>Plays authored clips.</summary>
    public Animator? animator;

    public Camera? main { get; set; }

    /// <summary>The place that the camera looks at, in the space of the rig's base.</summary>
    public Vector3 center { get; set; }

    public float curDist { get; set; }

    public int dragType { get; set; }

    /// <summary>Called when a movement of the rig has ended.</summary>
    public Action? tweenEnd { get; set; }

    /// <summary>The picture effects of the camera, if it has them.</summary>
    public CameraEffect? cameraEffect => null;

    /// <summary>Places the camera at a distance around a centre; a field of view of 0 or less stays as it is.</summary>
    public void SetPos(Vector3 rot, Vector3 center, float dist, bool bTween, float tweenTime, int orthographic, float fov)
    {
    }

    public void DirectlySetPos(Vector3 rot, Vector3 pos, float fov, bool bTween, float tweenTime, int EaseType, float DelayTime)
    {
    }

    public void SetTween(Tween? t)
    {
    }

    public void OnTweenEnd()
    {
    }

    public void SetTweenEnd(Action? act)
    {
    }

    public void SetAnim(string bundleName, string ctrlName, Action? onEnd)
    {
    }

    public void SetCustomAnim(ICameraAnim anim)
    {
    }

    public void StopCustomAnim()
    {
    }

    public void CustomAnimBreak(int skillid)
    {
    }

    public void setCustomAnimPause(bool pause)
    {
    }

    public void SetBasePos(Vector3 pos, float tweenTime)
    {
    }

    public void Reset(float posX, float posY, float posZ, float rotateX, float rotateY, float rotateZ, float fov, int dragType)
    {
    }

    public void SetCameraMask(int mask)
    {
    }

    public void SetCameraEnable(bool enabled)
    {
    }

    public bool CanDrag() => false;

    public void StopDrag()
    {
    }

    /// <summary>While gold flies to its counter, the player cannot drag the camera.</summary>
    public void SetGoldFly(bool b)
    {
    }
}
