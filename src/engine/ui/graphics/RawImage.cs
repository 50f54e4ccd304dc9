/*
 * Draws one quad whose texture coordinates are UvRect, so a new texture marks mesh and material,
 * while a new UvRect marks only the mesh.
 */
namespace Engine;

/// <summary>Shows a texture, or the part of it that <see cref="UvRect"/> tells; beyond 0 to 1 the texture repeats.</summary>
public class RawImage : ClippedGraphic
{
    [Stored]
    public Texture? Texture
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkMesh();
            MarkMaterial();
        }
    }

    [Stored]
    public Rect UvRect
    {
        get;
        set
        {
            if (field.Equals(value)) return;
            field = value;
            MarkMesh();
        }
    } = new(0, 0, 1, 1);

    public override Texture? DrawTexture => Texture;

    public override void UseNativeSize()
    {
        if (DrawTexture is not { } texture) return;
        // A texture 256 wide with a UvRect 0.5 wide makes the rectangle 128 wide; without a
        // texture the size stays as it was.
        OwnRect.SetSize(0, texture.Width * UvRect.Width);
        OwnRect.SetSize(1, texture.Height * UvRect.Height);
    }

    protected override void FillMesh(UiMesh mesh) => mesh.AddRect(PixelRect(), UvRect, Color);
}
