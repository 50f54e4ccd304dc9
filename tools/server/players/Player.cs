using Server.shop;

namespace Server.players;

/// <summary>A role that somebody has made in a zone, with what it owns and has ordered.</summary>
internal sealed record Player(uint Id, string Account, string Zone, string Name, uint Sex, uint Face, uint Level)
{
    public uint Diamonds { get; init; }

    public IReadOnlyList<Order> Orders { get; init; } = [];
}
