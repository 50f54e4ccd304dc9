using Engine;

namespace zub.util;

/// <summary>Slips of script authors that would stay silent: each is named once in the log.</summary>
public static class Mistakes
{
    private static readonly HashSet<string> told = [];

    public static void Tell(string text)
    {
        if (told.Add(text)) Log.Warn(LuaState.Place + text);
    }

    /// <summary>The next game names them again.</summary>
    public static void Forget() => told.Clear();
}
