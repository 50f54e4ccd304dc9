using System.Collections;
using System.Numerics;
using Engine;
using zub.game.service.ModelRes;

/// <summary>
/// Shows one model large. A stroke to the side turns it, one up or down swings the camera around its waist, two fingers or
/// the wheel bring the camera closer, at last to the face. Scripts lead the camera to other views.
/// </summary>
[LuaClass("ThirdCamera")]
public sealed partial class ThirdCamera : Component
{
    private const string EndPointName = "endPointTrans";

    /// <summary>Seconds in which a movement to another view covers most of its way.</summary>
    private const float Smoothness = 0.12f, WidthSmoothness = 0.2f;

    private Transform? endPointTrans;
    private ModelUse model;

    /// <summary>Which share of the window's width the picture filled at first, and which it is on its way to.</summary>
    private float? initCameraRectW, wantedWidth;

    private Vector3 startPos, lookAtPoint, waist, head;

    /// <summary>A movement to another view runs, and the hand has no effect.</summary>
    private bool inAnimation;

    private Routine? widening;

    public float initialHeight = 1;
    public float bodyHeight = 1.6f;

    /// <summary>What the hand can't do. Without swings up and down, <see cref="mainCamera"/> goes its own way.</summary>
    public bool stopZoom, stopRotate, stopRotateUpDown;

    /// <summary>The model, until it goes back to its pool.</summary>
    [Lua]
    [Stored]
    public Transform? target { get => model.Held; set => model = new ModelUse(value); }

    /// <summary>A camera that copies the pose of this one.</summary>
    [Lua]
    [Stored]
    public Camera? mainCamera { get; set; }

    /// <summary>Where a stroke must begin; null is everywhere, also on the interface.</summary>
    [Lua]
    public RectTransform? MouseCathRect { private get; set; }

    private Transform EndPoint
    {
        get
        {
            if (endPointTrans.Alive()) return endPointTrans;
            endPointTrans = Transform.Parent?.Find(EndPointName);
            return endPointTrans ??= new SceneObject(EndPointName, Transform.Parent).Transform;
        }
    }

    /// <summary>Places the camera at once. Places and angles are those below its parent.</summary>
    [Lua]
    public void InitCamera(float initialHeight, float bodyHeight, Vector3 endPos, Vector3 endEuler, bool StopZoom, bool StopRotate, bool StopRotateUpDown = false)
    {
        SetPoints(initialHeight, bodyHeight);
        EndPoint.LocalPosition = endPos;
        Transform.Position = EndPoint.Position;
        Transform.Euler = endEuler;
        (stopZoom, stopRotate, stopRotateUpDown) = (StopZoom, StopRotate, StopRotateUpDown);
    }

    /// <summary>Moves on to another model.</summary>
    [Lua]
    public void TargetModelChanged(float initialHeight, float bodyHeight, Vector3 endPos, Vector3 endEuler, bool StopZoom, bool StopRotate, bool StopRotateUpDown)
    {
        SetPoints(initialHeight, bodyHeight);
        stopRotateUpDown = StopRotateUpDown;
        MoveCamera(endPos, endEuler, StopZoom, StopRotate);
    }

    /// <summary>Moves to another view, unless the camera is on its way already.</summary>
    [Lua]
    public void MoveCamera(Vector3 endPos, Vector3 endRotation, bool StopZoom, bool StopRotate) =>
        MoveCamera(endPos, MathX.FromEuler(endRotation), StopZoom, StopRotate);

    [Lua]
    public void MoveCamera(Vector3 endPos, Quaternion endRotation, bool StopZoom, bool StopRotate)
    {
        ResetParam();
        if (inAnimation) return;
        (stopZoom, stopRotate) = (StopZoom, StopRotate);
        (EndPoint.LocalPosition, EndPoint.LocalRotation) = (endPos, endRotation);
        if (Object.ActiveInTree) Run(MoveToEnd());
        else Arrive();
    }

    [Lua]
    public void CameraReturnStartPosAndRotate()
    {
        Stop(widening);
        wantedWidth = initCameraRectW;
        EndWidening();
        MoveCamera(startPos, Quaternion.Identity, false, false);
    }

    /// <summary>Changes which share of the window's width the picture fills. The newest wish counts.</summary>
    [Lua]
    public void ChangeCameraViewPortRectW(float width)
    {
        Stop(widening);
        wantedWidth = null;
        if (Object.Get<Camera>() is not { } lens || lens.Viewport.Width == width) return;
        initCameraRectW ??= lens.Viewport.Width;
        wantedWidth = width;
        if (Object.ActiveInTree) widening = Run(Widen(lens, width));
        else EndWidening();
    }

