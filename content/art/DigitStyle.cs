using SkiaSharp;

namespace Content.Art;

/// <summary>How one kind of floating number looks.</summary>
/// <param name="Size">Height of the letters in pixels.</param>
/// <param name="Face">Colours of the letters from top to bottom.</param>
/// <param name="Edge">The dark line around everything.</param>
internal sealed record DigitStyle(string Name, int Size, string Characters, SKColor[] Face, SKColor Edge)
{
    /// <summary>Room around a letter for its lines.</summary>
    public int Margin => (int)MathF.Ceiling(Size * 0.18f);

    /// <summary>Room beside a letter for its slanted top and foot.</summary>
    public int Lean => (int)MathF.Ceiling(Size * 0.12f);
}
