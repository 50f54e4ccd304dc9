/*
 * Forwards each call to the native function of the same name and hands its result code back
 * unchanged, so judging success is left to the caller. Strings going in are marshalled as UTF-8;
 * text coming out, apart from the error of exec, stays a native pointer for the caller to decode.
 * The usual path is open, prepare, bind, step, read columns, finalize, close. The class keeps no
 * state of its own between calls.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace SQLiteWrapper;

/// <summary>The calls into the one SQLite library that native code and the Lua scripts share.</summary>
public sealed partial class SqliteInterface : ISqliteInterface
{
    private const string Library = "e_sqlite3";

    /// <summary>Tells SQLite to copy a bound text before the call returns.</summary>
    private const nint CopyText = -1;

    public int Isqlite3_open(string filename, out nint database) => sqlite3_open(filename, out database);

    public int Isqlite3_open_v2(string filename, out nint database, int flags, string? vfs) =>
        sqlite3_open_v2(filename, out database, flags, vfs);

    /// <summary>
    /// A zero handle does nothing. While a statement of the connection is not finalized, SQLite
    /// answers busy and leaves the connection open.
    /// </summary>
    public int Isqlite3_close(nint database) => sqlite3_close(database);

    public int Isqlite3_exec(nint database, string sql, nint callback, nint argument, out string? error)
    {
        var result = sqlite3_exec(database, sql, callback, argument, out var text);
        // The message is copied before its memory is released. Without an error the pointer is
        // zero, which gives null here and makes sqlite3_free do nothing.
        error = Marshal.PtrToStringUTF8(text);
        sqlite3_free(text);
        return result;
    }

    public nint Isqlite3_errmsg(nint database) => sqlite3_errmsg(database);

    public unsafe int Isqlite3_prepare_v2(nint database, ReadOnlySpan<byte> sql, out nint statement, out int tail)
    {
        fixed (byte* text = sql)
        {
            var result = sqlite3_prepare_v2(database, text, sql.Length, out statement, out var rest);
            // The pointer to the rest is good only while the text is pinned, so it becomes a count
            // of bytes here. In "select 1; select 2", 18 bytes, it stands after the semicolon at
            // 9, and the tail is 18 - 9 = 9.
            tail = rest == null ? 0 : (int)(text + sql.Length - rest);
            return result;
        }
    }

    public int Isqlite3_step(nint statement) => sqlite3_step(statement);

    public int Isqlite3_column_count(nint statement) => sqlite3_column_count(statement);

    public nint Isqlite3_column_name(nint statement, int column) => sqlite3_column_name(statement, column);

    /// <summary>
    /// Ask for the type before reading the cell as text, as a conversion leaves the type undefined.
    /// </summary>
    public int Isqlite3_column_type(nint statement, int column) => sqlite3_column_type(statement, column);

    public int Isqlite3_column_int(nint statement, int column) => sqlite3_column_int(statement, column);

    public double Isqlite3_column_double(nint statement, int column) => sqlite3_column_double(statement, column);

    public nint Isqlite3_column_text(nint statement, int column) => sqlite3_column_text(statement, column);

    public nint Isqlite3_column_blob(nint statement, int column) => sqlite3_column_blob(statement, column);

    public int Isqlite3_column_bytes(nint statement, int column) => sqlite3_column_bytes(statement, column);

    /// <summary>
    /// The length counts UTF-8 bytes, not characters: "é" is one character but two bytes. The
    /// marshalled buffer lives only for this call, hence the copy. Parameters count from 1, columns
    /// from 0.
    /// </summary>
    public int Isqlite3_bind_text(nint statement, int parameter, string value) =>
        sqlite3_bind_text(statement, parameter, value, Encoding.UTF8.GetByteCount(value), CopyText);

    public int Isqlite3_bind_int64(nint statement, int parameter, long value) =>
        sqlite3_bind_int64(statement, parameter, value);

    /// <summary>
    /// Releases the statement even when it returns an error, which is then that of the last step.
    /// </summary>
    public int Isqlite3_finalize(nint statement) => sqlite3_finalize(statement);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sqlite3_open(string filename, out nint database);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sqlite3_open_v2(string filename, out nint database, int flags, string? vfs);

    [LibraryImport(Library)]
    private static partial int sqlite3_close(nint database);

    /// <summary>
    /// The error stays a raw pointer because a marshalled string would be released by the runtime's
    /// allocator, while this memory needs sqlite3_free.
    /// </summary>
    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sqlite3_exec(nint database, string sql, nint callback, nint argument, out nint error);

    [LibraryImport(Library)]
    private static partial void sqlite3_free(nint memory);

    [LibraryImport(Library)]
    private static partial nint sqlite3_errmsg(nint database);

    [LibraryImport(Library)]
    private static unsafe partial int sqlite3_prepare_v2(nint database, byte* sql, int lengthInBytes, out nint statement, out byte* tail);

    [LibraryImport(Library)]
    private static partial int sqlite3_step(nint statement);

    [LibraryImport(Library)]
    private static partial int sqlite3_column_count(nint statement);

    [LibraryImport(Library)]
    private static partial nint sqlite3_column_name(nint statement, int column);

    // These three only read a value that the last step has fetched, so they may skip the switch to native mode.
    [LibraryImport(Library), SuppressGCTransition]
    private static partial int sqlite3_column_type(nint statement, int column);

    [LibraryImport(Library), SuppressGCTransition]
    private static partial int sqlite3_column_int(nint statement, int column);

    [LibraryImport(Library), SuppressGCTransition]
    private static partial double sqlite3_column_double(nint statement, int column);

    /// <summary>
    /// May convert the value and allocate, so it keeps the ordinary switch to native mode.
    /// </summary>
    [LibraryImport(Library)]
    private static partial nint sqlite3_column_text(nint statement, int column);

    [LibraryImport(Library)]
    private static partial nint sqlite3_column_blob(nint statement, int column);

    [LibraryImport(Library)]
    private static partial int sqlite3_column_bytes(nint statement, int column);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sqlite3_bind_text(nint statement, int parameter, string value, int lengthInBytes, nint lifetime);

    [LibraryImport(Library)]
    private static partial int sqlite3_bind_int64(nint statement, int parameter, long value);

    [LibraryImport(Library)]
    private static partial int sqlite3_finalize(nint statement);
}
