using System.Numerics;

namespace zub;

/// <summary>How one model looks around.</summary>
public sealed class IKObj
{
    /// <summary>The model's.</summary>
    public string name = "";

    public bool customRange;

    public Vector2 rangeX, rangeY;

    public float BodyWeight, HeadWeight;
}
