namespace Server.game;

/// <summary>A successful login, with the key that opens the gateway.</summary>
internal sealed record Login(uint Id, string Account, string Zone, string Key);
