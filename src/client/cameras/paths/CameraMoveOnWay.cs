using System.Numerics;
using Engine;
using zub.config;
using zub.util;

namespace zub;

/// <summary>Leads a camera from one authored view to another.</summary>
[LuaClass("zub.CameraMoveOnWay")]
public sealed class CameraMoveOnWay
{
    private static Way? way;

    [Lua]
    public CameraMoveOnWay()
    {
    }

    /// <summary>A camera is on its way; no skill moves it meanwhile. A way whose camera has gone is over.</summary>
    [Lua]
    public static bool Working => way is { HasCamera: true };

    /// <summary>What the last view allows skills to do with the camera.</summary>
    [Lua]
    public static int ActionMask { get; private set; }

    [Lua]
    public static void SetTo(int id, Camera camera)
    {
        if (Find(id) is not { } view) return;
        Take(camera);
        camera.Transform.Position = PositionOf(view);
        camera.Transform.Euler = RotationOf(view);
        camera.FieldOfView = view.battlefov;
    }

    [Lua]
    public static void MoveTo(int toId, Camera camera)
    {
        if (Find(toId) is not { } view) return;
        var ease = view.velocity switch
        {
            1 => EaseKind.InSine,
            2 => EaseKind.OutSine,
            3 => EaseKind.InCubic,
            4 => EaseKind.OutCubic,
            _ => EaseKind.Linear,
        };
        Take(camera).Tween = new Sequence()
            .Insert(0, camera.Transform.Move(PositionOf(view), view.time).Ease(ease))
            .Insert(0, camera.Transform.Rotate(RotationOf(view), view.time).Ease(ease))
            .Insert(0, camera.FieldOfView(view.battlefov, view.time).Ease(ease))
            .Target(camera);
    }

    /// <summary>Leaves the camera where it is.</summary>
    [Lua]
    public static void Break()
    {
        way?.LoseCamera();
        way = null;
    }

    internal static Vector3 PositionOf(ViewchangeConfig view) => new(view.battleposx, view.battleposy, view.battleposz);

    internal static Vector3 RotationOf(ViewchangeConfig view) => new(view.battlerotx, view.battleroty, view.battlerotz);

    /// <summary>Ends whatever moves this camera, and the way of another one.</summary>
    private static Way Take(Camera camera)
    {
        var next = new Way();
        CameraOwner.Of(camera).Take(next);
        Break();
        return way = next;
    }

    private static ViewchangeConfig? Find(int id)
    {
        var view = ConfigAsset.Instance.GetById<ViewchangeConfig>(id);
        if (view == null) LoggerHelper.Error("There is no battle view " + id, false);
        else ActionMask = view.camerashowswitch;
        return view;
    }

    private sealed class Way : ICameraMover
    {
        public Tween? Tween { get; set; }

        public bool HasCamera => Tween is { IsOver: false };

        public void LoseCamera() => Tween?.Kill();
    }
}
