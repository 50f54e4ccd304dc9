namespace Content.Art;

/// <summary>The layers that cameras tell apart; their names are in content/layers.json.</summary>
internal static class SceneLayers
{
    public const int Interface = 5;
    public const int InterfaceBlur = 7;
    public const int Hidden = 15, FadedOut = 19;

    /// <summary>Models that are shown in dialogs, on a stage of their own.</summary>
    public const int Filmed = 9;

    /// <summary>What stands on it besides, over parts of the interface.</summary>
    public const int FilmedBeside = 17;

    /// <summary>The interface with the models and effects in it.</summary>
    public static readonly int OfInterface = Mask(Interface, 6, InterfaceBlur, 16);

    public static readonly int OfWorld = ~(OfInterface | Mask(Hidden, FadedOut, Filmed, FilmedBeside));

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers) mask |= 1 << layer;
        return mask;
    }
}
