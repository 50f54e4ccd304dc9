using Engine;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>The game's files on this machine.</summary>
public static class GameFiles
{
    /// <summary>An update that fails with less room on the disk has failed for it.</summary>
    private const long LeastRoom = 16 * 1024 * 1024;

    private static readonly Lock order = new();
    private static volatile bool hasLost;

    /// <summary>Ends when all refused files have been looked at, one after the other.</summary>
    internal static Task Examination { get; private set; } = Task.CompletedTask;

    /// <summary>The configuration database.</summary>
    public static string DatabasePath => Folders.Data + "/" + StoredName(DownResThread.dbhash);

    /// <summary>Where the file of an entry lies; empty when it is not on this machine.</summary>
    public static string PathOf(VerData? entry) => entry?.pos switch
    {
        ResPos.LOCAL => Folders.Data + "/" + entry.GetFileName(),
        ResPos.ORIG => Folders.Packaged + "/" + entry.GetFileName(),
        _ => "",
    };

    /// <summary>The bytes of a file; null when it is missing or cannot be read, which is the same to the game.</summary>
    public static byte[]? Read(string path) => Try(path, File.ReadAllBytes);

    /// <summary>The checksum of a file; null when it is missing or cannot be read.</summary>
    public static string? Md5Of(string path) => Try(path, CommonUtil.Md5File);

    /// <summary>Whether a file is exactly the one that was published for the entry. What is stored unpacked never is.</summary>
    public static bool IsPublished(VerData entry, string path) =>
        !entry.IsPacked && new FileInfo(path) is { Exists: true } file && file.Length == entry.len && Md5Of(path) == entry.ck;

    /// <summary>
    /// Somebody could not use the file of an entry. If it is not as published, the next start fetches it, and
    /// <see cref="TakeLoss"/> tells. Any thread.
    /// </summary>
    public static void Refuse(VerData? entry)
    {
        if (PathOf(entry) is not { Length: > 0 } path) return;
        lock (order) Examination = Examination.ContinueWith(_ => Examine(entry!, path), TaskScheduler.Default);
    }

    /// <summary>Whether a file was found to be lost since the last call.</summary>
    public static bool TakeLoss()
    {
        var lost = hasLost;
        if (lost) hasLost = false;
        return lost;
    }

    /// <summary>Why no file can be kept here, in a sentence for the player; empty when that is not the matter.</summary>
    public static string Trouble()
    {
        try
        {
            if (new DriveInfo(Folders.Data).AvailableFreeSpace < LeastRoom) return "（磁盘空间不足）";
            File.OpenWrite(VersionTable.DefaultPath).Dispose();
            WholeFile.Write(Folders.Data + "/.probe", []);
            File.Delete(Folders.Data + "/.probe");
            return "";
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return "（游戏文件夹无法写入）";
        }
    }

    private static T? Try<T>(string path, Func<string, T> read) where T : class
    {
        try
        {
            return File.Exists(path) ? read(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LoggerHelper.Error($"file cannot be read:{path} {failure.Message}", false);
            return null;
        }
    }

    private static void Examine(VerData entry, string path)
    {
        try
        {
            var published = entry.IsPacked ? VersionTable.UnpackedOf(entry.Mark) : entry.ck;
            if (Md5Of(path) is { } found && (published is "" || found == published)) return;
            VersionTable.Distrust(entry);
            hasLost = true;
        }
        catch (Exception failure)
        {
            LoggerHelper.Error($"lost file cannot be noted:{path} {failure.Message}", false);
        }
    }
}
