namespace Engine;

/// <summary>The program's sound as a whole.</summary>
public static class AudioOut
{
    /// <summary>Mixes without the device.</summary>
    public static bool Silent { get; set; }

    /// <summary>What was mixed in the last frame.</summary>
    public static IReadOnlyList<Mixed> Last => throw new NotImplementedException();
}
