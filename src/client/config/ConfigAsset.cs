using SQLiteWrapper;

namespace zub.config;

/// <summary>
/// Reads the configuration database. Records found by one key are kept and shared, so nobody changes them; records of
/// lists and conditions belong to the caller.
/// </summary>
public sealed class ConfigAsset
{
    private const string defaultId = "id";

    private static ConfigAsset? instance;
    private static int recordTypes;

    private readonly RecordCache<int> configIntCache = new();
    private readonly RecordCache<string> configStrCache = new();
    private SQLiteBase? db;
    private string cacheListName = "";
    private object? cacheList;

    private ConfigAsset()
    {
    }

    public static ConfigAsset Instance => instance ??= new ConfigAsset();

    public bool ready => db != null;

    private SQLiteBase Database => db ?? throw new InvalidOperationException("The configuration database is not open.");

    /// <summary>Opens the database read-only; an open one stays.</summary>
    public void Open(string path) => db ??= new SQLiteBase(path, true);

    public void Dispose()
    {
        db?.CloseDatabase();
        db = null;
        if (instance == this) instance = null;
    }

    public string getId(string table) => AllCfgs.idMaps.TryGetValue(table, out var names) ? names[0] : defaultId;

    public T? GetById<T>(int id) where T : class, IConfigObj, new()
    {
        var records = configIntCache.Of<T>();
        if (records.TryGetValue(id, out var known)) return (T)known;
        if (db == null) return null;

        var record = First<T>($" where {getId(Table<T>.Name)}={id}");
        if (record != null) records[id] = record;
        return record;
    }

    /// <summary>Finds no record where <see cref="GetById{T}(int)"/> would fail.</summary>
    public T? GetById<T>(string id) where T : class, IConfigObj, new()
    {
        var records = configStrCache.Of<T>();
        if (records.TryGetValue(id, out var known)) return (T)known;
        if (db == null) return null;

        try
        {
            var record = First<T>($" where {getId(Table<T>.Name)}=?", id);
            if (record != null) records[id] = record;
            return record;
        }
        catch (SqliteException)
        {
            return null;
        }
    }

    public T? GetById<T>(int id, int secondId) where T : class, IConfigObj, new() => ByTwo<T>(id, secondId);

    public T? GetById<T>(string id, string secondId) where T : class, IConfigObj, new() => ByTwo<T>(id, secondId);

    public T? GetById<T>(int id, int secondId, int thirdId) where T : class, IConfigObj, new()
    {
        if (db == null) return null;
        var names = KeyNames<T>(3, "no third id in ");
        try
        {
            return First<T>($" where {names[0]}={id} and {names[1]}={secondId} and {names[2]}={thirdId}");
        }
        catch (SqliteException)
        {
            return null;
        }
    }

    /// <summary>All records; the list of the last table read this way is kept and shared.</summary>
    public List<T> GetAll<T>() where T : class, IConfigObj, new()
    {
        if (cacheListName == Table<T>.Name) return (List<T>)cacheList!;
        var records = Select<T>("");
        cacheList = records;
        cacheListName = Table<T>.Name;
        return records;
    }

    /// <summary>All records of a key, or those read before a failure.</summary>
    public List<T> GetAll<T>(int id) where T : class, IConfigObj, new()
    {
        var records = new List<T>();
        if (db == null) return records;
        try
        {
            Select(records, $" where {getId(Table<T>.Name)}={id}");
        }
        catch (SqliteException)
        {
            // The query has logged why; the caller goes on with what there is.
        }
        return records;
    }

    public List<T> GetAll<T>(string id) where T : class, IConfigObj, new() =>
        Select<T>($" where {getId(Table<T>.Name)}=?", id);

    /// <summary>
    /// Records that meet an SQL condition of the caller's own columns and constants; values from elsewhere go into "?".
    /// </summary>
    public List<T> GetByCond<T>(string cond, params ReadOnlySpan<SqlValue> values) where T : class, IConfigObj, new() =>
        Select<T>(" where " + cond, values);

    public List<T> getByField<T>(string fieldName, int value) where T : class, IConfigObj, new() =>
        Select<T>($" where {Known<T>(fieldName)}={value}");

    public List<T> getByField<T>(string fieldName, string value) where T : class, IConfigObj, new() =>
        Select<T>($" where {Known<T>(fieldName)}=?", value);

    public int GetLen<T>() where T : class, IConfigObj, new()
    {
        if (db == null) return 0;
        using var rows = db.ExecuteQuery("select count(*) from " + Table<T>.Name);
        return rows.Step() ? (int)rows.Value(0).Int : 0;
    }

