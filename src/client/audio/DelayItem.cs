namespace zub.util;

/// <summary>A sound that waits for its time.</summary>
internal sealed class DelayItem
{
    public required string soundName;

    /// <summary>The game time to play at, in seconds.</summary>
    public float delayTime;

    /// <summary>The kind of effect: 1 and 2 belong to battles.</summary>
    public byte type;

    /// <summary>Per cent.</summary>
    public uint volume = 100;

    /// <summary>Whether it is a speech line and no effect.</summary>
    public bool isSpeak;
}
