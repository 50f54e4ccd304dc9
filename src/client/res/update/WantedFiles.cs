using SQLiteWrapper;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>Files that are fetched while the game runs, because somebody needs them.</summary>
internal static class WantedFiles
{
    private const int Tries = 2;

    private static readonly Dictionary<string, Task<FetchResult>> running = [];

    /// <summary>Fetches a file and notes that it is here. All who ask for one that is on its way wait for the same.</summary>
    public static Task<FetchResult> Fetch(VerData entry, string address)
    {
        lock (running)
        {
            if (running.TryGetValue(entry.id, out var same)) return same;
            return running[entry.id] = Task.Run(() => FetchNow(entry, address));
        }
    }

    private static FetchResult FetchNow(VerData entry, string address)
    {
        try
        {
            if (entry.pos == ResPos.LOCAL) return FetchResult.Fetched;
            var result = FetchResult.Failed;
            // What an interrupted download has left may be of an older file. The second try begins anew then.
            for (var i = 0; i < Tries && result == FetchResult.Failed; i++)
            {
                result = FileDownload.Fetch(entry, address, static _ => { }, static () => false, resumes: true);
            }
            if (result == FetchResult.Fetched) VersionTable.KeepLocal(entry);
            return result;
        }
        catch (SqliteException failure)
        {
            LoggerHelper.Error($"update db error:{entry.id} {failure.Message}", false);
            return FetchResult.Fetched;
        }
        finally
        {
            lock (running) running.Remove(entry.id);
        }
    }
}
