using System.Numerics;
using Engine;
using zub.util;

namespace Common;

/// <summary>Pins a part of the interface to the place where something in a scene is seen.</summary>
[Stored("Common.UI3DPositionLocker")]
public sealed class UI3DPositionLocker : Component
{
    private Transform? _target;
    private Camera? _targetCamera;
    private Camera? _uiCamera;

    /// <summary>Whether it goes with its target, or stays where that was at first.</summary>
    public bool frameUpdate;

    public void SetLockTarget(Transform target, Camera targetCamera, Camera? uiCamera)
    {
        (_target, _targetCamera, _uiCamera) = (target, targetCamera, uiCamera);
        Pin();
    }

    protected override void WhenEnabled()
    {
        if (frameUpdate) Pin();
    }

    protected override void EachLateFrame()
    {
        if (frameUpdate) Pin();
    }

    private void Pin()
    {
        if (!_target.Alive() || !_targetCamera.Alive() || Transform.Parent is not RectTransform parent) return;
        var seen = _targetCamera.WorldToScreen(_target.Position);
        var isSeen = UiSpace.ScreenToWorld(parent, new Vector2(seen.X, seen.Y), _uiCamera, out var place) && seen.Z > 0;
        Transform.Position = isSeen ? place : UGUIUtil.Unseen;
    }
}
