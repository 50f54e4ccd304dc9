using Engine;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>
/// Fetches files on a worker of its own, the important ones first, and goes on where it was interrupted. What it has
/// fetched it notes in the version table when nothing else is left to do.
/// </summary>
public sealed partial class ResDownloader
{
    private const int MostAtOnce = 10;
    private const int IdleMs = 50;

    private readonly Lock lockobj = new();
    private readonly LinkedList<DownItem> items = [];
    private readonly List<string> loaded = [];

    /// <summary>Fetched and not noted yet; the worker's own.</summary>
    private readonly List<VerData> toUpdate = [];

    private bool downAll;
    private volatile bool stop;

    public void Start() => new Thread(Work) { IsBackground = true, Name = nameof(ResDownloader) }.Start();

    /// <summary>Ends the worker after its current piece; what has arrived of a file is kept for the next time.</summary>
    public void Stop() => stop = true;

    /// <summary>Asks for a file. One that waits already gets the new priority; the first in the queue stays the first.</summary>
    public DownItem Load(VerData verData, int priority)
    {
        lock (lockobj)
        {
            loaded.Add(verData.id);
            if (items.FirstOrDefault(item => item.verData.id == verData.id) is { } waiting)
            {
                if (waiting.priority == priority) return waiting;
                items.Remove(waiting);
            }
            var added = new DownItem(verData, priority);
            var before = items.First;
            while (before?.Next is { } next && next.Value.priority >= priority) before = next;
            if (before == null) items.AddFirst(added);
            else items.AddAfter(before, added);
            return added;
        }
    }

    /// <summary>Asks once for all models that are still on the content bases.</summary>
    public void DownAll()
    {
        if (downAll || VersionTable.ReadFrom(VersionTable.DefaultPath) is not { } entries) return;
        downAll = true;
        foreach (var entry in entries.Values)
        {
            if (entry.tp == ResType.MODEL_DOWN && ContentBases.Of(entry.pos) != null) Load(entry, 0);
        }
    }

    /// <summary>Writes the ids of all files that were asked for into a file of the persistent folder.</summary>
    public void Dump()
    {
        lock (lockobj) File.WriteAllLines(Folders.Data + "/files.txt", loaded);
    }

    private void Work()
    {
        while (!stop)
        {
            if (Next() is { } item) Fetch(item);
            else if (!UpdateDb()) Thread.Sleep(IdleMs);
        }
        while (UpdateDb())
        {
        }
    }

    private DownItem? Next()
    {
        lock (lockobj)
        {
            var first = items.First?.Value;
            if (first != null) items.RemoveFirst();
            return first;
        }
    }

    private void Fetch(DownItem item)
    {
        var success = FileDownload.Fetch(item.verData, static _ => { }, () => stop, resumes: true) == FetchResult.Fetched;
        if (success)
        {
            item.verData.pos = ResPos.LOCAL;
            toUpdate.Add(item.verData);
        }
        item.End(success);
    }

    /// <summary>Notes some of the fetched files; false when there was nothing to note, or it failed.</summary>
    private bool UpdateDb()
    {
        if (toUpdate.Count == 0) return false;
        var some = toUpdate.Take(MostAtOnce).ToArray();
        try
        {
            VersionTable.KeepLocal(some);
            toUpdate.RemoveRange(0, some.Length);
            return true;
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("update db error:" + failure, false);
            return false;
        }
    }
}
