using System.Numerics;

namespace Engine;

/// <summary>A bone at rest, seen from its parent.</summary>
[Stored]
public sealed class SkeletonBone
{
    public string Name = "";

    /// <summary>Empty: it hangs on nothing.</summary>
    public string Parent = "";

    public Vector2 Place;

    /// <summary>In degrees, from right to up.</summary>
    public float Turn;

    public Vector2 Scale = Vector2.One;
}
