/*
 * Turns text into UTF-8 bytes, gzip and Base64, and back through the same steps in reverse. No
 * state is kept between calls. Packed XML takes the same way back before XmlTables parses it.
 */
using System.IO.Compression;
using System.Text;
using Engine;

namespace util;

/// <summary>Packs texts as gzip and then Base64, for the scripts. Damaged input is an error.</summary>
[LuaClass("util.ZipUtil")]
public static class ZipUtil
{
    /// <summary>Unpacked bytes.</summary>
    private const long LargestText = 256 * 1024 * 1024;

    /// <summary>
    /// Null and "" both pack to "", without a gzip header, and unpack to "" again, so null does not
    /// survive the round trip.
    /// </summary>
    [Lua]
    public static string GZipCompressString(string? rawString) =>
        string.IsNullOrEmpty(rawString) ? "" : Convert.ToBase64String(Compress(Encoding.UTF8.GetBytes(rawString)));

    [Lua]
    public static string GZipDecompressString(string? zippedString) =>
        string.IsNullOrEmpty(zippedString) ? "" : Encoding.UTF8.GetString(Decompress(Convert.FromBase64String(zippedString)));

    [Lua]
    public static string GetStringByString(string? value) => GZipDecompressString(value);

    /// <summary>The tables of rows in a packed XML text.</summary>
    [Lua]
    public static XmlTables GetDatasetByString(string? value) => new(GZipDecompressString(value));

    [Lua]
    public static byte[] Decompress(byte[] zippedData)
    {
        using var gzip = new GZipStream(new MemoryStream(zippedData), CompressionMode.Decompress);
        using var unpacked = new MemoryStream();
        // A few packed bytes can unpack to very many, so the limit is set on the output, not on
        // the input's length.
        gzip.CopyAtMost(LargestText, unpacked);
        return unpacked.ToArray();
    }

    private static byte[] Compress(byte[] rawData)
    {
        using var packed = new MemoryStream();
        // Disposing the gzip stream writes its last block and trailer, so this must end before the
        // bytes are taken.
        using (var gzip = new GZipStream(packed, CompressionMode.Compress, leaveOpen: true)) gzip.Write(rawData);
        return packed.ToArray();
    }
}
