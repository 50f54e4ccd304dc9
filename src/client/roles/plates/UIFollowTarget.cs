using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace zub.plugin.scripts;

/// <summary>
/// The plate over the head of somebody in the scene, with all that it can show. It follows them over the screen, and waits
/// far outside while they cannot be seen.
/// </summary>
[Stored("zub.plugin.scripts.UIFollowTarget")]
public sealed class UIFollowTarget : Component
{
    private const float UnitHeight = 10;
    private const float UsualHeight = 2;
    private const float AboveHead = 0.2f;

    public Image? drop, fillImg, honorImage, titleImage, fillBg, fillLine, fillHighlight, team;
    public UiText? family, crossname, RefreshTime, name, titleText;
    public SceneObject? blood, newTask, unfinishedTask, finishedTask;
    public Slider? bloodSlider;

    private ModelUse use;
    private float _targetHeight;

    public Transform? target
    {
        get => use.Held;
        set
        {
            use = new ModelUse(value);
            if (IsActive()) Follow();
        }
    }

    /// <summary>From the place over the head, in the interface's units.</summary>
    public Vector2 offset { get; set; }

    /// <summary>From the target's feet to its head. It is worked out at the first use, unless somebody tells it.</summary>
    public float targetHeight
    {
        get => _targetHeight == 0 ? _targetHeight = HeightOf(target) : _targetHeight;
        set => _targetHeight = value;
    }

    /// <summary>False takes the plate away until its next step.</summary>
    public bool topOn
    {
        get;
        set
        {
            field = value;
            if (!value) Transform.Position = UGUIUtil.Unseen;
        }
    } = true;

    public void UpdateRoleHeight() => _targetHeight = 0;

    /// <summary>Ends the following until the plate is enabled again.</summary>
    /// <param name="force">Also for a plate that is disabled already.</param>
    public void Dispose(bool force)
    {
        if (!Enabled && !force) return;
        Enabled = false;
        _targetHeight = 0;
        offset = default;
    }

    protected override void WhenEnabled() => Follow();

    protected override void EachLateFrame()
    {
        if (Follow()) return;
        LoggerHelper.Error($"{Object.Name} , main camera : {!CameraManager.FightCamera.Alive()} , ui camera : {!CameraManager.UICamera.Alive()}", false);
        Dispose(false);
    }

    private static float HeightOf(Transform? target)
    {
        if (!target.Alive()) return UsualHeight;
        if (target.Object.Get<RoleCtrl>() != null) return UnitHeight;
        return target.Object.Get<BoxCollider>() is { Size.Y: not 0 } body ? body.Size.Y : UsualHeight;
    }

    /// <summary>False when a camera is missing.</summary>
    private bool Follow()
    {
        if (use.Target is null) return true;
        if (CameraManager.FightCamera is not { } eye || CameraManager.UICamera is not { } ui || !eye.Alive() || !ui.Alive()) return false;
        var seen = target is { } model ? eye.WorldToViewport(model.Position + Vector3.UnitY * (targetHeight + AboveHead)) : default;
        if (seen is not { Z: > 0, X: >= 0 and <= 1, Y: >= 0 and <= 1 })
        {
            Transform.Position = UGUIUtil.Unseen;
            return true;
        }
        var place = ui.ViewportToWorld(seen);
        if (Transform.Parent is { } parent) place = parent.PointToLocal(place);
        Transform.LocalPosition = new Vector3(place.X + offset.X, place.Y + offset.Y, 0);
        return true;
    }
}
