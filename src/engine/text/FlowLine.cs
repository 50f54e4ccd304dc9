namespace Engine;

/// <summary>A line of a <see cref="TextFlow"/>.</summary>
/// <param name="First">Its first character in <see cref="TextFlow.Chars"/>.</param>
/// <param name="End">The one after its last.</param>
/// <param name="Width">Without blanks that the break swallowed.</param>
/// <param name="Top">Way down from the top of the first line.</param>
internal readonly record struct FlowLine(int First, int End, float Width, float Top, float Ascent, float Height)
{
    public float Bottom => Top + Height;
}
