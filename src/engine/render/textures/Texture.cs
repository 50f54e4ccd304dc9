using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A picture that shaders read. Rows count from the bottom, as everywhere on the screen.</summary>
public class Texture : EngineObject
{
    private readonly byte[]? file;
    private byte[]? pixels;
    private GpuObject? stored;
    private bool hasSmallCopies;

    internal Texture(int width, int height, byte[] rgba) => (Width, Height, pixels) = (width, height, rgba);

    private protected Texture(int width, int height) => (Width, Height) = (width, height);

    private Texture(int width, int height, byte[] rgba, byte[] file) : this(width, height, rgba) => this.file = file;

    public int Width { get; private protected set; }

    public int Height { get; private protected set; }

    /// <summary>Whether neighbouring pixels blend when the picture is drawn larger or smaller.</summary>
    public bool Smooth { get; set; } = true;

    /// <summary>Its room in the <see cref="PictureArray"/>, once a canvas has shown it.</summary>
    internal PictureRoom? Room { get; set; }

    /// <summary>Any thread: a texture from a PNG or JPG file; null when it cannot be read.</summary>
    public static Texture? Decode(byte[] picture) =>
        Picture.Decode(picture, out var width, out var height) is { } rgba ? new Texture(width, height, rgba, picture) : null;

    /// <summary>The picture as a PNG file.</summary>
    public byte[] Encode() => Picture.Encode(Pixels, Width, Height);

    [AssetReader(AnyThread = true)]
    internal static Texture Read(AssetSource source) => Decode(source.Bytes) ?? throw new InvalidDataException("no whole picture");

    /// <summary>One pixel, counted from the bottom left.</summary>
    public Color Pixel(int x, int y)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(x);
        ArgumentOutOfRangeException.ThrowIfNegative(y);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(x, Width);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(y, Height);
        var pixel = Pixels.Slice((y * Width + x) * 4, 4);
        var alpha = pixel[3];
        return alpha == 0 ? default : new Color(Share(pixel[0]), Share(pixel[1]), Share(pixel[2]), alpha / 255f);

        float Share(byte colour) => MathF.Min(1, colour / (float)alpha);
    }

    /// <summary>Four bytes a pixel, colours multiplied by alpha, rows from the bottom.</summary>
    internal virtual ReadOnlySpan<byte> Pixels => pixels ??= Picture.Decode(file!, out _, out _)!;

    /// <summary>The card has its copy now; the file is enough to make the pixels again.</summary>
    internal void DropPixels()
    {
        if (file != null) pixels = null;
    }

    /// <summary>The texture on the graphics card, with smaller copies of itself when they are wanted.</summary>
    internal virtual uint Store(GL gl, bool smallCopies)
    {
        if (stored is not { Lives: true }) (stored, hasSmallCopies) = (Upload(gl), false);
        if (smallCopies && !hasSmallCopies)
        {
            gl.BindTexture(TextureTarget.Texture2D, stored.Name);
            gl.GenerateMipmap(TextureTarget.Texture2D);
            hasSmallCopies = true;
        }
        return stored.Name;
    }

    protected override void WhenFreed()
    {
        stored?.Free();
        Room?.Free();
        (stored, Room) = (null, null);
    }

    /// <summary>
    /// Room for the pixels of the texture that is bound, in the order of bytes that windows have. Between pictures of one
    /// order, software renderers copy and draw plain rectangles several times as fast.
    /// </summary>
    internal static unsafe void MakeRoom(GL gl, uint width, uint height) =>
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba, width, height, 0, PixelFormat.Bgra, PixelType.UnsignedByte, null);

    private GpuObject Upload(GL gl)
    {
        var name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, name);
        MakeRoom(gl, (uint)Width, (uint)Height);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, Pixels);
        DropPixels();
        return new GpuObject(GpuKind.Texture, name);
    }
}
