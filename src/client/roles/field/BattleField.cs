using System.Numerics;
using Engine;
using zub.anim;
using zub.battlescene;
using zub.game.service.effect;
using zub.model;
using zub.skill;
using zub.util;

namespace zub;

/// <summary>
/// One battle as its units know it: who takes part, how high the ground is, whether the fight stands still. The scene makes
/// a new one for each battle; whoever still holds the last one sees by <see cref="IsOver"/> that it has ended.
/// </summary>
public sealed class BattleField : IEffectScene
{
    /// <summary>The layer of the ground.</summary>
    public const int HeightMask = 1 << BattleLayers.Ground;

    private const float SkyHeight = 1000;

    /// <summary>Every unit by its id, the dead included until they are removed.</summary>
    public Dictionary<uint, Role> Roles { get; } = [];

    /// <summary>With what the battle began.</summary>
    public SceneInfo? Info { get; init; }

    /// <summary>One of the dungeon's kinds or of <see cref="eClientFightType"/>; 0 without a battle.</summary>
    public int Type => Info?.tp ?? 0;

    public SceneStatus Status { get; } = new();

    public PopTextAnimationPlayer? Texts { get; init; }

    /// <summary>The parent of the units' bars in the interface.</summary>
    public SceneObject? Bars { get; init; }

    /// <summary>The parent of everything that stands in the battle.</summary>
    public Transform? Root { get; set; }

    public Vector3 Center { get; set; }

    /// <summary>The height of the ground that was found last; no number as long as nobody has asked.</summary>
    public float GroundHeight { get; private set; } = float.NaN;

    public bool IsOver { get; private set; }

    /// <summary>Hears that a unit was interrupted in its skill.</summary>
    public Action<SkillActionData>? SkillInterrupted { get; set; }

    public void End() => IsOver = true;

    public Role? Find(uint unitId) => Roles.GetValueOrDefault(unitId);

    /// <summary>The height of the ground below a place, 0 where there is none.</summary>
    public float HeightAt(float x, float z) =>
        GroundHeight = Physics.Ray(new Vector3(x, SkyHeight, z), -Vector3.UnitY, out var hit, 2 * SkyHeight, HeightMask) ? hit.Point.Y : 0;

    public uint SideOf(int unitId) => Find((uint)unitId)?.unitInfo?.unitSide ?? 0;

    public float EffectScaleOf(int unitId) => Find((uint)unitId)?.EffectScale ?? 1;
}
