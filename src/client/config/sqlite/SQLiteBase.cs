using System.Runtime.InteropServices;
using System.Text;
using Engine;
using zub.util;

namespace SQLiteWrapper;

/// <summary>A connection to one SQLite file.</summary>
public sealed class SQLiteBase
{
    public const int SQL_OK = 0;
    public const int SQL_BUSY = 5;
    public const int SQL_ROW = 100;
    public const int SQL_DONE = 101;
    public const int SQLITE_OPEN_READONLY = 1;
    public const int SQLITE_OPEN_READWRITE = 2;
    public const int SQLITE_OPEN_CREATE = 4;

    /// <summary>SQLite's own numbers of its storage types. Cells are handed on as INT, FLOAT or TEXT only.</summary>
    public enum SQLiteDataTypes
    {
        INT = 1,
        FLOAT,
        TEXT,
        BLOB,
        NULL,
    }

    public SQLiteBase()
    {
    }

    public SQLiteBase(string baseName, bool bReadonly) => OpenDatabase(baseName, bReadonly);

    /// <summary>The native calls of every connection.</summary>
    public static ISqliteInterface sqliteInterface { get; set; } = new SqliteInterface();

    /// <summary>The native connection, zero when closed.</summary>
    public nint database { get; private set; }

    private string LastError => PointerToString(sqliteInterface.Isqlite3_errmsg(database)) ?? "";

    /// <summary>
    /// Whether something is there and is no whole database with tables. Reads all of it, opened for writing, so that SQLite
    /// first takes back what a killed process began. What somebody else holds locked counts as whole.
    /// </summary>
    public static bool IsDamaged(string path)
    {
        if (!Path.Exists(path)) return false;
        var db = new SQLiteBase();
        try
        {
            db.OpenDatabase(path, false);
            db.ExecuteNonQuery("pragma busy_timeout=5000");
            // From here on nobody can lock it.
            if (sqliteInterface.Isqlite3_exec(db.database, "begin; select 1 from sqlite_master", 0, 0, out _) == SQL_BUSY) return false;
            using var tables = db.ExecuteQuery("select 1 from sqlite_master where type='table'");
            if (!tables.Step()) return true;
            using var found = db.ExecuteQuery("pragma quick_check(1)");
            return !found.Step() || found.Value(0).Text != "ok";
        }
        catch (SqliteException)
        {
            return true;
        }
        finally
        {
            db.CloseDatabase();
        }
    }

    /// <summary>Deletes a database, and what SQLite has beside it: it would write that into the next one of the name.</summary>
    public static void Delete(string path)
    {
        WholeFile.Delete(path);
        WholeFile.Delete(path + "-journal");
    }

    public void OpenDatabase(string baseName, bool bReadonly)
    {
        var flags = bReadonly ? SQLITE_OPEN_READONLY : SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE;
        var result = sqliteInterface.Isqlite3_open_v2(baseName, out var opened, flags, null);
        if (result != SQL_OK)
        {
            sqliteInterface.Isqlite3_close(opened);
            throw new SqliteException($"Error with opening database {baseName}!");
        }
        database = opened;
    }

    public void CloseDatabase()
    {
        if (database == 0) return;
        sqliteInterface.Isqlite3_close(database);
        database = 0;
    }

    /// <summary>Runs every statement of a text without values.</summary>
    public void ExecuteNonQuery(string query)
    {
        if (sqliteInterface.Isqlite3_exec(database, query, 0, 0, out _) != SQL_OK) throw NonQueryFailure(query);
    }

    /// <summary>Runs one statement, its values bound in order to its "?" places. A text that holds more is refused.</summary>
    public void ExecuteNonQuery(string query, params ReadOnlySpan<SqlValue> values)
    {
        if (!TryPrepare(query, values, out var statement, out var rest)) throw NonQueryFailure(query);
        try
        {
            if (!string.IsNullOrWhiteSpace(rest)) throw new SqliteException($"More than one statement in \"{query}\"!");
            int result;
            do result = sqliteInterface.Isqlite3_step(statement);
            while (result == SQL_ROW);
            if (result != SQL_DONE) throw NonQueryFailure(query);
        }
        finally
        {
            Dispose(statement);
        }
    }

