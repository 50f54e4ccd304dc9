namespace Server.game;

/// <summary>Ways in which a listener fails on purpose, so that the client's recovery can be seen and tested.</summary>
internal sealed class Faults
{
    private const int HeaderSize = 4;

    private int drop;
    private int damage;

    /// <summary>Refuses every new connection.</summary>
    public bool Refuse { get; set; }

    /// <summary>Holds each frame back for this time.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>How many of the next frames get lost.</summary>
    public int Drop { set => drop = value; }

    /// <summary>How many of the next frames arrive with some wrong bytes.</summary>
    public int Damage { set => damage = value; }

    internal bool TakeDrop() => Interlocked.Decrement(ref drop) >= 0;

    /// <summary>Spoils a frame while damage is left; its length stays right, so that the next one can be read.</summary>
    internal void Spoil(byte[] frame)
    {
        if (Interlocked.Decrement(ref damage) < 0) return;
        for (var left = Random.Shared.Next(1, 5); left > 0; left--) frame[Random.Shared.Next(HeaderSize, frame.Length)] = (byte)Random.Shared.Next(256);
    }
}
