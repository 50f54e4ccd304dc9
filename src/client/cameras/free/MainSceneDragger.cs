using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>Lets the player drag the view of the main place to the sides, and names the thing that is clicked.</summary>
public sealed class MainSceneDragger : Component, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    /// <summary>The depth of what the finger holds.</summary>
    public float baseY;

    public float maxX = 12;
    public float minX = -8;
    public bool isCanDrag = true;

    private Camera? camera;
    private float heldX, startX;
    private bool isDragging;

    /// <summary>Hears the thing's name.</summary>
    public Action<string>? onClick { get; set; }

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
        MoveCamera(Math.Clamp(startX + heldX - WayAt(eye, e.Position), minX, maxX));
    }

    public void OnEndDrag(PointerEvent e) => isDragging = false;

    public void OnPointerClick(PointerEvent e)
    {
        if (onClick == null || e.Dragging || Eye is not { } eye) return;
        var ray = eye.ScreenRay(new Vector3(e.Position, 0));
        if (Physics.Ray(ray.Origin, ray.Direction, out var hit)) onClick(hit.Object.Name);
    }

    /// <summary>Moves the camera to a place on its way to the sides.</summary>
    public void MoveCamera(float x)
    {
        if (Eye is { } eye) eye.Transform.LocalPosition = eye.Transform.LocalPosition with { X = x };
    }

    /// <summary>Forgets whoever hears of clicks.</summary>
    public void Destroy() => onClick = null;

    protected override void WhenDestroyed() => Destroy();

    /// <summary>How far beside the camera the finger points at that depth.</summary>
    private float WayAt(Camera eye, Vector2 place)
    {
        var ahead = eye.ScreenRay(new Vector3(place, 0)).Direction;
        return (baseY - eye.Transform.LocalPosition.Z) / ahead.Z * ahead.X;
    }
}