    /// <summary>Prepares one query, its values bound in order to its "?" places. No row has been fetched yet.</summary>
    public SQliteDataReader ExecuteQuery(string query, params ReadOnlySpan<SqlValue> values)
    {
        if (TryPrepare(query, values, out var statement, out _)) return new SQliteDataReader(this, statement);

        var message = $"Error with executing  query: \"{query}\"!\n{LastError}";
        LoggerHelper.Error("检查数据异常 " + message, true);
        throw new SqliteException(message);
    }

    /// <summary>Fetches the next row; false when there is none.</summary>
    public bool Step(nint statement)
    {
        var result = sqliteInterface.Isqlite3_step(statement);
        if (result is SQL_ROW) return true;
        if (result is not SQL_DONE) LoggerHelper.Error("Rows cut off, reading the next one failed: " + LastError, true);
        return false;
    }

    /// <summary>Hands each column of the current row to <paramref name="cb"/>, in their order.</summary>
    public void ReadRow(nint statement, SQliteDataReader.OnReadField cb)
    {
        var count = sqliteInterface.Isqlite3_column_count(statement);
        for (var column = 0; column < count; column++)
        {
            var value = Value(statement, column);
            cb(PointerToString(sqliteInterface.Isqlite3_column_name(statement, column)), value, value.Type);
        }
    }

    public static string? PointerToString(nint text) => Marshal.PtrToStringUTF8(text);

    public void Dispose(nint statement) => sqliteInterface.Isqlite3_finalize(statement);

    /// <summary>One cell of the current row. A number wider than 32 bits gives its low 32 bits, NULL the empty text.</summary>
    internal static SqlValue Value(nint statement, int column)
    {
        var native = sqliteInterface;
        return (SQLiteDataTypes)native.Isqlite3_column_type(statement, column) switch
        {
            SQLiteDataTypes.INT => native.Isqlite3_column_int(statement, column),
            SQLiteDataTypes.FLOAT => native.Isqlite3_column_double(statement, column),
            SQLiteDataTypes.TEXT => PointerToString(native.Isqlite3_column_text(statement, column)),
            SQLiteDataTypes.BLOB => BlobText(statement, column),
            _ => "",
        };
    }

    private static unsafe string? BlobText(nint statement, int column)
    {
        var blob = sqliteInterface.Isqlite3_column_blob(statement, column);
        if (blob == 0) return null;
        var bytes = new ReadOnlySpan<byte>((void*)blob, sqliteInterface.Isqlite3_column_bytes(statement, column));
        var end = bytes.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? bytes : bytes[..end]);
    }

    private bool TryPrepare(string query, ReadOnlySpan<SqlValue> values, out nint statement, out string rest)
    {
        var text = Encoding.UTF8.GetBytes(query);
        var prepared = sqliteInterface.Isqlite3_prepare_v2(database, text, out statement, out var tail);
        rest = tail == 0 ? "" : Encoding.UTF8.GetString(text, text.Length - tail, tail);
        if (prepared != SQL_OK) return false;
        for (var i = 0; i < values.Length; i++)
        {
            var result = values[i].Type == SQLiteDataTypes.INT
                ? sqliteInterface.Isqlite3_bind_int64(statement, i + 1, values[i].Int)
                : sqliteInterface.Isqlite3_bind_text(statement, i + 1, values[i].Text);
            if (result == SQL_OK) continue;
            Dispose(statement);
            return false;
        }
        return true;
    }

    private SqliteException NonQueryFailure(string query) =>
        new($"Error with executing non-query: \"{query}\"!\n{LastError}");
}
