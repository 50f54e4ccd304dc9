using CommonLib.zlib;
using Engine;
using SQLiteWrapper;
using zub.config;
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

    /// <summary>What packed files unpack to: the lists tell only the checksum of the packed form.</summary>
    private const string CreateUnpacked = "create table if not exists unpacked(ck primary key,md5)";

    private const string WriteRow =
        "insert into ver(id,ck,len,tp,pos,sub) values(?,?,?,?,?,?) "
        + "on conflict(id) do update set ck=excluded.ck,len=excluded.len,tp=excluded.tp,pos=excluded.pos,sub=excluded.sub";

    private const string WriteUnpacked = "insert or replace into unpacked(ck,md5) values(?,?)";

    /// <summary>Where the client keeps the table.</summary>
    public static string DefaultPath => Folders.Data + "/ver.ini";

    private static readonly Lock keeping = new();

    private readonly SQLiteBase db;
    private readonly Lock inUse = new();
    private readonly Dictionary<string, string> unpacked = [];
    private bool inTransaction;

    /// <summary>Opens the table, made when missing, and reads all its rows. What breaks off in the middle would look like a shorter one.</summary>
    public VersionTable(string path)
    {
        db = Open(path, false);
        try
        {
            Make("ver", Create, WriteRow);
            Make("unpacked", CreateUnpacked, WriteUnpacked);
            if (SQLiteBase.IsDamaged(path)) throw new SqliteException($"The version table {path} is damaged.");
            dbVer = Read(db);
            using var texts = db.ExecuteQuery("select ck,md5 from unpacked");
            while (texts.Step()) unpacked[texts.Value(0).Text] = texts.Value(1).Text;
        }
        catch
        {
            db.CloseDatabase();
            throw;
        }
    }

    /// <summary>
    /// Opens the table; one that cannot be read makes way for an empty one. Lists that tell of lost rows or of a lost
    /// configuration database are forgotten, so that the next check begins with what came with the application. Takes its
    /// time: both databases are read whole.
    /// </summary>
    public static VersionTable OpenOrRenew(string path)
    {
        var table = OpenOrMake(path);
        try
        {
            if (table.dbVer.Count == 0) VersionLists.Forget();
            if (SQLiteBase.IsDamaged(GameFiles.DatabasePath)) SQLiteBase.Delete(GameFiles.DatabasePath);
            if (!File.Exists(GameFiles.DatabasePath)) VersionLists.ForgetDatabase();
            return table;
        }
        catch
        {
            table.Dispose();
            throw;
        }
    }

    /// <summary>Forgets all files and lists, so that the next start checks and fetches what is not as published.</summary>
    public static void ForgetAll()
    {
        SQLiteBase.Delete(DefaultPath);
        VersionLists.Forget();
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

    /// <summary>The checksum of what a packed file with that mark unpacks to, as far as somebody has noted it. Any thread.</summary>
    public static string? UnpackedOf(string mark)
    {
        var db = Open(DefaultPath, true);
        try
        {
            using var found = db.ExecuteQuery("select md5 from unpacked where ck=?", mark);
            return found.Step() ? found.Value(0).Text : null;
        }
        finally
        {
            db.CloseDatabase();
        }
    }

    /// <summary>Notes fetched files, here and in the table on disk, one caller after the other. Any thread.</summary>
    public static void KeepLocal(params ReadOnlySpan<VerData> entries)
    {
        foreach (var entry in entries) entry.pos = ResPos.LOCAL;
        WriteBeside(entries);
    }

    /// <summary>Without its checksum an entry differs from every list, so that the next check fetches its file. Any thread.</summary>
    public static void Distrust(VerData entry)
    {
        entry = entry.clone();
        entry.ck = "";
        WriteBeside(entry);
    }

    /// <summary>Writes into the table on disk, whoever else has it open.</summary>
    private static void WriteBeside(params ReadOnlySpan<VerData> entries)
    {
        lock (keeping)
        {
            var db = Open(DefaultPath, false);
            try
            {
                db.ExecuteNonQuery(Create);
                db.ExecuteNonQuery("begin");
                foreach (var entry in entries) Write(db, entry);
                db.ExecuteNonQuery("commit");
            }
            finally
            {
                db.CloseDatabase();
            }
        }
    }

    private static VersionTable OpenOrMake(string path)
    {
        try
        {
            return new VersionTable(path);
        }
        catch (SqliteException failure) when (SQLiteBase.IsDamaged(path))
        {
            LoggerHelper.Error($"the version table is damaged and begins anew:{failure.Message}", false);
            SQLiteBase.Delete(path);
            return new VersionTable(path);
        }
    }

    public void updateVerDb(VerData entry)
    {
        lock (inUse) Write(db, entry);
        dbVer[entry.id] = entry.clone();
    }

    /// <summary>Notes that the file of an entry has come into the persistent folder.</summary>
    public void KeepHere(VerData entry)
    {
        entry.pos = ResPos.LOCAL;
        updateVerDb(entry);
        if (entry.tp is ResType.DATA or ResType.LUA) NoteUnpacked(entry.Mark, CommonUtil.Md5File(GameFiles.PathOf(entry)));
    }

    /// <summary>
    /// Whether the file of an entry is on this machine and as published, as far as its length tells; one that is stored
    /// unpacked is read whole. Tables that were merged are no longer needed.
    /// </summary>
    public bool HasWhole(VerData entry)
    {
        if (entry.tp == ResType.DATA_UPDATE) return true;
        var path = GameFiles.PathOf(entry);
        if (!entry.IsPacked) return new FileInfo(path) is { Exists: true } file && file.Length == entry.len || GameFiles.Md5Of(path) == entry.ck;

        if (GameFiles.Md5Of(path) is not { } md5) return false;
        if (unpacked.TryGetValue(entry.Mark, out var known)) return md5 == known;
        if (CommonUtil.Md5Sum(ZlibUtil.Compress(File.ReadAllBytes(path))!) != entry.ck) return false;
        NoteUnpacked(entry.ck, md5);
        return true;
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

    /// <summary>Makes a table unless it is there. One that does not take the rows of today makes way for an empty one.</summary>
    private void Make(string name, string create, string write)
    {
        db.ExecuteNonQuery(create);
        try
        {
            // Prepares the statement, and writes nothing.
            db.ExecuteNonQuery("explain " + write);
        }
        catch (SqliteException failure)
        {
            LoggerHelper.Error($"the table {name} has another form and begins anew:{failure.Message}", false);
            db.ExecuteNonQuery("drop table " + name);
            db.ExecuteNonQuery(create);
        }
    }

    private void NoteUnpacked(string mark, string md5)
    {
        lock (inUse) db.ExecuteNonQuery(WriteUnpacked, mark, md5);
        unpacked[mark] = md5;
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
        WriteRow, entry.id, entry.ck, entry.len, (int)entry.tp, (int)entry.pos, entry.sub);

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
