using static zub.res.VerData;

namespace zub.res;

/// <summary>
/// Fetches the files of one update on several workers and then merges downloaded tables. The main thread polls it
/// once a frame for finished entries and progress.
/// </summary>
public sealed partial class DownResThread(List<VerData> datas, int threadCount)
{
    private const int Tries = 3;

    private static readonly Lock lockobj = new();

    private readonly Stack<VerData> loaded = [];
    private readonly long totalContentLen = datas.Sum(entry => (long)entry.len);
    private int threadCount = threadCount;
    private int curIdx;
    private long downedContentLen;
    private volatile bool isReady;
    private volatile bool stop;
    private volatile bool isRefused;

    /// <summary>Whether the workers, or later the merge, are done.</summary>
    public bool ready => isReady;

    /// <summary>After the downloads: no file failed. After the merge: every table was replaced.</summary>
    public bool success { get; private set; }

    /// <summary>Entries whose tries all failed. To be read when the workers are done.</summary>
    public List<VerData> failed { get; } = [];

    /// <summary>Whether the disk did not take a file.</summary>
    public bool IsRefused => isRefused;

    /// <summary>Finished table updates. To be read when the workers are done.</summary>
    public List<VerData> loadedDb { get; } = [];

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
            isReady = true;
        }
    }

    /// <summary>One try at one file.</summary>
    public bool downFile(VerData entry)
    {
        var result = FileDownload.Fetch(entry, Count, () => stop);
        if (result == FetchResult.Refused) isRefused = true;
        return result == FetchResult.Fetched;
    }

    /// <summary>Whether a file is the published one; another one is deleted.</summary>
    public static bool Checksum(VerData entry, string path) => FileDownload.Checksum(entry, path);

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
}
