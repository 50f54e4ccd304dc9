using Engine;
using zub.util;

namespace zub;

/// <summary>On a chest or a bag that somebody has dropped: takes it away after a moment.</summary>
public sealed class BoxCtrl : Component
{
    private const float ShownSeconds = 2.5f;

    private float curUseTm;

    /// <summary>Takes it away at once.</summary>
    public void timeFun() => GameObjectUtil.DisposeGameObject(Object);

    protected override void WhenEnabled() => curUseTm = 0;

    protected override void EachFrame()
    {
        curUseTm += Clock.Step;
        if (curUseTm >= ShownSeconds) timeFun();
    }
}
