namespace zub.Story;

/// <summary>What runs whenever a story comes to a <see cref="PlayableEndFrame"/>.</summary>
public static class EndFrameDelegate
{
    private static Action? callbacks;

    public static void Add(Action callback) => callbacks += callback;

    public static void Remove(Action callback) => callbacks -= callback;

    public static void Run() => Listeners.Tell(callbacks);
}
