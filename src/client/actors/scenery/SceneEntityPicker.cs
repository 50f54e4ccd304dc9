using System.Numerics;
using Engine;
using Qelix;
using zub.game.evt;
using zub.util;

namespace zub;

/// <summary>Tells which thing of the scene the player taps.</summary>
[LuaClass("zub.SceneEntityPicker")]
public sealed class SceneEntityPicker : Component
{
    private const float Reach = 15000;

    private static Camera? _camera;

    private SceneObject? mInputDownHit;

    public event Action<SceneObject>? OnPick;

    /// <summary>Through which all pickers look: the one that was set, or the scene's.</summary>
    public static Camera? camera => _camera.Alive() ? _camera : CameraManager.MainCamera;

    /// <summary>Kept for the scripts.</summary>
    [Lua]
    public bool IsCanPassUI { get; set; }

    /// <summary>Gets the thing and the place where it was hit.</summary>
    [Lua]
    public Action<SceneObject, Vector3>? LuaOnPick { get; set; }

    /// <summary>The only layer on which things can be picked; 0 = all, at any distance.</summary>
    [Lua]
    public int HitLayerMask { get; set; }

    [Lua]
    public static SceneEntityPicker Create() => new SceneObject("_sceneEntityPicker").Add<SceneEntityPicker>();

    [Lua]
    public void SetCamera(Camera? c) => _camera = c;

    public void OnInputUp(Vector3 position, bool inputDownOverUI)
    {
        if (inputDownOverUI || !Hits(out var hit)) return;
        Listeners.Tell(OnPick, hit.Object);
        Listeners.Tell(LuaOnPick, hit.Object, hit.Point);
        Messenger.Tell(UIEventType.GUIDE_BUTTON_CLICK, hit.Object);
    }

    public void OnInputDown(Vector3 position)
    {
        if (!UGUIUtil.IsPointerOverGameObject() && Hits(out var hit)) mInputDownHit = hit.Object;
    }

    protected override void WhenEnabled() => InputComponent.OnClick += OnInputUp;

    protected override void WhenDisabled() => InputComponent.OnClick -= OnInputUp;

    private bool Hits(out Hit hit)
    {
        hit = default;
        if (camera is not { } eye || !eye.Alive()) return false;
        var ray = eye.ScreenRay(Input.Pointer);
        return HitLayerMask > 0
            ? Physics.Ray(ray.Origin, ray.Direction, out hit, Reach, 1 << HitLayerMask)
            : Physics.Ray(ray.Origin, ray.Direction, out hit);
    }
}
