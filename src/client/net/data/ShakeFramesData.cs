using Engine;

/// <summary>How a camera shakes: the curve of one shake, and its strength.</summary>
public sealed class ShakeFramesData(Curve curve, float lidu)
{
    public Curve curCurve { get; } = curve;

    public float lidu { get; } = lidu;
}
