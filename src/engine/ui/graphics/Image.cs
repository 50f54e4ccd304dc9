/*
 * Turns a sprite and a few settings into a mesh and layout sizes. The setters go through Change,
 * which marks layout, mesh and material when a value really differs; a later rebuild calls
 * FillMesh, where a SpritePainter lays out the quads by Kind. Texture, sizes and mesh all read
 * Shown, so a replacement alters them together.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows a sprite, stretched, sliced, tiled or only in part; without a sprite a plain rectangle.</summary>
public class Image : ClippedGraphic, ILayoutElement
{
    [Stored] public Sprite? Sprite { get; set => Change(ref field, value); }

    /// <summary>Shown instead of the sprite while set.</summary>
    public Sprite? Replacement { get; set => Change(ref field, value); }

    [Stored] public ImageKind Kind { get; set => Change(ref field, value); }

    [Stored] public FillWay FillWay { get; set => Change(ref field, value); } = FillWay.Radial360;

    /// <summary>The share that a filled image shows, 0 to 1.</summary>
    [Stored] public float FillAmount { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public override Texture? DrawTexture => Shown?.Texture;

    public virtual float minWidth => 0;

    public virtual float preferredWidth => NativeSize.X;

    public virtual float flexibleWidth => -1;

    public virtual float minHeight => 0;

    public virtual float preferredHeight => NativeSize.Y;

    public virtual float flexibleHeight => -1;

    public virtual int layoutPriority => 0;

    internal override bool HasLostPicture => Shown is { IsGone: true } || base.HasLostPicture;

    /// <summary>
    /// A live replacement wins. Once it is destroyed the stored sprite takes over, and only if that
    /// is null does the dead replacement come back, which lets HasLostPicture tell a lost picture
    /// from none.
    /// </summary>
    private Sprite? Shown => Replacement.Alive() ? Replacement : Sprite ?? Replacement;

    /// <summary>Sliced and tiled images may become as small as their borders.</summary>
    private Vector2 NativeSize => Shown switch
    {
        null => default,
        var sprite when Kind is ImageKind.Sliced or ImageKind.Tiled =>
            new Vector2(sprite.Border.X + sprite.Border.Z, sprite.Border.Y + sprite.Border.W),
        var sprite => sprite.Rect.Size,
    };

    public override void UseNativeSize()
    {
        // The size is that of the sprite's whole rectangle for all kinds, while the preferred size
        // of sliced and tiled images counts only their borders.
        if (Shown is not { } sprite) return;
        OwnRect.SetSize(0, sprite.Rect.Width);
        OwnRect.SetSize(1, sprite.Rect.Height);
    }

    public virtual void CalculateLayoutInputHorizontal()
    {
    }

    public virtual void CalculateLayoutInputVertical()
    {
    }

    protected override void FillMesh(UiMesh mesh)
    {
        if (Shown is not { } sprite)
        {
            base.FillMesh(mesh);
            return;
        }
        var painter = new SpritePainter(mesh, sprite, PixelRect(), Color);
        switch (Kind)
        {
            case ImageKind.Sliced: painter.Slice(); break;
            case ImageKind.Tiled: painter.Tile(); break;
            case ImageKind.Filled: painter.Fill(FillWay, FillAmount); break;
            default: painter.Stretch(); break;
        }
    }

    private void Change<T>(ref T stored, T value)
    {
        // Setting FillAmount to 1.5 while it is 1 arrives here clamped to 1 and marks nothing.
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        MarkAll();
    }
}
