using System.Numerics;
using Engine;

namespace zub.util;

/// <summary>Helpers for the interface: the root of all dialogs, places on the screen, and what the pointer is on.</summary>
[LuaClass("zub.util.UGUIUtil")]
public static partial class UGUIUtil
{
    /// <summary>Where parts of the interface wait while what they follow cannot be seen.</summary>
    public static readonly Vector3 Unseen = new(10000, 10000, 0);

    private static EventSystem? currentEventSystem;

    /// <summary>The canvas of the whole interface.</summary>
    [Lua]
    public static Canvas? uiRoot { get; set; }

    [Lua]
    public static Canvas? getUIRoot() => uiRoot.Alive() ? uiRoot : uiRoot = SceneObject.Find("UIRoot")?.Get<Canvas>();

    [Lua]
    public static void SetToLastSibling(SceneObject obj) => obj.Transform.SetLast();

    /// <summary>Puts a part of the interface over a place of the world, moved by some units.</summary>
    [Lua]
    public static void OverlayPosition2(Transform trans, Vector3 worldPos, Camera worldCam, Camera myCam, int offsetX, int offsetY)
    {
        var place = PlaceOver(trans, worldPos, worldCam, myCam);
        trans.LocalPosition = new Vector3(place.X + offsetX, place.Y + offsetY, 0);
    }

    /// <summary>Where a part of the interface lies over a place of the world, in the space of its parent.</summary>
    public static Vector3 PlaceOver(Transform trans, Vector3 worldPos, Camera worldCam, Camera myCam)
    {
        var place = myCam.ViewportToWorld(worldCam.WorldToViewport(worldPos));
        return trans.Parent?.PointToLocal(place) ?? place;
    }

    /// <summary>The same for what stands over heads: it hides while the place lies behind the camera.</summary>
    public static void FollowPlace(Transform trans, Vector3 worldPos, Camera worldCam, Camera myCam, int offsetX, int offsetY)
    {
        var isSeen = worldCam.WorldToViewport(worldPos).Z > 0;
        trans.Object.SetActive(isSeen);
        if (isSeen) OverlayPosition2(trans, worldPos, worldCam, myCam, offsetX, offsetY);
    }

    /// <summary>The screen's width in the interface's units.</summary>
    [Lua]
    public static int getScreenWidth() => (int)MathF.Ceiling(UnitsPerPixel() * Screen.Width);

    [Lua]
    public static int getScreenHeight() => (int)MathF.Ceiling(UnitsPerPixel() * Screen.Height);

    [Lua]
    public static Vector2 ScreenPointToLocalPointInRectangle(Vector3 v3)
    {
        var root = getUIRoot()!;
        UiSpace.ScreenToLocal(root.Object.Rect!, new Vector2(v3.X, v3.Y), root.Camera, out var local);
        return local;
    }

    [Lua]
    public static Vector2 ScreenPointToLocalPointInTransform(Transform transform, PointerEvent evt, Vector3 v3)
    {
        UiSpace.ScreenToLocal((RectTransform)transform, evt.Position, evt.PressCamera, out var local);
        return local;
    }

    [Lua]
    public static void ChangeLayers(SceneObject? go, int layer) => SceneUtil.ChangeLayers(go, layer);

    /// <summary>Types a text letter by letter within some seconds.</summary>
    [Lua]
    public static Tween DoText(UiText _textTarget, string? _content, float _duration, LuaFunction? _onCallBack) =>
        _textTarget.Type(_content, _duration).OnDone(() => _onCallBack?.Run());

    /// <summary>False once the animator has played nine tenths of that state.</summary>
    [Lua]
    public static bool IsAnimationPlay(Animator _thisAni, string _name) => _thisAni.State(0) is var state && !(state.Is(_name) && state.Time > 0.9f);

    [Lua]
    public static bool IsPointerOverGameObject()
    {
        if (EventSystem.Current is not { } events) return false;
        if (events.IsOverUi(Input.Touches is [var first, ..] ? first.Finger : -1)) return true;
        return PointerHits.Top() != null;
    }

    /// <summary>Switches all input of the interface on or off.</summary>
    [Lua]
    public static void EnableEventSystem(bool enabled)
    {
        if (!currentEventSystem.Alive()) currentEventSystem = EventSystem.Current;
        if (currentEventSystem != null) currentEventSystem.Enabled = enabled;
    }

    [Lua]
    public static Vector2 ClampInRect(Rect rect, Vector2 point) => rect.ClampInRect(point);

    private static float UnitsPerPixel() => SceneObject.Find(UiRootPath)?.Rect is { } root ? root.Rect.Height / Screen.Height : 0;
}
