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
}
