namespace Engine;

/// <summary>Where a control of the <see cref="Gui"/> goes: a place of its own, or limits within its row or column. 0 = no limit.</summary>
public readonly record struct GuiBox
{
    /// <summary>From the top left of the window or area around it; the control then takes no room in its group.</summary>
    public Rect? Place { get; init; }

    public float Width { get; init; }

    public float Height { get; init; }

    public float MinWidth { get; init; }

    public float MaxWidth { get; init; }

    public float MinHeight { get; init; }

    public float MaxHeight { get; init; }

    /// <summary>Takes no more room than the content needs.</summary>
    public bool Tight { get; init; }

    public static implicit operator GuiBox(Rect place) => new() { Place = place };

    /// <summary>The least width in a row.</summary>
    internal float LeastWidth(float natural) => Width > 0 ? Width : Clamp(natural, MinWidth, MaxWidth);

    /// <summary>The width that it may grow to.</summary>
    internal float MostWidth(float natural, bool grows) =>
        Width > 0 ? Width : !grows || Tight ? LeastWidth(natural) : MaxWidth > 0 ? MaxWidth : float.PositiveInfinity;

    internal float HeightFor(float natural) => Height > 0 ? Height : Clamp(natural, MinHeight, MaxHeight);

    private static float Clamp(float value, float least, float most) => Math.Max(least, most > 0 ? Math.Min(value, most) : value);
}
