using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace Common;

/// <summary>Pins a part of the interface to the place where something in a scene is seen.</summary>
[Stored("Common.UI3DPositionLocker")]
public sealed class UI3DPositionLocker : Component
{
    private ModelUse _target;
    private Camera? _targetCamera;
    private Camera? _uiCamera;

    /// <summary>Whether it goes with its target, or stays where that was at first.</summary>
    public bool frameUpdate;

    public void SetLockTarget(Transform target, Camera targetCamera, Camera? uiCamera)
    {
        (_target, _targetCamera, _uiCamera) = (new ModelUse(target), targetCamera, uiCamera);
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
        if (_target.Held is not { } target || !_targetCamera.Alive() || Transform.Parent is not RectTransform parent) return;
        var seen = _targetCamera.WorldToScreen(target.Position);
        var isSeen = UiSpace.ScreenToWorld(parent, new Vector2(seen.X, seen.Y), _uiCamera, out var place) && seen.Z > 0;
        Transform.Position = isSeen ? place : UGUIUtil.Unseen;
    }
}
