using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace uiext;

/// <summary>
/// Keeps a part of the interface over an object that another camera films: a name over a model. It looks for both cameras
/// when it is switched on.
/// </summary>
[LuaClass("uiext.UIFollow"), Stored("uiext.UIFollow")]
public sealed class UIFollow : Component
{
    private const int AllLayers = -1;

    private Camera? curCamera;
    private Camera? targetCamera;
    private ModelUse use;

    /// <summary>None once the model has gone back to its pool.</summary>
    [Lua, Stored] public Transform? target { get => use.Held; set => use = new ModelUse(value); }

    /// <summary>In the space of the part's parent.</summary>
    [Lua, Stored] public Vector3 offset { get; set; }

    /// <summary>In the world.</summary>
    [Lua, Stored] public Vector3 offset3d { get; set; }

    protected override void WhenEnabled()
    {
        if (target is not { } model) return;
        foreach (var camera in Camera.All)
        {
            // One that films everything says nothing about the part, and one with a picture of its own shows it elsewhere.
            if (camera.CullingMask == AllLayers || camera.Target != null) continue;
            if (Films(camera, Object)) curCamera = camera;
            if (Films(camera, model.Object)) targetCamera = camera;
        }
        Place();
    }

    protected override void WhenStarted() => WhenEnabled();

    protected override void EachLateFrame() => Place();

    private static bool Films(Camera camera, SceneObject part) => (camera.CullingMask & 1 << part.Layer) != 0;

    private void Place()
    {
        if (!curCamera.Alive() || !targetCamera.Alive() || target is not { } model) return;
        if (targetCamera.WorldToViewport(model.Position + offset3d).Z <= 0)
        {
            Transform.Position = UGUIUtil.Unseen;
            return;
        }
        var place = UGUIUtil.PlaceOver(Transform, model.Position + offset3d, targetCamera, curCamera);
        place = new Vector3(place.X + offset.X, place.Y + offset.Y, 0);
        if (place != Transform.LocalPosition) Transform.LocalPosition = place;
    }
}
