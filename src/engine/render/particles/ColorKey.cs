namespace Engine;

/// <summary>The colour at one time of a change of colours.</summary>
public struct ColorKey
{
    public float Time;
    public Color Color;
}
