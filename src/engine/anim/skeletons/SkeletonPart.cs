using System.Numerics;

namespace Engine;

/// <summary>A picture on a bone.</summary>
[Stored]
public sealed class SkeletonPart
{
    public Sprite? Sprite;

    /// <summary>Of the sprite's pivot, seen from the bone.</summary>
    public Vector2 Place;

    /// <summary>In degrees, from right to up.</summary>
    public float Turn;

    /// <summary>Zero = as large as the sprite, 100 pixels to a unit.</summary>
    public Vector2 Size;

    /// <summary>The same place with another sprite in its own size.</summary>
    public SkeletonPart With(Sprite sprite) => new() { Sprite = sprite, Place = Place, Turn = Turn };

    internal Vector2 ShownSize => Size != default || Sprite == null ? Size : Sprite.Rect.Size / Sprite.PixelsPerUnit;
}
