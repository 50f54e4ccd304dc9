using System.Text.RegularExpressions;
using Engine;
using zub.util;

namespace zub.game.service;

/// <summary>The pictures of activities that were downloaded before. An index lists their addresses.</summary>
internal static partial class ActivityCache
{
    private const string AddressEnd = "@";

    private static string Folder => Folders.Data + "/Activity";

    private static string Index => Folder + "/FileNams.txt";

    /// <summary>The bytes of a picture; null when it was never kept, or somebody has deleted it.</summary>
    public static byte[]? Read(string address)
    {
        var kept = Addresses();
        return kept.Contains(address) && File.Exists(PathOf(address, kept)) ? File.ReadAllBytes(PathOf(address, kept)) : null;
    }

    /// <summary>Without room on the disk the picture is fetched again the next time.</summary>
    public static void Keep(string address, byte[] picture)
    {
        var kept = Addresses();
        if (!kept.Contains(address)) kept.Add(address);
        try
        {
            WholeFile.Write(PathOf(address, kept), picture);
            File.WriteAllText(Index, string.Concat(kept.Select(known => known + AddressEnd)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LoggerHelper.Error($"the activity picture {address} is not kept: {failure.Message}", false);
        }
    }

    private static List<string> Addresses() =>
        File.Exists(Index) ? [.. BetweenAddresses().Split(File.ReadAllText(Index)).Where(address => address.Length > 0)] : [];

    /// <summary>Pictures lie under the last part of their address; of several with the same one only the first does.</summary>
    private static string PathOf(string address, List<string> kept)
    {
        var name = FileName(address);
        var isFirst = kept.Find(known => FileName(known) == name) == address;
        return $"{Folder}/img{(isFirst ? "" : CommonUtil.Md5Sum(address))}{name}";
    }

    private static string FileName(string address) => UnsafeLetters().Replace(address[(address.LastIndexOf('/') + 1)..], "");

    /// <summary>An address may hold the sign itself.</summary>
    [GeneratedRegex("@(?=https?://|$)")]
    private static partial Regex BetweenAddresses();

    [GeneratedRegex("[^A-Za-z0-9._-]")]
    private static partial Regex UnsafeLetters();
}
