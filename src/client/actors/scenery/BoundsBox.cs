using System.Numerics;
using Engine;

namespace zub;

/// <summary>An upright box around its object that keeps places inside.</summary>
[LuaClass("zub.BoundsBox"), Stored("zub.BoundsBox")]
public sealed class BoundsBox : Component
{
    /// <summary>From side to side.</summary>
    [Lua, Stored]
    public Vector3 Size { get; set; }

    [Lua, Stored]
    public Vector3 Offset { get; set; }

    [Lua]
    public Bounds Bounds => new(Transform.Position + Offset, Size);

    /// <summary>The nearest place inside.</summary>
    [Lua]
    public Vector3 ClampInBox(Vector3 p) => Bounds.Nearest(p);
}
