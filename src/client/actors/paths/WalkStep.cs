using zub.game.model;

namespace zub.game;

/// <summary>One step of a found path.</summary>
public record struct WalkStep(IntPoint pt, int dir, bool transparent)
{
    public override readonly string ToString() => $"x:{pt.x},y:{pt.y},dir:{dir},transparent:{transparent}";
}
