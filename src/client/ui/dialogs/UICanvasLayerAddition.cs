using Engine;

namespace zub.ui;

/// <summary>Remembers how far above its dialog a nested canvas was placed.</summary>
public sealed class UICanvasLayerAddition : Component
{
    public int AdditionLayer;

    /// <summary>The place of a nested canvas over its owner, 0 to 9, from the order that its template gave it.</summary>
    public static int PlaceOf(Canvas canvas)
    {
        var place = canvas.Object.Get<UICanvasLayerAddition>();
        if (place == null)
        {
            place = canvas.Object.Add<UICanvasLayerAddition>();
            place.AdditionLayer = canvas.SortingOrder;
        }
        return place.AdditionLayer % 10;
    }

    /// <summary>Puts a nested canvas into its place above an order. One that has a fixed order keeps it.</summary>
    public static void Put(Canvas canvas, int order)
    {
        if (canvas.OverrideSorting && canvas.Object.Get<UIDepth>() == null) canvas.SortingOrder = order + PlaceOf(canvas);
    }

    /// <summary>
    /// Canvases inside an object keep their place over the canvas that it comes to. That one's own last digit is its place
    /// over its dialog and does not count; a dialog has none.
    /// </summary>
    public static void OrderInside(SceneObject placed, SceneObject parent)
    {
        if (parent.GetUp<Canvas>() is not { } owner) return;
        var order = owner.Object.Get<UICanvasLayerAddition>() == null ? owner.SortingOrder : owner.SortingOrder / 10 * 10;
        foreach (var canvas in placed.GetAllDown<Canvas>(inactive: true)) Put(canvas, order);
    }
}
