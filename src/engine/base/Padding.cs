namespace Engine;

/// <summary>Inner margins of a group, in units.</summary>
public record struct Padding(int Left, int Right, int Top, int Bottom)
{
    /// <summary>Both margins of an axis: 0 across, 1 down.</summary>
    public readonly int Sum(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    /// <summary>The margin at which an axis begins: left or top.</summary>
    public readonly int Start(int axis) => axis == 0 ? Left : Top;
}
