using CommonLib.zlib;
using Engine;
using zub.ui.view;
using static zub.res.VerData;

namespace zub.res;

/// <summary>The published lists of files. A failure to bring the version table into line with one is raised and leaves the table as it was.</summary>
internal static class VersionLists
{
    /// <summary>Their names as they are published. <see cref="Database"/> is the one with scripts and tables.</summary>
    public const string Interface = "ver_data", Resources = "ver_res", Database = "ver_db";

    /// <summary>Those of this build, each with the place from which its files come.</summary>
    public static (string Name, ResPos Remote)[] All =>
        [(Named(Interface), ResPos.REMOTE_DATA), (Named(Resources), ResPos.REMOTE_RES), (Named(Database), ResPos.REMOTE_DB)];

    /// <summary>Forgets what was applied, so that the next check begins with what came with the application.</summary>
    public static void Forget()
    {
        foreach (var (list, _) in All) Forget(list);
    }

    public static void ForgetDatabase() => Forget(Named(Database));

    /// <summary>
    /// Takes over the list that came with the application, and unpacks its data files. The progress is told as the
    /// number of unpacked files and of all. A data file that came damaged is still to fetch.
    /// </summary>
    public static void ApplyPackaged(VersionTable table, string list, byte[] dat, Action<int, int> progress)
    {
        var fromDatabaseList = list == Named(Database);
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
                if (!fromDatabaseList && entry.IsFetchedLater && table.dbVer.GetValueOrDefault(entry.id) is { pos: ResPos.LOCAL }) return;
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
            var path = Folders.Packaged + "/" + entry.GetFileName();
            if (GameFiles.Md5Of(path) is { } found && (entry.ck is "" || entry.ck == found))
            {
                WholeFile.Write(Folders.Data + "/" + entry.GetFileName(), unpacked => ZlibUtil.Decompress(path, unpacked));
                table.KeepHere(entry);
                continue;
            }
            entry.pos = ResPos.REMOTE_DB;
            table.updateVerDb(entry);
        }
    }

    /// <summary>
    /// Marks what a published list names and this machine lacks as still to fetch. The configuration database itself changes
    /// only through table updates, as long as it is there.
    /// </summary>
    public static void ApplyPublished(VersionTable table, byte[] dat, ResPos remote) =>
        InTransaction(table, () => VersionList.walkVerData(dat, entry =>
        {
            if (entry.id == DownResThread.dbhash && File.Exists(GameFiles.DatabasePath)) return;
            var known = table.dbVer.GetValueOrDefault(entry.id);
            if (known != null && known.ck == entry.ck && known.tp == entry.tp && (GameFiles.PathOf(known).Length == 0 || table.HasWhole(known))) return;
            entry.pos = PlaceOf(entry) ?? remote;
            table.updateVerDb(entry);
        }));

    /// <summary>Where a package lies exactly as published, whatever the table says: it may have been lost.</summary>
    private static ResPos? PlaceOf(VerData entry)
    {
        foreach (var place in (ResPos[])[ResPos.LOCAL, ResPos.ORIG])
        {
            entry.pos = place;
            if (GameFiles.IsPublished(entry, GameFiles.PathOf(entry))) return place;
        }
        return null;
    }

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

    /// <summary>Small builds have shorter lists.</summary>
    private static string Named(string list) => InitConfig.IsShowMini ? list + "_mini" : list;

    private static void Forget(string list)
    {
        WholeFile.Delete($"{Folders.Data}/{list}.info");
        WholeFile.Delete($"{Folders.Data}/{list}.dat");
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
