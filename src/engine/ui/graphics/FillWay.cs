namespace Engine;

/// <summary>The way in which a filled image grows.</summary>
public enum FillWay
{
    Horizontal,
    Vertical,

    /// <summary>A quarter turn around a corner.</summary>
    Radial90,

    /// <summary>A half turn around the middle of an edge.</summary>
    Radial180,

    /// <summary>A whole turn around the centre.</summary>
    Radial360,
}
