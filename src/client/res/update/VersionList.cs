using System.Text;
using CommonLib.zlib;

namespace zub.res;

/// <summary>
/// A version list: a zlib stream of records separated by "|". Its checksum, the MD5 of the stream, lies beside it.
/// </summary>
public static class VersionList
{
    /// <summary>Bytes of an unpacked list, enough for two hundred thousand files.</summary>
    private const long Longest = 16 * 1024 * 1024;

    /// <summary>
    /// Hands each entry of a list to <paramref name="visit"/>, always in the same object: whoever keeps it clones it.
    /// </summary>
    public static void walkVerData(byte[] dat, Action<VerData> visit)
    {
        var text = ZlibUtil.Decompress(dat, Longest) ?? throw new InvalidDataException("The version list does not unpack.");
        var entry = new VerData();
        foreach (var record in Encoding.UTF8.GetString(text).Split('|'))
        {
            if (entry.FromStr(record)) visit(entry);
        }
    }

    /// <summary>The checksum in the text beside a published list: what stands before the first comma.</summary>
    public static string Checksum(string info) => info.Split(',')[0];
}
