using Server.post;
using Server.shop;

namespace Server.players;

/// <summary>A role that somebody has made in a zone, with what it owns and has ordered.</summary>
internal sealed record Player(uint Id, string Account, string Zone, string Name, uint Sex, uint Face, uint Level)
{
    /// <summary>The lamp oil that keepers grow by.</summary>
    public double Oil { get; init; } = 200;

    /// <summary>When the player last took the oil that had gathered. Some waits for whoever comes.</summary>
    public DateTime HarvestedAt { get; init; } = DateTime.UtcNow.AddMinutes(-2);

    /// <summary>How many steps of the guide for new players are behind them.</summary>
    public uint GuideStep { get; init; }

    /// <summary>The levels of those keepers that have risen above the first.</summary>
    public IReadOnlyDictionary<uint, uint> KeeperLevels { get; init; } = new Dictionary<uint, uint>();

    /// <summary>How many of each thing the player owns, by the things' numbers.</summary>
    public IReadOnlyDictionary<uint, uint> Things { get; init; } = new Dictionary<uint, uint>();

    /// <summary>Isles are lit one after the other; the last one's number.</summary>
    public uint LitIsles { get; init; }

    public IReadOnlyList<Letter> Letters { get; init; } = Letter.First();

    public IReadOnlyList<Order> Orders { get; init; } = [];

    /// <summary>The numbers of this player's friends.</summary>
    public IReadOnlyList<uint> Friends { get; init; } = [];

    /// <summary>Those who ask for this player's friendship. An islander greets everybody who comes.</summary>
    public IReadOnlyList<uint> Asking { get; init; } = [Islander.FirstId];

    /// <summary>What this player and their friends have told each other alone.</summary>
    public IReadOnlyList<Whisper> Whispers { get; init; } = [];
}
