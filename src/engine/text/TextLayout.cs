using System.Numerics;

namespace Engine;

/// <summary>Breaks a text into lines and places its characters. All results are scaled pixels from the pivot, y up.</summary>
public sealed class TextLayout
{
    /// <summary>Four a quad: top left, top right, bottom right, bottom left.</summary>
    public ReadOnlySpan<UiVertex> Vertices => throw new NotImplementedException();

    /// <summary>One for each UTF-16 unit of the text.</summary>
    public IReadOnlyList<CharInfo> Chars => throw new NotImplementedException();

    public IReadOnlyList<LineInfo> Lines => throw new NotImplementedException();

    /// <summary>Characters laid out before the text was cut off, without tags.</summary>
    public int VisibleCount => throw new NotImplementedException();

    /// <summary>Width of the widest line and height of all.</summary>
    public Vector2 Extents => throw new NotImplementedException();

    public void Generate(string t, TextSettings s) => throw new NotImplementedException();

    public float PreferredWidth(string t, TextSettings s) => throw new NotImplementedException();

    public float PreferredHeight(string t, TextSettings s) => throw new NotImplementedException();
}
