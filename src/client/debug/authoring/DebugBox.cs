using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>A box in the world with which scripts check where things meet.</summary>
[LuaClass("Qelix.DebugBox")]
[Stored("Qelix.DebugBox")]
public sealed class DebugBox : Component
{
    [Lua, Stored] public Color GizmosColor { get; set; } = new(0.5f, 0.5f, 0.5f, 0.5f);

    [Lua, Stored] public Vector3 Center { get; set; }

    [Lua, Stored] public Vector3 Offset { get; set; }

    [Lua, Stored] public Vector3 Size { get; set; }

    [Lua] public Bounds Bounds => new(Center + Offset, Size);

    [Lua] public static DebugBox Create(string name) => new SceneObject(name).Add<DebugBox>();

    /// <summary>What both boxes share. Its size is negative along an axis on which they are apart.</summary>
    [Lua]
    public Bounds CrossTo(Bounds bounds)
    {
        var (own, half) = (Bounds, bounds.Size / 2);
        var min = Vector3.Max(own.Center - own.Size / 2, bounds.Center - half);
        var max = Vector3.Min(own.Center + own.Size / 2, bounds.Center + half);
        return new Bounds((min + max) / 2, max - min);
    }
}
