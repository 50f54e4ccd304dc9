using System.Globalization;
using System.Reflection;
using SQLitePCL;

namespace zub.config;

/// <summary>Reads records out of the configuration database. A record type is named like its table.</summary>
public sealed class ConfigAsset
{
    private static ConfigAsset? instance;

    private sqlite3? db;

    public static ConfigAsset Instance => instance ??= new ConfigAsset();

    public bool ready => db != null;

    public void Open(string path)
    {
        if (db != null) return;
        Batteries_V2.Init();
        var result = raw.sqlite3_open_v2(path, out var opened, raw.SQLITE_OPEN_READONLY, null);
        if (result != raw.SQLITE_OK) throw new IOException("Error with opening database " + path + "!");
        db = opened;
    }

    public void Dispose()
    {
        db?.Dispose();
        instance = null;
    }

    public T? GetById<T>(int id)
        where T : class, new() => ready ? getByField<T>("id", id).FirstOrDefault() : null;

    public List<T> GetAll<T>()
        where T : class, new() => [.. WalkAll<T>()];

    public List<T> GetAll<T>(int id)
        where T : class, new() => getByField<T>("id", id);

    /// <summary>All records whose field has this value.</summary>
    public List<T> getByField<T>(string fieldName, int value)
        where T : class, new()
    {
        var column = typeof(T).GetField(fieldName)?.Name ?? throw new ArgumentException("no column " + fieldName);
        return [.. Read<T>($" where {column}={value.ToString(CultureInfo.InvariantCulture)}")];
    }

    public IEnumerable<T> WalkAll<T>()
        where T : class, new() => Read<T>("");

    private IEnumerable<T> Read<T>(string condition)
        where T : class, new()
    {
        if (db == null) yield break;
        if (raw.sqlite3_prepare_v2(db, "select * from " + typeof(T).Name + condition, out var rows) != raw.SQLITE_OK)
        {
            throw new IOException(raw.sqlite3_errmsg(db).utf8_to_string());
        }
        using (rows)
        {
            while (raw.sqlite3_step(rows) == raw.SQLITE_ROW) yield return ReadRow<T>(rows);
        }
    }

    private static T ReadRow<T>(sqlite3_stmt row)
        where T : new()
    {
        var record = new T();
        for (var i = 0; i < raw.sqlite3_column_count(row); i++)
        {
            if (typeof(T).GetField(raw.sqlite3_column_name(row, i).utf8_to_string()) is { } field) Fill(record, field, row, i);
        }
        return record;
    }

    private static void Fill(object record, FieldInfo field, sqlite3_stmt row, int column)
    {
        object value = raw.sqlite3_column_text(row, column).utf8_to_string() ?? "";
        if (field.FieldType == typeof(int)) value = raw.sqlite3_column_int(row, column);
        else if (field.FieldType == typeof(float)) value = (float)raw.sqlite3_column_double(row, column);
        else if (field.FieldType == typeof(float[])) value = Numbers((string)value);
        field.SetValue(record, value);
    }

    private static float[] Numbers(string list) =>
        [.. list.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(item => float.Parse(item, CultureInfo.InvariantCulture))];
}
