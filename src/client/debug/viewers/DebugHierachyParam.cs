using Engine;

namespace zub;

/// <summary>How an object is marked in a list of objects.</summary>
public readonly struct DebugHierachyParam(string label, Color textColor)
{
    public string Label { get; } = label;

    public Color TextColor { get; } = textColor;
}
