using System.Numerics;
using Engine;
using zub.util;

namespace zub;

/// <summary>The name over the head of a model of the line-up. The model places it.</summary>
[LuaClass("zub.UIFollowPrepare"), Stored("zub.UIFollowPrepare")]
public sealed class UIFollowPrepare : Component
{
    private static readonly Vector3 size = new(0.5f, 0.5f, 1);

    /// <summary>To the right of the head.</summary>
    [Stored] public int x { get; set; }

    /// <summary>Above the head.</summary>
    [Stored] public int y { get; set; } = 100;

    public void UpdateTitlePos(Transform? headTransform, Camera? worldCam, Camera? uiCamera)
    {
        if (headTransform.Alive() && worldCam.Alive() && uiCamera.Alive()) UGUIUtil.OverlayPosition2(Transform, headTransform.Position, worldCam, uiCamera, x, y);
    }

    protected override void WhenStarted() => Transform.LocalScale = size;

    protected override void WhenDestroyed() => Life.Destroy(Object);
}
