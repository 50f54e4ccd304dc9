using Engine;
using SQLiteWrapper;
using zub.config;
using zub.ui.view;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>
/// The local table that tells of every known file which version is in use and where it lies. It may be closed while a
/// worker writes; whatever the worker writes then fails.
/// </summary>
public sealed class VersionTable : IDisposable
{
    private const string Create = "create table if not exists ver(id primary key,ck,pos,sub integer,tp integer,len integer)";

    /// <summary>Where the client keeps the table.</summary>
    public static string DefaultPath => Folders.Data + "/ver.ini";

    private static readonly Lock keeping = new();

    private readonly SQLiteBase db;
    private readonly Lock inUse = new();
    private bool inTransaction;

    /// <summary>Opens the table, made when missing, and reads all its rows.</summary>
    public VersionTable(string path)
    {
        db = Open(path, false);
        try
        {
            db.ExecuteNonQuery(Create);
            dbVer = Read(db);
        }
        catch
        {
            db.CloseDatabase();
            throw;
        }
    }

    /// <summary>
    /// Opens the table; one that cannot be read makes way for an empty one. The stored lists go with it, so that the next
    /// check finds what is missing.
    /// </summary>
    public static VersionTable OpenOrRenew(string path)
    {
        try
        {
            return new VersionTable(path);
        }
        catch (SqliteException failure) when (SQLiteBase.IsDamaged(path))
        {
            LoggerHelper.Error($"the version table is damaged and begins anew:{failure.Message}", false);
            File.Delete(path);
            File.Delete(path + "-journal");
            ForgetLists();
            return new VersionTable(path);
        }
    }

    /// <summary>Deletes the lists that were applied last.</summary>
    public static void ForgetLists()
    {
        var ending = InitConfig.IsShowMini ? "_mini" : "";
        foreach (var list in (string[])["ver_data", "ver_db", "ver_res"])
        {
            File.Delete($"{Folders.Data}/{list}{ending}.info");
            File.Delete($"{Folders.Data}/{list}{ending}.dat");
        }
    }

    /// <summary>The rows by file id, kept equal to the table by every write.</summary>
    public Dictionary<string, VerData> dbVer { get; }

    /// <summary>The rows of a table that somebody else writes; none when the file is missing.</summary>
    public static Dictionary<string, VerData>? ReadFrom(string path)
    {
        if (!File.Exists(path)) return null;
        var db = Open(path, true);
        try
        {
            return Read(db);
        }
        finally
        {
            db.CloseDatabase();
        }
    }

    /// <summary>Notes fetched files, here and in the table on disk, one caller after the other. Any thread.</summary>
    public static void KeepLocal(params ReadOnlySpan<VerData> entries)
    {
        lock (keeping)
        {
            var db = Open(DefaultPath, false);
            try
            {
                db.ExecuteNonQuery(Create);
                db.ExecuteNonQuery("begin");
                foreach (var entry in entries)
                {
                    entry.pos = ResPos.LOCAL;
                    Write(db, entry);
                }
                db.ExecuteNonQuery("commit");
            }
            finally
            {
                db.CloseDatabase();
            }
        }
    }

    public void updateVerDb(VerData entry)
    {
        lock (inUse) Write(db, entry);
        dbVer[entry.id] = entry.clone();
    }

    public void beginTrans()
    {
        lock (inUse)
        {
            db.ExecuteNonQuery("begin");
            inTransaction = true;
        }
    }

    public void endTrans()
    {
        lock (inUse)
        {
            db.ExecuteNonQuery("commit");
            inTransaction = false;
        }
    }

    /// <summary>Undoes what was written since the transaction began, in the file and here.</summary>
    public void Rollback()
    {
        lock (inUse)
        {
            if (!inTransaction) return;
            GiveUp();
            dbVer.Clear();
            foreach (var (id, entry) in Read(db)) dbVer[id] = entry;
        }
    }

    public void Dispose()
    {
        lock (inUse)
        {
            if (inTransaction) GiveUp();
            db.CloseDatabase();
        }
    }

    /// <summary>A full disk has ended the transaction already.</summary>
    private void GiveUp()
    {
        inTransaction = false;
        try
        {
            db.ExecuteNonQuery("rollback");
        }
        catch (SqliteException)
        {
            // Nothing is left to undo.
        }
    }

    /// <summary>Whoever finds the table in use waits for a while.</summary>
    private static SQLiteBase Open(string path, bool readOnly)
    {
        var db = new SQLiteBase(path, readOnly);
        db.ExecuteNonQuery("pragma busy_timeout=5000");
        return db;
    }

    private static void Write(SQLiteBase db, VerData entry) => db.ExecuteNonQuery(
        "insert into ver(id,ck,len,tp,pos,sub) values(?,?,?,?,?,?) "
        + "on conflict(id) do update set ck=excluded.ck,len=excluded.len,tp=excluded.tp,pos=excluded.pos,sub=excluded.sub",
        entry.id, entry.ck, entry.len, (int)entry.tp, (int)entry.pos, entry.sub);

    private static Dictionary<string, VerData> Read(SQLiteBase db)
    {
        var entries = new Dictionary<string, VerData>();
        using var rows = db.ExecuteQuery("select * from ver");
        while (rows.Step())
        {
            var entry = new VerData();
            rows.ReadRow((name, val, _) => Store(entry, name, val));
            if (IsId(entry.id)) entries[entry.id] = entry;
        }
        return entries;
    }

    private static void Store(VerData entry, string? column, SqlValue val)
    {
        switch (column)
        {
            case "id": entry.id = SqlUtil.SafeGetStr(val); break;
            case "ck": entry.ck = SqlUtil.SafeGetStr(val); break;
            case "len": entry.len = SqlUtil.SafeGetInt(val); break;
            case "tp": entry.tp = (ResType)SqlUtil.SafeGetInt(val); break;
            case "pos": entry.pos = (ResPos)SqlUtil.SafeGetInt(val); break;
            case "sub": entry.sub = SqlUtil.SafeGetInt(val); break;
            case "priority": entry.priority = SqlUtil.SafeGetInt(val); break;
        }
    }
}
