using System.Numerics;
using Engine;
using zub.game.evt;
using zub.game.service.ModelRes;

namespace zub;

/// <summary>A hero's model on a slot of the line-up. While the camera is close to one hero, the others hide.</summary>
[LuaClass("zub.FakeRoleCtrl")]
public sealed class FakeRoleCtrl : Component
{
    public const int Hero = 1, Boss = 2;

    private const int Nobody = -1;

    private Transform? headTransform;
    private Camera? uiCamera;
    private bool isShow = true;

    [Lua]
    public Transform trans { get => field ??= Transform; set; }

    /// <summary>Everything below the model by its name.</summary>
    [Lua]
    public Dictionary<string, Transform> bones { get; set; } = [];

    /// <summary>Where the camera looked when the model came.</summary>
    [Lua]
    public Vector3 cameraForward { get; set; }

    /// <summary>Half the height that the camera shows without a focus.</summary>
    [Lua]
    public float cameraSize { get; set; }

    /// <summary>The same close to this model.</summary>
    [Lua]
    public float nearSize { get; set; } = 2;

    /// <summary>The slot at the last reset.</summary>
    [Lua]
    public int initIndex { get; set; }

    [Lua]
    public int posIndex { get; set; }

    /// <summary>Kept for the scripts.</summary>
    [Lua]
    public int BattleType { get; set; }

    /// <summary>Kept for the scripts.</summary>
    [Lua]
    public bool IsGuideBtn { get; set; }

    /// <summary><see cref="Hero"/>: the camera can go close to it; <see cref="Boss"/>: its details are shown instead.</summary>
    [Lua]
    public int RoleType { get; set; }

    /// <summary>The place at the last reset.</summary>
    [Lua]
    public Vector3 PositionInit { get; set; }

    /// <summary>The place of its slot, at which the camera looks.</summary>
    [Lua]
    public Vector3 Position { get; set; }

    /// <summary>0 = no hero.</summary>
    [Lua]
    public int RoleId { get; set; }

    /// <summary>The camera cannot go close to it.</summary>
    [Lua]
    public bool IsLock { get; set; }

    /// <summary>The name over its head, if it has one.</summary>
    [Lua, Stored]
    public UIFollowPrepare? mFollowPrepare { get; set; }

    [Lua]
    public void ReSet() => (PositionInit, initIndex) = (Position, posIndex);

    /// <summary>Offered to scripts, but does nothing.</summary>
    [Lua]
    public void SetPostion()
    {
    }

    /// <summary>The model becomes an ordinary one again.</summary>
    [Lua]
    public void Dispose() => Life.Destroy(this);

    [Lua]
    public void FindBone(Dictionary<string, Transform> map, Transform? root) => ModelManager.ListBones(map, root);

    /// <summary>Lets the scene's camera come close to this hero.</summary>
    [Lua]
    public void FocusOnTheTarget()
    {
        if (Camera.Main?.Object.Get<TouchPos>() is { } touch) touch.FocusOnTheTarget(this);
        OnShowPrepareTitle(Nobody, true, false);
    }

    /// <summary>The camera begins to go close to a hero (not shown, begin), or is back (shown, no begin).</summary>
    [Lua]
    public void OnShowPrepareTitle(int id, bool isshow, bool moveBegin)
    {
        if (isshow == moveBegin) return;
        isShow = isshow;
        if (id != RoleId) Object.SetActive(isshow);
        ShowTitle(isshow);
    }

    protected override void WhenEnabled()
    {
        if (isShow) ShowTitle(true);
    }

    protected override void WhenStarted()
    {
        if (RoleId == 0) return;
        Messenger.AddListener<int, bool, bool>(SceneEventType.SHOW_PREPARE_TITLE, OnShowPrepareTitle);
        if (CameraManager.MainCamera is var camera && camera.Alive()) (cameraForward, cameraSize) = (camera.Transform.Forward, camera.Object.Get<TouchPos>()?.UsualSize(camera) ?? camera.OrthoSize);
        FindBone(bones, trans);
        headTransform = bones.GetValueOrDefault(Bones.Chest);
        uiCamera = CameraManager.UICamera;
        // Scripts give the name hidden, as nothing has placed it yet.
        ShowTitle(isShow);
    }

    protected override void EachLateFrame()
    {
        if (isShow && mFollowPrepare.Alive()) mFollowPrepare.UpdateTitlePos(headTransform, CameraManager.MainCamera, uiCamera);
    }

    protected override void WhenDisabled() => ShowTitle(false);

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener<int, bool, bool>(SceneEventType.SHOW_PREPARE_TITLE, OnShowPrepareTitle);
        if (mFollowPrepare.Alive()) Life.Destroy(mFollowPrepare.Object);
    }

    private void ShowTitle(bool isShown)
    {
        if (mFollowPrepare.Alive()) mFollowPrepare.Object.SetActive(isShown);
    }

    /// <summary>The pool takes the model back.</summary>
    private void OnDespawn() => Dispose();
}
