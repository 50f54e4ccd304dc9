using System.Buffers;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

// The array on the graphics card.
internal static partial class PictureArray
{
    private const uint White32 = uint.MaxValue;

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

    /// <summary>The array as shaders read it.</summary>
    internal static uint Store(GL gl)
    {
        if (stored is { Lives: true } && storedLayers >= layers.Count) return stored.Name;

        var (old, oldLayers) = stored is { Lives: true } ? (stored, storedLayers) : (null, 0);
        storedLayers = Math.Max(layers.Count, oldLayers == 0 ? 2 : oldLayers * 3 / 2);
        stored = new GpuObject(GpuKind.Texture, gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2DArray, stored.Name);
        unsafe
        {
            gl.TexImage3D(TextureTarget.Texture2DArray, 0, InternalFormat.Rgba8, LayerSize, LayerSize, (uint)storedLayers, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        }
        if (old != null) CopyLayers(gl, old, oldLayers);
        for (var layer = oldLayers; layer < storedLayers; layer++) PaintWhite(gl, layer);
        old?.Free();
        return stored.Name;
    }

    private static void UploadFramed(GL gl, in PicturePlace place, uint[] framed)
    {
        gl.BindTexture(TextureTarget.Texture2DArray, Store(gl));
        gl.TexSubImage3D<uint>(TextureTarget.Texture2DArray, 0, place.X - Border, place.Y - Border, place.Layer, (uint)(place.Width + 2 * Border), (uint)(place.Height + 2 * Border), 1, PixelFormat.Rgba, PixelType.UnsignedByte, framed);
        ArrayPool<uint>.Shared.Return(framed);
    }

    private static void PaintWhite(GL gl, int layer)
    {
        Span<uint> white = stackalloc uint[WhiteSize * WhiteSize];
        white.Fill(White32);
        gl.TexSubImage3D<uint>(TextureTarget.Texture2DArray, 0, 0, 0, layer, WhiteSize, WhiteSize, 1, PixelFormat.Rgba, PixelType.UnsignedByte, white);
    }

    private static void CopyLayers(GL gl, GpuObject from, int count)
    {
        var reader = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, reader);
        for (var layer = 0; layer < count; layer++)
        {
            gl.FramebufferTextureLayer(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, from.Name, 0, layer);
            gl.CopyTexSubImage3D(TextureTarget.Texture2DArray, 0, 0, 0, layer, 0, 0, LayerSize, LayerSize);
        }
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        gl.DeleteFramebuffer(reader);
    }
}
