/*
 * Keeps four one-pixel textures, made once and shared by all callers, and picks one by name.
 */
namespace Engine;

/// <summary>Textures of one colour, for properties that nobody set.</summary>
internal static class PlainTextures
{
    public static readonly Texture White = Make(255, 255);
    private static readonly Texture black = Make(0, 255);
    private static readonly Texture grey = Make(128, 255);
    private static readonly Texture clear = Make(0, 0);

    /// <summary>
    /// Case counts: "Black" gives white, as any unknown name does.
    /// </summary>
    public static Texture Of(string name) => name switch
    {
        "black" => black,
        "grey" => grey,
        "clear" => clear,
        _ => White,
    };

    /// <summary>
    /// Colour must come already multiplied by alpha, hence 0, 0 for clear.
    /// </summary>
    private static Texture Make(byte colour, byte alpha) => new(1, 1, [colour, colour, colour, alpha]);
}
