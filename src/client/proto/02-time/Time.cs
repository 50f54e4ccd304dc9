/*
 * Carries the game time and the keep-alive as type 2; the request for the time and the ping have
 * no fields, so their subtype, 2 or 4, is their whole content.
 */
namespace ProtoCmd;

// Game time and keep-alive

public sealed class stGameTimeTimerUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 2, SUBTYPE = 1;
    /// <summary>
    /// Holds 32 bits, so the largest time it can carry is 4,294,967,295.
    /// </summary>
    [Tag(4)] public uint qwGameTime { get; set; }
}

public sealed class stRequestUserGameTimeTimerUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 2, SUBTYPE = 2; }

public sealed class stUserGameTimeTimerUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 2, SUBTYPE = 3;
    [Tag(4)] public uint dwUserTempID { get; set; }
}

public sealed class stPingTimeTimerUserCmd() : Message(TYPE, SUBTYPE) { public const byte TYPE = 2, SUBTYPE = 4; }
