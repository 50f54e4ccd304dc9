namespace Engine;

/// <summary>How a shader reads a texture: what lies outside it, and whether pixels blend.</summary>
[Flags]
internal enum Sampling
{
    /// <summary>The edge goes on outside, and the nearest pixel counts.</summary>
    Plain = 0,
    Repeats = 1,
    Smooth = 2,

    /// <summary>Reads smaller copies when the picture is drawn small.</summary>
    Shrinks = 4,
}
