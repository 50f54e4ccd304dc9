namespace SQLiteWrapper;

/// <summary>
/// SQLite's C functions, by the name without the leading "I". Connections and statements are native handles, zero
/// meaning none; texts that come back belong to SQLite until the next step of their statement.
/// </summary>
public interface ISqliteInterface
{
    int Isqlite3_open(string filename, out nint database);

    int Isqlite3_open_v2(string filename, out nint database, int flags, string? vfs);

    int Isqlite3_close(nint database);

    int Isqlite3_exec(nint database, string sql, nint callback, nint argument, out string? error);

    nint Isqlite3_errmsg(nint database);

    /// <summary>Prepares the first statement of a text and tells how many bytes come after it.</summary>
    int Isqlite3_prepare_v2(nint database, ReadOnlySpan<byte> sql, out nint statement, out int tail);

    int Isqlite3_step(nint statement);

    int Isqlite3_column_count(nint statement);

    nint Isqlite3_column_name(nint statement, int column);

    int Isqlite3_column_type(nint statement, int column);

    int Isqlite3_column_int(nint statement, int column);

    double Isqlite3_column_double(nint statement, int column);

    nint Isqlite3_column_text(nint statement, int column);

    nint Isqlite3_column_blob(nint statement, int column);

    int Isqlite3_column_bytes(nint statement, int column);

    int Isqlite3_bind_text(nint statement, int parameter, string value);

    int Isqlite3_bind_int64(nint statement, int parameter, long value);

    int Isqlite3_finalize(nint statement);
}
