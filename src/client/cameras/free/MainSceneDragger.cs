using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>Lets the player drag the view of the main place to the sides.</summary>
public sealed class MainSceneDragger : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>The depth of what the finger holds.</summary>
    public float baseY;

    public float maxX = 12;
    public float minX = -8;
    public bool isCanDrag = true;

    private Camera? camera;
    private float heldX, startX;
    private bool isDragging;

    private Camera? Eye => camera.Alive() ? camera : camera = SceneObject.Find("/scene_main")?.Transform.Find("Camera")?.Object.Get<Camera>();

    public void OnBeginDrag(PointerEvent e)
    {
        if (!isCanDrag || Eye is not { } eye) return;
        startX = eye.Transform.LocalPosition.X;
        heldX = WayAt(eye, e.Position);
        isDragging = true;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isCanDrag || !isDragging || Eye is not { } eye) return;
        var x = startX + heldX - WayAt(eye, e.Position);
        eye.Transform.LocalPosition = eye.Transform.LocalPosition with { X = Math.Clamp(x, minX, maxX) };
    }

    public void OnEndDrag(PointerEvent e) => isDragging = false;

    /// <summary>How far beside the camera the finger points at that depth.</summary>
    private float WayAt(Camera eye, Vector2 place)
    {
        var ahead = eye.ScreenRay(new Vector3(place, 0)).Direction;
        return (baseY - eye.Transform.LocalPosition.Z) / ahead.Z * ahead.X;
    }
}
