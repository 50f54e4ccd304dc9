using Engine;
using zub.util;

namespace zub.view;

/// <summary>Hides things that stand in front of a camera, and shows them again once they no longer do.</summary>
public sealed class AutoHideObjFrontCamera : Component
{
    /// <summary>The layer of things that may be hidden.</summary>
    private const int Hideable = 15;

    /// <summary>How far the line through the middle of the picture goes to both sides of the camera.</summary>
    private const float Reach = 1000;

    private readonly Hit[] hits = new Hit[10];

    private HashSet<SceneObject> hidden = [], before = [];

    public Camera? c;

    /// <summary>Looks once what is in the way now.</summary>
    public void Check()
    {
        if (!c.Alive()) return;
        (hidden, before) = (before, hidden);
        var (ahead, mask) = (c.Transform.Forward, 1 << Hideable | 1 << BattleLayers.Hidden);
        var count = Physics.RayAll(c.Transform.Position - ahead * Reach, ahead, hits, 2 * Reach, mask);
        for (var i = 0; i < count; i++)
        {
            var thing = hits[i].Object;
            hidden.Add(thing);
            before.Remove(thing);
            if (thing.Layer == Hideable) SceneUtil.ChangeLayers(thing, BattleLayers.Hidden);
        }
        foreach (var thing in before) SceneUtil.ChangeLayers(thing, Hideable);
        before.Clear();
    }

    /// <summary>Nobody looks any more whether they are still in the way.</summary>
    protected override void WhenDisabled()
    {
        foreach (var thing in hidden) SceneUtil.ChangeLayers(thing, Hideable);
        hidden.Clear();
    }
}