    protected override void WhenStarted()
    {
        EndPoint.Position = Vector3.Zero;
        if (target.Alive()) SetPoints(AxisOf(Transform).Y, bodyHeight);
        Transform.LookAt(lookAtPoint, Vector3.UnitY);
        initCameraRectW ??= Object.Get<Camera>()?.Viewport.Width;
    }

    /// <summary>Nobody sees a hidden camera on its way: shown again, it is there and listens to the hand.</summary>
    protected override void WhenDisabled()
    {
        EndWidening();
        if (inAnimation && endPointTrans.Alive()) Arrive();
        inAnimation = false;
    }

    protected override void EachFrame()
    {
        FollowHand();
        if (inAnimation || !target.Alive()) return;
        if (!stopRotate) Swing();
        if (!stopZoom) Zoom(pinch);
    }

    protected override void EachLateFrame()
    {
        if (!isInSpacialArea && !inAnimation && !stopZoom && !stopRotate) Transform.LookAt(lookAtPoint, Vector3.UnitY);
        if (stopRotateUpDown || !mainCamera.Alive()) return;
        (mainCamera.Transform.Position, mainCamera.Transform.Rotation) = (Transform.Position, Transform.Rotation);
    }

    private void SetPoints(float initialHeight, float bodyHeight)
    {
        (this.initialHeight, this.bodyHeight) = (initialHeight, bodyHeight);
        if (!target.Alive()) return;
        lookAtPoint = waist = target.Position + Vector3.UnitY * initialHeight;
        head = target.Position + Vector3.UnitY * bodyHeight;
        startPos = new Vector3(target.LocalPosition.X, target.LocalPosition.Y + initialHeight, Transform.Position.Z - target.Position.Z);
    }

    /// <summary>The point above the model at the height to which this view leads.</summary>
    private Vector3 AxisOf(Transform view)
    {
        if (!target.Alive()) return view.Position + view.Forward;
        var ahead = view.Forward;
        var rise = MathF.Abs(ahead.Z) > 0.001f ? (target.Position.Z - view.Position.Z) / ahead.Z * ahead.Y : 0;
        return target.Position with { Y = view.Position.Y + rise };
    }

    /// <summary>Swings around the model instead of cutting through it, and leans no further than its two views.</summary>
    private IEnumerator MoveToEnd()
    {
        inAnimation = true;
        var (axis, endAxis) = (AxisOf(Transform), AxisOf(EndPoint));
        var (turn, endTurn) = (Transform.Euler, EndPoint.Euler);
        var way = new Vector3(Shortest(endTurn.X - turn.X), Shortest(endTurn.Y - turn.Y), Shortest(endTurn.Z - turn.Z));
        var offset = Vector3.Transform(Transform.Position - axis, Quaternion.Inverse(Transform.Rotation));
        var endOffset = Vector3.Transform(EndPoint.Position - endAxis, Quaternion.Inverse(EndPoint.Rotation));
        var (share, speed) = (0f, 0f);
        while (share < 0.999f)
        {
            share = MathX.SmoothDamp(share, 1, ref speed, Smoothness, Clock.Step);
            Place(share);
            yield return null;
        }
        Arrive();

        void Place(float at)
        {
            Transform.Euler = turn + way * at;
            Transform.Position = MathX.Lerp(axis, endAxis, at) + Vector3.Transform(MathX.Lerp(offset, endOffset, at), Transform.Rotation);
        }

        static float Shortest(float degrees) => MathF.IEEERemainder(degrees, 360);
    }

    private void Arrive()
    {
        (Transform.Position, Transform.Rotation) = (EndPoint.Position, EndPoint.Rotation);
        lookAtPoint = waist = AxisOf(Transform);
        inAnimation = false;
    }

    private void EndWidening()
    {
        if (wantedWidth is { } width && Object.Get<Camera>() is { } lens) lens.Viewport = new Rect(0, 0, width, 1);
        wantedWidth = null;
    }

    private IEnumerator Widen(Camera lens, float width)
    {
        var speed = 0f;
        do
        {
            lens.Viewport = new Rect(0, 0, MathX.SmoothDamp(lens.Viewport.Width, width, ref speed, WidthSmoothness, Clock.Step), 1);
            yield return null;
        }
        while (MathF.Abs(speed) > 0.01f);
        EndWidening();
    }
}
