using Engine;
using SQLiteWrapper;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>
/// Fetches the files of one update on several workers and then merges downloaded tables. The main thread polls it
/// once a frame for finished entries and progress.
/// </summary>
public sealed partial class DownResThread(List<VerData> datas, int threadCount)
{
    private const int Tries = 3;
    private const int AnswerMs = 15000;
    private const int ReadMs = 5000;
    private const int PieceLength = 1024 * 1024;
    private const int SharingViolation = 32;

    private static readonly Lock lockobj = new();

    private readonly List<VerData> failed = [];
    private readonly Stack<VerData> loaded = [];
    private readonly List<VerData> loadedDb = [];
    private readonly long totalContentLen = datas.Sum(entry => (long)entry.len);
    private int threadCount = threadCount;
    private int curIdx;
    private long downedContentLen;
    private volatile bool ready;
    private volatile bool stop;

    /// <summary>Whether the workers, or later the merge, are done.</summary>
    public bool Ready => ready;

    /// <summary>After the downloads: no file failed. After the merge: every table was replaced.</summary>
    public bool success { get; private set; }

    /// <summary>Entries whose tries all failed. To be read when the workers are done.</summary>
    public IReadOnlyList<VerData> Failed => failed;

    /// <summary>Finished table updates. To be read when the workers are done.</summary>
    public IReadOnlyList<VerData> LoadedDb => loadedDb;

    /// <summary>The work of one worker.</summary>
    public void Down()
    {
        while (!stop && Next() is { } entry)
        {
            var done = Fetch(entry);
            if (!done && stop) break;
            lock (lockobj)
            {
                if (!done) failed.Add(entry);
                else if (entry.tp == ResType.DATA_UPDATE) loadedDb.Add(entry);
                else loaded.Push(entry);
            }
        }
        lock (lockobj)
        {
            if (--threadCount > 0) return;
            success = failed.Count == 0 && !stop;
            ready = true;
        }
    }

    /// <summary>Takes the newest finished entry, or the empty one.</summary>
    public VerData getLoaded()
    {
        lock (lockobj) return loaded.TryPop(out var entry) ? entry : empty;
    }

    /// <summary>Ends the workers after their current piece, and the merge after its current table.</summary>
    public void Stop() => stop = true;

    private VerData? Next()
    {
        lock (lockobj) return curIdx < datas.Count ? datas[curIdx++] : null;
    }

    private bool Fetch(VerData entry)
    {
        for (var attempt = 0; attempt < Tries && !stop; attempt++)
        {
            if (downFile(entry)) return true;
        }
        return false;
    }

    /// <summary>One try at one file.</summary>
    private bool downFile(VerData entry)
    {
        var contentBase = ContentBases.Of(entry.pos);
        if (contentBase == null) return false;

        entry.sub = 0;
        var address = contentBase + "/" + entry.GetFileName();
        var target = Folders.Data + "/" + entry.GetFileName();
        var temp = target + ".tmp";
        long counted = 0;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            if (Receive(address, temp, ref counted) && Checksum(entry, temp))
            {
                Store(entry, temp, target);
                // The file counts with its listed length, whatever came over the line.
                Count(entry.len - counted);
                return true;
            }
        }
        catch (WebFailure failure)
        {
            LoggerHelper.Error($"download file err:{failure.Message},status:{failure.Status},{address}", false);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            if (failure is IOException && (failure.HResult & 0xFFFF) == SharingViolation) entry.sub++;
            LoggerHelper.Error($"download file :{address}\nexcept:{failure.Message}", false);
        }
        Count(-counted);
        return false;
    }

    /// <summary>Streams an answer into a file; false when it was stopped on the way.</summary>
    private bool Receive(string address, string temp, ref long counted)
    {
        using var file = File.Create(temp);
        using var body = WebWorker.Open(address, 0, AnswerMs, ReadMs);
        var piece = new byte[PieceLength];
        int read;
        while (!stop && (read = body.Read(piece)) > 0)
        {
            counted += read;
            Count(read);
            file.Write(piece, 0, read);
        }
        return !stop;
    }

    /// <summary>
    /// Whether the file is the published one. Scripts and tables without a checksum are refused: nothing would show
    /// where they come from.
    /// </summary>
    private static bool Checksum(VerData entry, string path)
    {
        if (entry.ck.Length == 0)
        {
            if (!entry.IsCritical) return true;
            LoggerHelper.Error($"refused {entry.tp} file without checksum:{entry.id}", false);
            return false;
        }
        return CommonUtil.Md5File(path) == entry.ck;
    }

    private static void Store(VerData entry, string temp, string target)
    {
        if (entry.IsPacked)
        {
            StoredFile.Unpack(temp, target);
            File.Delete(temp);
        }
        else
        {
            File.Move(temp, target, true);
        }
    }
}
