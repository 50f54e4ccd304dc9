using System.Numerics;
using Engine;

namespace zub.game.service.effect;

/// <summary>What the effects ask of the battle in which they play.</summary>
public interface IEffectScene
{
    /// <summary>The parent of everything that stands in the battle.</summary>
    Transform? Root { get; }

    Vector3 Center { get; }

    /// <summary>The side of a unit as scripts number it: 1 the player's, 2 the enemy's, 0 for an unknown unit.</summary>
    uint SideOf(int unitId);

    /// <summary>How large the effects of a unit are; 1 for an unknown unit.</summary>
    float EffectScaleOf(int unitId);
}
