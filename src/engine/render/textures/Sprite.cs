using System.Numerics;

namespace Engine;

/// <summary>A rectangle of a texture, with the point that it is placed and turned by.</summary>
public sealed class Sprite : EngineObject
{
    /// <summary>In the scene; in the interface a pixel is a unit.</summary>
    internal const float PixelsPerUnit = 100;

    /// <param name="t">The texture it shows a part of.</param>
    /// <param name="pixels">The part, in pixels from the bottom left.</param>
    /// <param name="pivot">Its own zero point, in shares of the part.</param>
    public Sprite(Texture t, Rect pixels, Vector2 pivot) => (Texture, Rect, Pivot) = (t, pixels, pivot);

    public Texture Texture { get; }

    public Rect Rect { get; }

    public Vector2 Pivot { get; }

    /// <summary>The part in shares of the texture.</summary>
    public Rect OuterUv => new(Rect.X / Texture.Width, Rect.Y / Texture.Height, Rect.Width / Texture.Width, Rect.Height / Texture.Height);

    /// <summary>Empty pixels cut off around the part: left, bottom, right, top.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Widths of the edges that never stretch: left, bottom, right, top, in pixels.</summary>
    public Vector4 Border { get; set; }

    [AssetReader(Also = nameof(Texture), AnyThread = true)]
    internal static Sprite? Read(AssetSource source)
    {
        if (source.Shared<Texture>() is not { } texture) return null;
        var whole = new Rect(0, 0, texture.Width, texture.Height);
        return new Sprite(texture, source.Rectangle ?? whole, new Vector2(0.5f, 0.5f)) { Border = source.Border };
    }
}
