namespace Server.game;

/// <summary>Ways in which a listener fails on purpose, so that the client's recovery can be seen and tested.</summary>
internal sealed class Faults
{
    private int drop;
    private int damage;

    /// <summary>Refuses every new connection.</summary>
    public bool Refuse { get; set; }

    /// <summary>Holds each frame back for this time.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>How many of the next frames get lost.</summary>
    public int Drop { set => drop = value; }

    /// <summary>How many of the next frames arrive with a wrong body.</summary>
    public int Damage { set => damage = value; }

    internal bool TakeDrop() => Interlocked.Decrement(ref drop) >= 0;

    internal bool TakeDamage() => Interlocked.Decrement(ref damage) >= 0;
}
