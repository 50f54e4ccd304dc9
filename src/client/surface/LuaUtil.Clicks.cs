using System.Numerics;
using Engine;
using uiext;
using zub;
using zub.ui.component;

namespace Teskor;

/// <summary>Hears clicks, plays them, and catches them before others do.</summary>
public static partial class LuaUtil
{
    private const string CatcherName = "IntreceptClick";

    /// <summary>Calls a function with the object whenever it is clicked.</summary>
    [Lua]
    public static void AddClick(SceneObject go, Action<SceneObject> luafuc) => EventTriggerListener.Get(go).onClick += luafuc;

    [Lua] public static void AddButtonClick(Button bt, Action action) => bt.Clicked.Add(action);

    /// <summary>Plays a click on an object for all its listeners.</summary>
    [Lua]
    public static void ImitateClick(SceneObject? go)
    {
        if (!go.Alive()) return;
        if (go.Get<PointerUpDownListener>() is { Enabled: true } press)
        {
            var e = ClickOn(go);
            press.OnPointerDown(e);
            press.OnPointerUp(e);
        }
        if (go.Get<ClickListener>() is { Enabled: true } click) click.CallLuaClick(ClickOn(go));
        if (go.Get<SelectListener>() is { Enabled: true } select) select.OnPointerUp(ClickOn(go));
        Events.Send<ISubmit>(go, ClickOn(go));
    }

    /// <summary>A drag that began on another object goes on with this one.</summary>
    [Lua]
    public static void PassBeginDrag(PointerEvent data, SceneObject go)
    {
        data.PassDrag(go);
        Events.Send<IBeginDrag>(go, data);
    }

    /// <summary>An invisible child as large as the object, which gets its clicks first; made on first use.</summary>
    [Lua]
    public static SceneObject? AddUIClickInterceptClick(EngineObject? target)
    {
        if (ObjectOf(target) is not { } go) return null;
        if (go.Transform.Find(CatcherName) is { } known) return known.Object;

        if (go.Rect == null) throw new ArgumentException(go.Name + " is no part of the interface");
        var catcher = new SceneObject(CatcherName, go.Transform, rect: true);
        // The object may get its size later, and may lay out its children.
        (catcher.Rect!.anchorMin, catcher.Rect.anchorMax, catcher.Rect.sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        catcher.Add<SizeElement>().IgnoresLayout = true;
        catcher.Add<UINoDrawRaycast>();
        catcher.Add<ClickListener>();
        return catcher;
    }

    /// <summary>The area of an object that takes clicks: "width,height", moved by "x,y".</summary>
    [Lua]
    public static void SetClickArea(SceneObject go, string pos, string offset)
    {
        var (size, shift) = (PointOf(pos, ','), PointOf(offset, ','));
        var area = go.GetOrAddComponent<BoxShape2D>();
        (area.Size, area.Offset) = (size, shift);
    }

    /// <summary>The same with corners "x|y,x|y,…"; a list with half a corner changes nothing.</summary>
    [Lua]
    public static void SetPolygonArea(SceneObject go, string pos)
    {
        var area = go.GetOrAddComponent<PolygonShape2D>();
        var corners = pos.Split(',');
        if (Array.TrueForAll(corners, static corner => corner.Contains('|'))) area.Points = [.. corners.Select(static corner => PointOf(corner, '|'))];
    }

    /// <summary>Lets the player pick models of the current scene.</summary>
    [Lua]
    public static void SetTouchPosActive(bool active)
    {
        var camera = Required(MainCamera, "scene").Object;
        if (active) camera.GetOrAddComponent<TouchPos>().Enabled = true;
        else if (camera.Get<TouchPos>() is { } picker) picker.Enabled = false;
    }

    [Lua]
    public static void SetTouchPosPause(bool active)
    {
        if (Required(MainCamera, "scene").Object.Get<TouchPos>() is { } picker) picker.pause = active;
    }

    private static PointerEvent ClickOn(SceneObject go) => new(EventSystem.Current) { Selected = go };

    private static Vector2 PointOf(string text, char separator) => text.Split(separator) is [var x, var y, ..]
        ? new Vector2(NumberOf(x), NumberOf(y))
        : throw new ArgumentException($"\"{text}\" is no pair of numbers");
}
