using Engine;

namespace zub.Story;

/// <summary>How the words of a talk bubble look.</summary>
[Stored]
public sealed class FontStyle
{
    public int Size = 24;
    public Color FontColor = new(1, 1, 1, 1);
    public Color OutLineColor = new(1, 1, 1, 1);

    /// <summary>0 = upper left, then to the right and row by row down to 8.</summary>
    public int Alignment;
}
