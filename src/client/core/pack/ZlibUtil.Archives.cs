using System.IO.Compression;
using Engine;
using zub.util;

namespace CommonLib.zlib;

public sealed partial class ZlibUtil
{
    private const int ArchiveChunk = 2048;
    private const int ProgressParts = 100;

    /// <summary>Unpacked bytes of all files together: several times the whole game.</summary>
    private const long LargestArchive = 8L * 1024 * 1024 * 1024;

    /// <summary>
    /// Unpacks an archive: every file goes into the folder named after its first character. The progress counts
    /// unpacked bytes against the size of the archive, so it may pass 1 before the final 1. A missing archive counts as
    /// done; any error gives false. Scripts must reach both paths, and each file.
    /// </summary>
    [Lua]
    public static Task<bool> Unpack(string zipPath, string outPath, Action<float>? progressCallBack, bool keepPath)
    {
        try
        {
            var archive = ScriptFiles.Reach(zipPath);
            if (File.Exists(archive)) UnpackEntries(archive, ScriptFiles.Reach(outPath, writes: true), progressCallBack, keepPath);
            progressCallBack?.Invoke(1);
            return Task.FromResult(true);
        }
        catch (Exception failure)
        {
            LoggerHelper.Error($"unpack {zipPath} error:{failure.Message}", true);
            return Task.FromResult(false);
        }
    }

    /// <summary>The same beside the game. The progress is told on the main thread, at most once for each part of it.</summary>
    [Lua]
    public static Task<bool> UnpackAsync(string zipPath, string outPath, Action<float>? progressCallBack, bool keepPath)
    {
        var told = -1;
        return Task.Run(() => Unpack(zipPath, outPath, Tell, keepPath));

        void Tell(float progress)
        {
            var part = (int)(progress * ProgressParts);
            if (part == told && progress < 1) return;
            told = part;
            MainThread.Post(() => progressCallBack?.Invoke(progress));
        }
    }

    private static void UnpackEntries(string zipPath, string outPath, Action<float>? progressCallBack, bool keepPath)
    {
        using var file = File.OpenRead(zipPath);
        using var archive = new ZipArchive(file, ZipArchiveMode.Read);
        var chunk = new byte[ArchiveChunk];
        long unpacked = 0;
        foreach (var entry in archive.Entries)
        {
            if (TargetOf(entry.FullName, outPath, keepPath) is not { } target) continue;
            ScriptFiles.Reach(target, writes: true);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            using var source = entry.Open();
            using var copy = File.Create(target);
            for (int read; (read = source.Read(chunk)) > 0;)
            {
                unpacked += read;
                if (unpacked > LargestArchive) throw new InvalidDataException("The archive unpacks to more than the game can hold.");
                copy.Write(chunk, 0, read);
                progressCallBack?.Invoke((float)unpacked / file.Length);
            }
        }
    }

    /// <summary>Null for a folder. A name that could lead out of the target folder is an error.</summary>
    private static string? TargetOf(string entryName, string outPath, bool keepPath)
    {
        var name = entryName.Replace('\\', '/');
        var parts = name.Split('/');
        if (parts[^1] == "") return null;
        var root = Path.GetFullPath(outPath).TrimEnd('/') + "/";
        var target = Path.GetFullPath(root + parts[^1][0] + "/" + (keepPath ? name : parts[^1]));
        if (name[0] == '/' || parts.Contains("..") || !target.StartsWith(root, StringComparison.Ordinal))
        {
            throw new InvalidDataException("The archive holds a file outside its folder: " + entryName);
        }
        return target;
    }
}
