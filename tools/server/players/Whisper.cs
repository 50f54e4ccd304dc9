namespace Server.players;

/// <summary>Something said to one friend alone, as each of the two keeps it.</summary>
/// <param name="With">The number of the other one.</param>
internal sealed record Whisper(uint With, bool IsOwn, string Words)
{
    /// <summary>Whether it came while the player was away, and they have not looked at it since.</summary>
    public bool IsMissed { get; init; }
}
