namespace Engine;

/// <summary>What the program cannot run without.</summary>
public enum StartNeed
{
    DataFolder,

    /// <summary>Another program runs on the data folder: each would overwrite what the other keeps there.</summary>
    FreeDataFolder,

    /// <summary>What came with the program. Unlike the game's files it cannot be fetched again.</summary>
    OwnFiles,
    Screen,
    OpenGl,
    ChineseFont,
}

/// <summary>The machine lacks something that the program needs; the message tells developers more.</summary>
public sealed class StartFailure(StartNeed need, string message, Exception? inner = null) : Exception(message, inner)
{
    public StartNeed Need => need;
}
