using System.Numerics;
using Engine;
using zub;
using zub.game.evt;
using zub.game.service.ModelRes;
using zub.util;

/// <summary>
/// Picks the models of the line-up that the player touches, and brings the scene's camera close to one of them. It lies on
/// that camera.
/// </summary>
[LuaClass("TouchPos"), Stored("TouchPos")]
public sealed class TouchPos : Component
{
    private const float Reach = 15000;
    private const float ZoomSeconds = 1;

    /// <summary>Kept for the scripts.</summary>
    public bool pause;

    private Camera? mainCamera;
    private SceneObject? dragoxCollider;
    private ModelUse dragItem;

    /// <summary>The hero close to whom the camera is or goes; null without one.</summary>
    private FakeRoleCtrl? focusTarget;

    /// <summary>How the camera looked before it went to a hero.</summary>
    private View home;

    private View from, to;
    private float moveTime;
    private bool moveMark;
    private bool isLeaving;

    /// <summary>Whether models can be picked.</summary>
    public bool PreFightCtrol { get; set; } = true;

    [Lua]
    public void FocusOnTheTarget(FakeRoleCtrl tar)
    {
        if (tar.IsLock) return;
        if (tar.RoleType == FakeRoleCtrl.Boss) Messenger.Tell(SceneEventType.SHOW_BOSS_DETAIL, tar.RoleId, false, true);
        if (tar.RoleType != FakeRoleCtrl.Hero || !mainCamera.Alive()) return;

        var now = Now();
        // A model that has just come does not know the usual size yet.
        if (focusTarget == null) home = new View(now.Rotation, tar.cameraSize > 0 ? tar.cameraSize : now.Size);
        (focusTarget, isLeaving) = (tar, false);
        Zoom(now, new View(GetRotation(tar.Position), tar.nearSize));
        Messenger.Tell(SceneEventType.SHOW_PREPARE_TITLE, tar.RoleId, false, true);
    }

    /// <summary>Brings the camera back to where it was.</summary>
    [Lua]
    public void QuitFocus()
    {
        if (focusTarget == null || isLeaving) return;
        isLeaving = PreFightCtrol = true;
        Zoom(Now(), home);
        Messenger.Tell(SceneEventType.SHOW_PREPARE_TITLE, focusTarget.RoleId, true, true);
    }

    /// <summary>Picks the model under the pointer; without one, the last pick stays.</summary>
    public void recordPlayerClickEvent()
    {
        if (!mainCamera.Alive()) return;
        var ray = mainCamera.ScreenRay(Input.Pointer);
        if (Physics.Ray(ray.Origin, ray.Direction, out var model, Reach, 1 << BattleLayers.Units)
            && Physics.Ray(ray.Origin, ray.Direction, out _, Reach, 1 << BattleLayers.Ground)) dragItem = new ModelUse(model.Object.Transform);
    }

    /// <summary>Looks from the camera at a place.</summary>
    public Quaternion GetRotation(Vector3 pos) => MathX.Look(pos - mainCamera!.Transform.Position, Vector3.UnitY);

    public void Destroy() => mainCamera = null;

    /// <summary>Half the height that the camera shows while it is close to nobody.</summary>
    internal float UsualSize(Camera camera) => focusTarget == null ? camera.OrthoSize : home.Size;

    protected override void WhenStarted()
    {
        mainCamera = CameraManager.MainCamera;
        dragoxCollider = new SceneObject(nameof(dragoxCollider), Transform.Parent) { Layer = BattleLayers.Ground };
        dragoxCollider.Transform.Position = default;
        dragoxCollider.Add<BoxCollider>().Size = new Vector3(300, 0.01f, 300);
    }

    protected override void EachFrame()
    {
        // A hero who goes while the camera is close to him must not leave it there.
        if (focusTarget != null && !focusTarget.Alive()) QuitFocus();
        if (Input.Down(0))
        {
            if (UGUIUtil.IsPointerOverGameObject()) return;
            if (PreFightCtrol) recordPlayerClickEvent();
        }
        if (Input.Up(0)) Release();
    }

    protected override void EachLateFrame()
    {
        if (!moveMark || !mainCamera.Alive()) return;
        moveTime += Clock.Step;
        var rate = Math.Min(moveTime / ZoomSeconds, 1);
        mainCamera.Transform.Rotation = MathX.Slerp(from.Rotation, to.Rotation, rate);
        mainCamera.OrthoSize = from.Size + (to.Size - from.Size) * rate;
        if (rate == 1) EndZoom();
    }

    /// <summary>Nobody would bring the camera back afterwards.</summary>
    protected override void WhenDisabled()
    {
        dragItem = default;
        if (focusTarget == null || !mainCamera.Alive()) return;
        (mainCamera.Transform.Rotation, mainCamera.OrthoSize, isLeaving) = (home.Rotation, home.Size, true);
        EndZoom();
    }

    protected override void WhenDestroyed() => Life.Destroy(dragoxCollider);

    private void Release()
    {
        PreFightCtrol = true;
        if (focusTarget != null) return;
        var picked = dragItem.Held?.Object.Get<FakeRoleCtrl>();
        dragItem = default;
        if (picked != null && Input.Tapped) Messenger.Tell(SceneEventType.SHOW_FIGHT_HERO, picked.RoleId, picked.RoleType);
    }

    private void EndZoom()
    {
        (moveMark, var id, var hasLeft) = (false, focusTarget!.RoleId, isLeaving);
        if (hasLeft) (focusTarget, isLeaving) = (null, false);
        Messenger.Tell(SceneEventType.SHOW_PREPARE_TITLE, id, hasLeft, false);
    }

    private View Now() => new(mainCamera!.Transform.Rotation, mainCamera.OrthoSize);

    private void Zoom(View start, View end) => (from, to, moveTime, moveMark) = (start, end, 0, true);

    private readonly record struct View(Quaternion Rotation, float Size);
}
