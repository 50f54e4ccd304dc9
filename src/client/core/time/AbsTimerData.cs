namespace zub.util;

/// <summary>One pending call of a timer service: what to call, when, and how often.</summary>
public abstract class AbsTimerData
{
    /// <summary>Milliseconds between two calls; 0 or less calls once.</summary>
    public int NInterval { get; set; }

    public uint NTimerId { get; set; }

    /// <summary>Milliseconds of the owning service's clock.</summary>
    public ulong UnNextTick { get; set; }

    /// <summary>The handler. Only one with the entry's own signature is kept; any other leaves the entry without.</summary>
    public abstract Delegate? Action { get; set; }

    public abstract void DoAction();
}
