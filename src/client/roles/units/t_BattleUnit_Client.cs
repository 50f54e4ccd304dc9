using zub.model;

namespace zub.battlescene;

/// <summary>A unit of the battle as scripts describe it.</summary>
public sealed class t_BattleUnit_Client
{
    public uint unitID { get; set; }

    public t_Hero_Client hero { get; set; } = new();

    public t_Pos pos { get; set; }

    public uint state { get; set; }

    public ulong hp { get; set; }

    public ulong hpMax { get; set; }

    /// <summary>The most hit points that it had before they changed; 0 if they never did.</summary>
    public ulong cacheHPMax { get; set; }

    public uint mp { get; set; }

    public uint mpMax { get; set; }

    public uint anger { get; set; }

    public uint angerMax { get; set; }

    /// <summary>One of <see cref="eUnitType"/>.</summary>
    public uint eType { get; set; }

    public float modelScale { get; set; }

    public bool isBoss { get; set; }

    public bool hasSuperSkill { get; set; }

    /// <summary>A boss's row.</summary>
    public uint npcID { get; set; }

    /// <summary>1 the player's side, 2 the enemy's.</summary>
    public uint unitSide { get; set; }

    /// <summary>Its place in the formation.</summary>
    public uint gridPos { get; set; }

    /// <summary>What its shields still hold, in thousandths of its health.</summary>
    public uint shield { get; set; }

    /// <summary>Its health, 0 to 1, of the most that it ever had.</summary>
    public float HealthShare => Share(hp, cacheHPMax > 0 ? cacheHPMax : hpMax);

    /// <summary>How much of its greatest health it has lost for good, 0 to 1.</summary>
    public float LostHealthShare => cacheHPMax > 0 ? 1 - Share(hpMax, cacheHPMax) : 0;

    public float AngerShare => Share(anger, angerMax);

    private static float Share(ulong part, ulong whole) => whole > 0 ? Math.Min((float)part / whole, 1) : 0;
}
