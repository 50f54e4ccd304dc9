namespace Engine;

/// <summary>The picture's size in pixels and the part of it that nothing covers.</summary>
public static class Screen
{
    private static Rect? safeArea;

    public static int Width { get; internal set; } = 750;

    public static int Height { get; internal set; } = 1334;

    /// <summary>The whole picture unless it was set.</summary>
    public static Rect SafeArea
    {
        get => safeArea ?? new Rect(0, 0, Width, Height);
        set => safeArea = value;
    }

    public static bool NeverSleep { get; set; }
}
