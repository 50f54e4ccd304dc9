using Engine;
using zub.ui;
using zub.ui.ctrl;

namespace zub.util;

public static partial class GameObjectUtil
{
    private static readonly List<Renderer> renderers = [];

    /// <summary>Sets the drawing order of everything below an object.</summary>
    [Lua]
    public static void ChangeObjSorting(SceneObject go, int sort, int layer)
    {
        go.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers)
        {
            renderer.SortingOrder = sort;
            renderer.SortingLayer = layer;
        }
        renderers.Clear();
    }

    /// <summary>Sets the drawing order of everything below an object, counted from the canvas it lies on.</summary>
    [Lua]
    public static void ChangeRenderOrderLayer(SceneObject go, int relativeValue)
    {
        var order = relativeValue + OrderOn(go.Transform, go);
        go.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers) renderer.SortingOrder = order;
        renderers.Clear();
    }

    /// <summary>Gives an object a drawing order of its own in the interface.</summary>
    [Lua]
    public static void ChangeUILayerSorting(SceneObject go, int sort, int layer, bool isNeedRay)
    {
        SetOwnOrder(go, sort, isNeedRay);
        go.Get<Canvas>()!.SortingLayer = layer;
    }

    /// <summary>Gives an object a drawing order counted from the canvas above it.</summary>
    [Lua]
    public static void SetOrderLayerRelative(SceneObject go, int sort, bool isNeedRay) =>
        SetOwnOrder(go, sort + OrderOn(go.Transform.Parent, go), isNeedRay);

    /// <summary>The drawing order of an open dialog, or 0.</summary>
    [Lua]
    public static int GetUILayer(string name) => OpenDialog(name)?.orderLayer ?? 0;

    /// <summary>Puts an open dialog relative to another one; false when one of them is not open.</summary>
    [Lua]
    public static bool ChangeUIPanelLayerByOtherPanel(string selfName, string otherName, SceneObject go, int sortDelta)
    {
        if (OpenDialog(selfName) is not { } self || go.Get<Canvas>() is not { } canvas) return false;
        if (OpenDialog(otherName) is not { } other) return false;
        canvas.OverrideSorting = true;
        canvas.SortingOrder = self.orderLayer = other.orderLayer + sortDelta;
        return true;
    }

    /// <summary>The drawing order of the canvas that a place lies on.</summary>
    private static int OrderOn(Transform? place, SceneObject go) =>
        place?.Object.GetUp<Canvas>()?.SortingOrder ?? throw new ArgumentException(go.Name + " lies on no canvas");

    private static void SetOwnOrder(SceneObject go, int sort, bool isNeedRay)
    {
        var canvas = go.GetOrAddComponent<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = sort;
        if (isNeedRay) go.GetOrAddComponent<UiRaycaster>();
    }

    private static IUIController? OpenDialog(string name) =>
        Context.First?.Get<IUILayer>().getUICtrl(name);
}
