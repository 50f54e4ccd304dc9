using System.Numerics;
using Engine;
using Qelix;
using zub.game.service.ModelRes;
using zub.view;

namespace zub;

/// <summary>
/// Lets scripts lead a camera over the ground: to a place, behind a target, or along with the player's finger. It keeps its
/// direction, and may be held inside a box. Without a camera of its own it leads the one that shows the scene; the
/// battle's until somebody else moves it.
/// </summary>
[LuaClass("zub.CameraController")]
public sealed class CameraController : Component, ICameraLeader
{
    private const float NearEnough = 0.1f;

    /// <summary>The share of the way to its target that the camera goes in each frame.</summary>
    private const float FollowShare = 0.1f;

    private const float UnitsPerPixel = 0.1f;

    private Vector3 targetPosition;
    private ModelUse followed;
    private Tween? move;
    private Camera? moved;

    /// <summary>Waits until the camera shows its place.</summary>
    private Action? arrived;

    private (int Mask, float View, Quaternion Rotation)? saved;

    /// <summary>Hears of each step of a drag: the way on the ground in units.</summary>
    [Lua]
    public Action<Vector3>? OnDragEvent { get; set; }

    /// <summary>Whether the camera is held inside the box.</summary>
    [Lua]
    public bool dragBoxValue { get; set; }

    [Lua]
    public float DragStrength { get; set; } = 1;

    [Lua]
    public Camera? Camera
    {
        get => field.Alive() ? field : CameraManager.MainCamera;
        set;
    }

    public Camera? Led => move is { IsOver: false } ? moved : IsActive() && followed.Held != null ? Camera : null;

    /// <summary>How far above its target the camera flies.</summary>
    [Lua]
    public float FollowHeight { get; set; }

    /// <summary>Counts only inside the box.</summary>
    [Lua]
    public Vector3 FollowOffset { get; set; }

    [Lua]
    public Vector3 Rotation
    {
        get => Camera?.Transform.Euler ?? default;
        set
        {
            if (Camera is { } camera) camera.Transform.Euler = value;
        }
    }

    [Lua]
    public int CullingMask
    {
        get => Camera?.CullingMask ?? 0;
        set
        {
            if (Camera is { } camera) camera.CullingMask = value;
        }
    }

    /// <summary>Begins to follow from the camera's present height; null ends it.</summary>
    [Lua]
    public Transform? Follow
    {
        set
        {
            followed = new ModelUse(value);
            if (Camera is { } camera) FollowHeight = camera.Transform.Position.Y;
        }
    }

    /// <summary>Whether the player's finger moves the camera.</summary>
    [Lua]
    public bool DragEnable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value)
            {
                InputComponent.OnDragBegin += BeginDrag;
                InputComponent.OnDrag += Drag;
                return;
            }
            InputComponent.OnDragBegin -= BeginDrag;
            InputComponent.OnDrag -= Drag;
        }
    }

    [Lua]
    public Bounds DragBox
    {
        get;
        set
        {
            field = value;
            dragBoxValue = true;
        }
    }

    [Lua]
    public static CameraController Create() => new SceneObject("_cameraController").Add<CameraController>();

    /// <summary>
    /// Shows a place from a height above it, and calls back when the camera is there, or on its way to another place: that
    /// one counts, whatever the call begins.
    /// </summary>
    [Lua]
    public void LookAt(Vector3 pos, float height, float time, Action? callBack)
    {
        var owner = CameraOwner.OfBattle(Camera);
        // The end of one movement may ask for the next, and so on for ever. The newer wish counts.
        if (owner is { IsCuttingOff: true }) return;
        owner?.Take(this);
        LoseCamera();
        arrived = callBack;
        if (Camera is not { } camera)
        {
            EndMove();
            return;
        }
        targetPosition = Inside(pos - Back(camera, height));
        if (time > 0 && Vector3.Distance(camera.Transform.Position, targetPosition) >= NearEnough)
        {
            (moved, move) = (camera, camera.Transform.Move(targetPosition, time).OnDone(EndMove));
            return;
        }
        camera.Transform.Position = targetPosition;
        EndMove();
    }

    /// <summary>Whoever waits for a look hears of its end now. What that call begins ends, too: this wish is newer.</summary>
    public void LoseCamera()
    {
        EndMove();
        move?.Kill();
        (followed, move, arrived) = (default, null, null);
    }

    /// <summary>Gives the camera back what it looked like when this controller began.</summary>
    [Lua]
    public void ResetVal()
    {
        if (saved is { } before && Camera is { } camera) (camera.CullingMask, camera.FieldOfView, camera.Transform.Rotation) = before;
    }

    /// <summary>How far beside a place the camera stands that shows it from this distance.</summary>
    [Lua]
    public float DistanceX(Vector3 pos, float distance)
    {
        if (dragBoxValue) return MathF.Abs(pos.X - Inside(targetPosition).X);
        return Camera is { } camera ? MathF.Abs(camera.Transform.Forward.X * distance) : 0;
    }

    protected override void WhenStarted()
    {
        if (Camera is { } camera) saved = (camera.CullingMask, camera.FieldOfView, camera.Transform.Rotation);
    }

    protected override void WhenDestroyed()
    {
        DragEnable = false;
        move?.Kill();
    }

    protected override void EachFrame()
    {
        if (followed.Held is not { } target || Camera is not { } camera) return;
        CameraOwner.OfBattle(camera)?.Keep(this);
        targetPosition = target.Position - Back(camera, FollowHeight);
        if (dragBoxValue) targetPosition = Inside(targetPosition + FollowOffset);
        camera.Transform.Position = Vector3.Lerp(camera.Transform.Position, targetPosition, FollowShare);
    }

    /// <summary>The way along the camera's view that ends this far below it. A level view has none.</summary>
    private static Vector3 Back(Camera camera, float height)
    {
        var ahead = camera.Transform.Forward;
        return ahead.Y < -0.001f ? ahead * (height / -ahead.Y) : Vector3.Zero;
    }

    private Vector3 Inside(Vector3 place) => dragBoxValue ? DragBox.Nearest(place) : place;

    private void EndMove()
    {
        move?.Kill();
        var waiting = arrived;
        (move, arrived) = (null, null);
        waiting?.Invoke();
    }

    private void BeginDrag(Vector3 at)
    {
        if (!Hand.IsOnInterface && Camera is { } camera) targetPosition = camera.Transform.Position;
    }

    private void Drag(Vector3 before, Vector3 now)
    {
        if (Hand.IsOnInterface || !Object.ActiveInTree || Camera is not { } camera) return;
        if (CameraOwner.OfBattle(camera)?.Mover is { } mover && mover != this) return;
        var way = (now - before) * (-UnitsPerPixel * DragStrength);
        var right = camera.Transform.Right;
        var ahead = Vector3.Normalize(Vector3.Cross(right, Vector3.UnitY));
        var place = camera.Transform.Position;
        targetPosition = Inside((place + right * way.X + ahead * way.Y) with { Y = place.Y });
        camera.Transform.Position = targetPosition;
        OnDragEvent?.Invoke(way);
    }
}
