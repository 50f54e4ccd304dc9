namespace Engine;

/// <summary>What all cameras share: fog, sky, lightmaps and the quality of drawing.</summary>
public static class SceneLook
{
    static SceneLook() => Reset();

    public static bool Fog { get; set; }

    public static Color FogColor { get; set; }

    /// <summary>Units along the view where the fog begins.</summary>
    public static float FogStart { get; set; }

    /// <summary>Units along the view where only fog is left.</summary>
    public static float FogEnd { get; set; }

    /// <summary>Drawn behind everything by cameras that clear their colour.</summary>
    public static Material? Sky { get; set; }

    public static Texture[] Lightmaps { get; set; } = [];

    /// <summary>Passes of shaders that ask for more are left out.</summary>
    public static int MaxShaderLod { get; set; }

    /// <summary>Samples a pixel of the screen's picture; 0 and 1 = no smoothing of edges.</summary>
    public static int Samples { get; set; }

    /// <summary>Only keeps its value.</summary>
    public static int Quality { get; set; }

    /// <summary>Only keeps its value.</summary>
    public static int LightmapMode { get; set; }

    /// <summary>The quality is the player's, whatever the scene.</summary>
    internal static void ForgetScene()
    {
        (Fog, FogColor, FogStart, FogEnd) = (false, new Color(0.5f, 0.5f, 0.5f, 1), 20, 300);
        (Sky, Lightmaps, LightmapMode) = (null, [], 0);
    }

    internal static void Reset()
    {
        ForgetScene();
        (MaxShaderLod, Samples) = (int.MaxValue, 0);
    }
}
