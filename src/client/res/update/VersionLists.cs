using Engine;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>Brings the version table into line with a list. A failure is raised and leaves the table as it was.</summary>
internal static class VersionLists
{
    private const string Database = "ver_db";

    /// <summary>
    /// Takes over the list that came with the application, and unpacks its data files. The progress is told as the
    /// number of unpacked files and of all.
    /// </summary>
    /// <param name="isLatest">Whether the content base has the same list; files that were fetched later may be newer otherwise.</param>
    public static void ApplyPackaged(VersionTable table, string list, byte[] dat, bool isLatest, Action<int, int> progress)
    {
        var fromDatabaseList = list.StartsWith(Database, StringComparison.Ordinal);
        var packed = new List<VerData>();
        InTransaction(table, () =>
        {
            if (fromDatabaseList) ForgetMerged(table);
            VersionList.walkVerData(dat, entry =>
            {
                if (fromDatabaseList && entry.tp == ResType.DATA)
                {
                    packed.Add(entry.clone());
                    return;
                }
                if (!fromDatabaseList && entry.IsFetchedLater && table.dbVer.GetValueOrDefault(entry.id) is { pos: ResPos.LOCAL } fetched
                    && (!isLatest || fetched.ck == entry.ck)) return;
                entry.pos = entry.tp switch
                {
                    ResType.MODEL_DOWN => ResPos.REMOTE_RES,
                    ResType.UI_DOWN => ResPos.REMOTE_DATA,
                    ResType.UI when fromDatabaseList => ResPos.REMOTE_DATA,
                    _ => ResPos.ORIG,
                };
                table.updateVerDb(entry);
            });
        });

        for (var i = 0; i < packed.Count; i++)
        {
            var entry = packed[i];
            progress(i + 1, packed.Count);
            StoredFile.Unpack(Folders.Packaged + "/" + entry.GetFileName(), Folders.Data + "/" + entry.GetFileName());
            entry.pos = ResPos.LOCAL;
            table.updateVerDb(entry);
        }
    }

    /// <summary>
    /// Marks what a published list changes as still to fetch. The configuration database itself changes only through
    /// table updates.
    /// </summary>
    public static void ApplyRemote(VersionTable table, byte[] dat, ResPos remote) =>
        InTransaction(table, () => VersionList.walkVerData(dat, entry =>
        {
            var known = table.dbVer.GetValueOrDefault(entry.id);
            if (entry.id == DownResThread.dbhash || known != null && known.ck == entry.ck && known.tp == entry.tp) return;
            entry.pos = remote;
            table.updateVerDb(entry);
        }));

    /// <summary>
    /// The application's own database takes the place of the one that updates were merged into. Without their checksums
    /// they differ from every list, so that they are fetched again when one names them.
    /// </summary>
    private static void ForgetMerged(VersionTable table)
    {
        foreach (var merged in table.dbVer.Values.Where(static entry => entry is { tp: ResType.DATA_UPDATE, pos: ResPos.LOCAL }).ToList())
        {
            merged.ck = "";
            table.updateVerDb(merged);
        }
    }

    private static void InTransaction(VersionTable table, Action change)
    {
        table.beginTrans();
        try
        {
            change();
            table.endTrans();
        }
        catch
        {
            table.Rollback();
            throw;
        }
    }
}
