using Engine;

namespace zub.game.model;

/// <summary>A cell of a map grid: column and row.</summary>
[LuaClass("zub.game.model.IntPoint")]
[method: Lua]
public record struct IntPoint([property: Lua] int x, [property: Lua] int y)
{
    [Lua]
    public readonly float distance(IntPoint to) => (float)Math.Sqrt(Squared(to));

    /// <summary>The square of the distance.</summary>
    [Lua]
    public readonly float distance2(IntPoint to) => Squared(to);

    /// <summary>The way along the longer axis.</summary>
    [Lua]
    public readonly float skillDistance(IntPoint to) => Math.Max(Math.Abs(x - to.x), Math.Abs(y - to.y));

    [Lua]
    public readonly IntPoint clone() => this;

    [Lua]
    public override readonly string ToString() => $"{x},{y}";

    private readonly int Squared(IntPoint to)
    {
        var (dx, dy) = (x - to.x, y - to.y);
        return dx * dx + dy * dy;
    }
}
