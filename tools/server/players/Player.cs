namespace Server.players;

/// <summary>A role that somebody has made in a zone.</summary>
internal sealed record Player(uint Id, string Account, string Zone, string Name, uint Sex, uint Face, uint Level);