    /// <summary>Every row in turn, always in the same record: copy what you need before you go on.</summary>
    public IEnumerable<T> WalkAll<T>() where T : class, IConfigObj, new() => Walk<T>("");

    public IEnumerable<T> WalkByFirstId<T>(int id) where T : class, IConfigObj, new() =>
        Walk<T>($" where {getId(Table<T>.Name)}={id}");

    public IEnumerator<T> WalkByFirstId<T>(string id) where T : class, IConfigObj, new() =>
        Walk<T>($" where {getId(Table<T>.Name)}=?", id).GetEnumerator();

    /// <summary>Reads a whole table into the cache of single records and tells how many it holds then.</summary>
    public int CacheAll<T>() where T : class, IConfigObj, new()
    {
        var key = typeof(T).GetProperty(getId(Table<T>.Name));
        if (key == null) return 0;

        var byNumber = key.PropertyType == typeof(int);
        var numbers = byNumber ? configIntCache.Renew<T>() : [];
        var texts = byNumber ? [] : configStrCache.Renew<T>();
        try
        {
            foreach (var record in Select<T>(""))
            {
                if (byNumber) numbers[(int)key.GetValue(record)!] = record;
                else texts[key.GetValue(record)?.ToString() ?? ""] = record;
            }
        }
        catch (Exception failure) when (failure is SqliteException or InvalidOperationException)
        {
            // The query has logged why; what was read stays.
        }
        return numbers.Count + texts.Count;
    }

    private static string Known<T>(string column) where T : IConfigObj =>
        ConfigTables.Find(Table<T>.Name)?.Has(column) == true
            ? column
            : throw new ArgumentException($"no column {column} in {Table<T>.Name}");

    private static string[] KeyNames<T>(int count, string tooFew) where T : IConfigObj
    {
        var names = AllCfgs.idMaps[Table<T>.Name];
        return names.Length >= count ? names : throw new InvalidOperationException(tooFew + Table<T>.Name);
    }

    private T? ByTwo<T>(SqlValue id, SqlValue secondId) where T : class, IConfigObj, new()
    {
        if (db == null) return null;
        var names = KeyNames<T>(2, "no second id in ");
        return First<T>($" where {names[0]}=? and {names[1]}=?", id, secondId);
    }

    private T? First<T>(string condition, params ReadOnlySpan<SqlValue> values) where T : class, IConfigObj, new()
    {
        using var rows = Database.ExecuteQuery(Table<T>.Query + condition, values);
        if (!rows.Step()) return null;
        var record = new T();
        record.Read(rows);
        return record;
    }

    private List<T> Select<T>(string condition, params ReadOnlySpan<SqlValue> values) where T : class, IConfigObj, new()
    {
        var records = new List<T>();
        Select(records, condition, values);
        return records;
    }

    private void Select<T>(List<T> into, string condition, params ReadOnlySpan<SqlValue> values)
        where T : class, IConfigObj, new()
    {
        using var rows = Database.ExecuteQuery(Table<T>.Query + condition, values);
        while (rows.Step())
        {
            var record = new T();
            record.Read(rows);
            into.Add(record);
        }
    }

    private IEnumerable<T> Walk<T>(string condition, params SqlValue[] values) where T : class, IConfigObj, new()
    {
        if (db == null) yield break;
        using var rows = db.ExecuteQuery(Table<T>.Query + condition, values);
        var record = new T();
        while (rows.Step())
        {
            record.Read(rows);
            yield return record;
        }
    }

    /// <summary>What is fixed for a record type. The slot numbers the types, so that a look-up needs no name.</summary>
    private static class Table<T> where T : IConfigObj
    {
        public static readonly string Name = typeof(T).Name;
        public static readonly string Query = "select * from " + Name;
        public static readonly int Slot = recordTypes++;
    }

    /// <summary>For each table the records found so far, by their key.</summary>
    private sealed class RecordCache<TKey> where TKey : notnull
    {
        private Dictionary<TKey, IConfigObj>?[] tables = [];

        public Dictionary<TKey, IConfigObj> Of<T>() where T : IConfigObj
        {
            var slot = Table<T>.Slot;
            return slot < tables.Length && tables[slot] is { } records ? records : Renew<T>();
        }

        public Dictionary<TKey, IConfigObj> Renew<T>() where T : IConfigObj
        {
            var slot = Table<T>.Slot;
            if (slot >= tables.Length) Array.Resize(ref tables, slot + 16);
            return tables[slot] = [];
        }
    }
}
