using System.Buffers;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

// The array on the graphics card.
internal static partial class PictureArray
{
    private const uint White32 = uint.MaxValue;

    /// <summary>Layers that stand on each other; the next ones stand beside them. Every card takes textures of 8,192 pixels.</summary>
    private const int Rows = 4;

    /// <summary>What an evening needs: growing copies all that is there, which takes longer than a frame.</summary>
    private const int FirstLayers = 3;

    private static GpuObject? stored;
    private static int storedLayers;

    /// <summary>Writes a picture: four bytes a pixel, colours multiplied by alpha, rows from the bottom.</summary>
    public static void Upload(in PicturePlace place, ReadOnlySpan<byte> rgba)
    {
        if (Gpu.Gl is not { } gl) return;
        var (width, height) = (place.Width, place.Height);
        var pixels = MemoryMarshal.Cast<byte, uint>(rgba);
        var framed = ArrayPool<uint>.Shared.Rent((width + 2 * Border) * (height + 2 * Border));
        var into = framed.AsSpan();
        for (var y = -Border; y < height + Border; y++)
        {
            var row = pixels.Slice(Math.Clamp(y, 0, height - 1) * width, width);
            into[0] = row[0];
            row.CopyTo(into[1..]);
            into[width + 1] = row[^1];
            into = into[(width + 2 * Border)..];
        }
        UploadFramed(gl, place, framed);
    }

    /// <summary>Writes a glyph: one byte of alpha a pixel, rows from the bottom; it becomes white with that alpha.</summary>
    public static void UploadAlpha(in PicturePlace place, ReadOnlySpan<byte> alpha)
    {
        if (Gpu.Gl is not { } gl) return;
        var (width, height) = (place.Width, place.Height);
        var rowLength = width + 2 * Border;
        var framed = ArrayPool<uint>.Shared.Rent(rowLength * (height + 2 * Border));
        framed.AsSpan(0, rowLength * (height + 2 * Border)).Clear();
        for (var y = 0; y < height; y++)
        {
            var into = framed.AsSpan((y + Border) * rowLength + Border, width);
            for (var x = 0; x < width; x++) into[x] = alpha[y * width + x] * 0x01010101u;
        }
        UploadFramed(gl, place, framed);
    }

    /// <summary>The texture as shaders read it.</summary>
    internal static uint Store(GL gl)
    {
        if (stored is { Lives: true } && storedLayers >= layers.Count) return stored.Name;

        var (old, oldLayers) = stored is { Lives: true } ? (stored, storedLayers) : (null, 0);
        storedLayers = Math.Max(layers.Count, oldLayers == 0 ? FirstLayers : oldLayers * 3 / 2);
        var (columns, rows) = ((storedLayers + Rows - 1) / Rows, Math.Min(storedLayers, Rows));
        storedLayers = columns * rows;
        stored = new GpuObject(GpuKind.Texture, gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2D, stored.Name);
        Texture.MakeRoom(gl, (uint)(columns * LayerSize), (uint)(rows * LayerSize));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        if (old != null) CopyLayers(gl, old, oldLayers);
        for (var layer = oldLayers; layer < storedLayers; layer++) PaintWhite(gl, layer);
        old?.Free();
        return stored.Name;
    }

    private static void UploadFramed(GL gl, in PicturePlace place, uint[] framed)
    {
        gl.BindTexture(TextureTarget.Texture2D, Store(gl));
        var (left, bottom) = CornerOf(place.Layer);
        gl.TexSubImage2D<uint>(TextureTarget.Texture2D, 0, left + place.X - Border, bottom + place.Y - Border, (uint)(place.Width + 2 * Border), (uint)(place.Height + 2 * Border), PixelFormat.Rgba, PixelType.UnsignedByte, framed);
        ArrayPool<uint>.Shared.Return(framed);
    }

    /// <summary>Where a layer begins on the card; <c>shaders/Frame.glsl</c> knows it, too.</summary>
    private static (int Left, int Bottom) CornerOf(int layer) => (layer / Rows * LayerSize, layer % Rows * LayerSize);

    private static void PaintWhite(GL gl, int layer)
    {
        Span<uint> white = stackalloc uint[WhiteSize * WhiteSize];
        white.Fill(White32);
        var (left, bottom) = CornerOf(layer);
        gl.TexSubImage2D<uint>(TextureTarget.Texture2D, 0, left, bottom, WhiteSize, WhiteSize, PixelFormat.Rgba, PixelType.UnsignedByte, white);
    }

    private static void CopyLayers(GL gl, GpuObject from, int count)
    {
        var reader = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, reader);
        gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, from.Name, 0);
        for (var layer = 0; layer < count; layer++)
        {
            var (left, bottom) = CornerOf(layer);
            gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, left, bottom, left, bottom, LayerSize, LayerSize);
        }
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        gl.DeleteFramebuffer(reader);
    }
}
