using System.IO.Compression;
using Engine;
using zub.util;

namespace CommonLib.zlib;

/// <summary>Packs and unpacks bytes and files in zlib form, and unpacks archives into the resource store.</summary>
[LuaClass("CommonLib.zlib.ZlibUtil")]
public sealed partial class ZlibUtil
{
    /// <summary>Unpacked bytes in memory.</summary>
    private const long LargestText = 256 * 1024 * 1024;

    /// <summary>Unpacked bytes of a file; the largest is the configuration database.</summary>
    private const long LargestFile = 1024 * 1024 * 1024;

    /// <summary>What no bytes become: the platform's own writer leaves the stream empty, which nobody could read.</summary>
    private static readonly byte[] nothingPacked = [0x78, 0x9C, 0x03, 0, 0, 0, 0, 0x01];

    [Lua]
    public ZlibUtil()
    {
    }

    /// <summary>Null when there is nothing that could be packed.</summary>
    [Lua]
    public static byte[]? Compress(byte[]? data)
    {
        if (data == null) return null;
        if (data.Length == 0) return [.. nothingPacked];
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true)) zlib.Write(data);
        return packed.ToArray();
    }

    /// <summary>The unpacked bytes, or null and a line in the log when the input is damaged.</summary>
    [Lua]
    public static byte[]? Decompress(byte[]? data) => Decompress(data, LargestText);

    /// <summary>The same for bytes of which it is known how many they can become.</summary>
    internal static byte[]? Decompress(byte[]? data, long most)
    {
        try
        {
            using var zlib = new ZLibStream(new MemoryStream(data!), CompressionMode.Decompress);
            using var unpacked = new MemoryStream();
            zlib.CopyAtMost(most, unpacked);
            return unpacked.ToArray();
        }
        catch (Exception error)
        {
            LoggerHelper.Error("zlib uncompress error:" + error, true);
            return null;
        }
    }

    /// <summary>Unpacks one file into another. After an error the target may hold a part.</summary>
    [Lua]
    public static bool Decompress([GameFile] string src, [GameFile(Writes = true)] string dest)
    {
        using var zlib = new ZLibStream(File.OpenRead(src), CompressionMode.Decompress);
        using var target = File.Create(dest);
        zlib.CopyAtMost(LargestFile, target);
        return true;
    }
}
