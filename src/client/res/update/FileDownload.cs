using System.Diagnostics;
using System.Net;
using CommonLib.zlib;
using Engine;
using zub.util;

namespace zub.res;

internal enum FetchResult
{
    Fetched,
    Failed,

    /// <summary>The content base does not have the file.</summary>
    Missing,

    /// <summary>The disk did not take it.</summary>
    Refused,
}

/// <summary>Brings one published file into the persistent folder, checked and unpacked. For worker threads.</summary>
internal static class FileDownload
{
    private const int AnswerMs = 15000;
    private const int ReadMs = 5000;
    private const int PieceLength = 1024 * 1024;
    private const int SharingViolation = 32;
    private const int PatienceSeconds = 60;
    private const int LeastBytesPerSecond = 4096;
    private const int AskAgainMs = 100;

    /// <summary>The ids of files under way. Each has one worker at a time, also while a restarted game wants what the last one began.</summary>
    private static readonly HashSet<string> underWay = [];

    /// <summary>One try. Whatever fails is logged and ends only this try: others wait for the worker that makes it.</summary>
    /// <param name="count">Hears of every received byte; of a failed try all are taken back.</param>
    /// <param name="resumes">Whether it goes on with what an interrupted try has left.</param>
    public static FetchResult Fetch(VerData entry, Action<long> count, Func<bool> isStopped, bool resumes = false) =>
        ContentBases.Of(entry.pos) is { } contentBase ? Fetch(entry, contentBase + "/" + entry.GetFileName(), count, isStopped, resumes) : FetchResult.Failed;

    /// <summary>The same from another address; what arrives is checked all the same.</summary>
    public static FetchResult Fetch(VerData entry, string address, Action<long> count, Func<bool> isStopped, bool resumes)
    {
        if (!TakeTurn(entry.id, isStopped)) return FetchResult.Failed;
        try
        {
            if (!GameFiles.IsPublished(entry, Folders.Data + "/" + entry.GetFileName())) return FetchNow(entry, address, count, isStopped, resumes);
            // Somebody else has fetched it meanwhile.
            count(entry.len);
            return FetchResult.Fetched;
        }
        finally
        {
            lock (underWay)
            {
                underWay.Remove(entry.id);
                Monitor.PulseAll(underWay);
            }
        }
    }

    /// <summary>Waits while somebody else fetches the file; false when it was stopped meanwhile.</summary>
    private static bool TakeTurn(string id, Func<bool> isStopped)
    {
        lock (underWay)
        {
            while (!underWay.Add(id))
            {
                if (isStopped()) return false;
                Monitor.Wait(underWay, AskAgainMs);
            }
            return true;
        }
    }

    private static FetchResult FetchNow(VerData entry, string address, Action<long> count, Func<bool> isStopped, bool resumes)
    {
        var result = FetchResult.Failed;
        entry.sub = 0;
        var target = Folders.Data + "/" + entry.GetFileName();
        var temp = target + ".tmp";
        long counted = 0;
        try
        {
            WholeFile.MakeWay(target);
            WholeFile.MakeWay(temp);
            var from = resumes ? Left(entry, temp) : 0;
            if (Receive(entry, address, from, temp, read =>
                {
                    counted += read;
                    count(read);
                }, isStopped) && Checksum(entry, temp))
            {
                Store(entry, temp, target);
                // The file counts with its listed length, whatever came over the line.
                count(entry.len - counted);
                return FetchResult.Fetched;
            }
        }
        catch (WebFailure failure)
        {
            LoggerHelper.Error($"download file err:{failure.Message},status:{failure.Status},{address}", false);
            if (failure.Status == nameof(HttpStatusCode.NotFound)) result = FetchResult.Missing;
        }
        catch (Exception failure)
        {
            if (failure is IOException && (failure.HResult & 0xFFFF) == SharingViolation) entry.sub++;
            if (failure is IOException or UnauthorizedAccessException) result = FetchResult.Refused;
            LoggerHelper.Error($"download file :{address}\nexcept:{failure.Message} ({failure.GetType().Name})", false);
        }
        count(-counted);
        return result;
    }

    /// <summary>How much of the file an earlier try has left; one that is too long is of no use.</summary>
    private static long Left(VerData entry, string temp) =>
        new FileInfo(temp) is { Exists: true } part && part.Length < entry.len ? part.Length : 0;

    /// <summary>
    /// Streams an answer into a file; false when it was stopped on the way. It ends at the listed length, and also when it
    /// comes too slowly to arrive at all.
    /// </summary>
    private static bool Receive(VerData entry, string address, long from, string temp, Action<int> count, Func<bool> isStopped)
    {
        using var body = WebWorker.Open(address, from, AnswerMs, ReadMs);
        // Some servers answer with the whole file, whatever part of it they are asked for.
        using var file = new FileStream(temp, body.IsPartial ? FileMode.Append : FileMode.Create);
        var left = entry.len - file.Position;
        var longest = TimeSpan.FromSeconds(PatienceSeconds + left / LeastBytesPerSecond);
        var started = Stopwatch.GetTimestamp();
        var piece = new byte[PieceLength];
        int read;
        while (!isStopped() && (read = body.Read(piece)) > 0)
        {
            left -= read;
            if (left < 0) throw new InvalidDataException($"longer than the listed {entry.len} bytes");
            if (Stopwatch.GetElapsedTime(started) > longest) throw new WebFailure("Timeout", "the file came too slowly");
            count(read);
            file.Write(piece, 0, read);
        }
        return !isStopped();
    }

    /// <summary>
    /// Whether the file is the published one. Scripts and tables without a checksum are refused: nothing would show
    /// where they come from.
    /// </summary>
    public static bool Checksum(VerData entry, string path)
    {
        if (entry.ck.Length > 0)
        {
            if (CommonUtil.Md5File(path) == entry.ck) return true;
            File.Delete(path);
            LoggerHelper.Error($"damaged file:{entry.id}", false);
            return false;
        }
        if (!entry.IsCritical) return true;
        LoggerHelper.Error($"refused {entry.tp} file without checksum:{entry.id}", false);
        return false;
    }

    /// <summary>Puts the fetched file in its place, unpacked where its kind is packed, in one step.</summary>
    private static void Store(VerData entry, string temp, string target)
    {
        if (entry.IsPacked)
        {
            WholeFile.Write(target, unpacked => ZlibUtil.Decompress(temp, unpacked));
            File.Delete(temp);
        }
        else
        {
            File.Move(temp, target, true);
        }
    }
}
