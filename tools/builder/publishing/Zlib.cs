/*
 * Compresses bytes to the zlib format in memory; the compressor is closed before the result is
 * taken, because closing writes the end of the data.
 */
using System.IO.Compression;

namespace Builder.Publishing;

internal static class Zlib
{
    public static byte[] Pack(byte[] content)
    {
        var packed = new MemoryStream();
        using (var stream = new ZLibStream(packed, CompressionLevel.Optimal, true)) stream.Write(content);
        return packed.ToArray();
    }
}
