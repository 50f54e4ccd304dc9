namespace Engine;

/// <summary>What a routine can wait for. These hold no state: one object serves again and again.</summary>
public static class Wait
{
    /// <summary>The end of the frame, when its picture is finished.</summary>
    public static object FrameEnd { get; } = new();

    /// <summary>Goes on once for every fixed step of game time.</summary>
    public static object FixedStep { get; } = new();

    /// <summary>The first later frame in which so many seconds of game time have passed.</summary>
    public static object Seconds(float s) => new Pause(s);

    internal sealed record Pause(float Seconds);
}
