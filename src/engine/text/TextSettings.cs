using System.Numerics;

namespace Engine;

/// <summary>How a text is laid out.</summary>
public record struct TextSettings
{
    public TextSettings()
    {
    }

    public Font? Font { get; set; }

    /// <summary>Height of the letters in units.</summary>
    public int Size { get; set; } = 14;

    /// <summary>The smallest size that <see cref="BestFit"/> may take.</summary>
    public int MinSize { get; set; } = 10;

    public int MaxSize { get; set; } = 40;

    /// <summary>0 to 8: upper left, upper centre, upper right, then the middle and the lower row.</summary>
    public int Alignment { get; set; }

    public TextStyle Style { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Pixels a unit.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Way from line to line, in line heights.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>Tags in the text count.</summary>
    public bool RichText { get; set; } = true;

    /// <summary>Lines break at the width of <see cref="Extents"/>.</summary>
    public bool Wraps { get; set; } = true;

    /// <summary>Lines below the height of <see cref="Extents"/> are left out.</summary>
    public bool Truncates { get; set; }

    /// <summary>Takes the largest size at which all fits.</summary>
    public bool BestFit { get; set; }

    /// <summary>Room in units; 0 = without end.</summary>
    public Vector2 Extents { get; set; }

    /// <summary>The point of the room from which places are counted: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f, 0.5f);
}
