namespace Engine;

/// <summary>Gives every keyword of the shaders one bit, so that a set of them is a number.</summary>
internal static class ShaderKeywords
{
    private static readonly List<string> names = [];

    /// <summary>Cuts what a renderer draws off at the world rectangle "_ClipRect".</summary>
    public static readonly ulong Clip = Bit("_CLIP_ON");

    /// <summary>On for canvases with grey groups.</summary>
    public static readonly ulong Grey = Bit("_GREY_GROUPS");

    /// <summary>The keywords that are on for all materials.</summary>
    public static ulong Global { get; set; }

    public static ulong Bit(string keyword)
    {
        var at = names.IndexOf(keyword);
        if (at < 0)
        {
            at = names.Count;
            if (at == 64) throw new InvalidOperationException($"No room for the shader keyword \"{keyword}\": 64 are in use");
            names.Add(keyword);
        }
        return 1ul << at;
    }
}
