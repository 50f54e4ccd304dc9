using SQLitePCL;
using static Engine.LuaApi;

namespace Engine;

/// <summary>A database that a script opened. It closes with the script's interpreter at the latest.</summary>
internal sealed class SqliteDatabase : IDisposable
{
    private readonly LuaState owner;
    private readonly sqlite3 database;
    private readonly HashSet<SqliteStatement> statements = [];

    public SqliteDatabase(LuaState owner, sqlite3 database)
    {
        (this.owner, this.database) = (owner, database);
        owner.Own(this);
    }

    [Lua]
    public bool isopen() => !database.IsInvalid;

    [Lua]
    public int close()
    {
        Dispose();
        return raw.SQLITE_OK;
    }

    public void Dispose()
    {
        if (database.IsInvalid) return;
        foreach (var statement in statements.ToArray()) statement.finalize();
        owner.Disown(this);
        raw.sqlite3_close_v2(database);
    }

    [Lua]
    public int errcode() => raw.sqlite3_errcode(Open);

    [Lua]
    public string errmsg() => raw.sqlite3_errmsg(Open).utf8_to_string();

    [Lua]
    public int changes() => raw.sqlite3_changes(Open);

    [Lua]
    public int total_changes() => raw.sqlite3_total_changes(Open);

    [Lua]
    public long last_insert_rowid() => raw.sqlite3_last_insert_rowid(Open);

    [Lua]
    public int busy_timeout(int ms) => raw.sqlite3_busy_timeout(Open, ms);

    /// <summary>
    /// exec(sql, listener, data) runs all statements of a text. The listener gets the data and of each row the number of
    /// columns, their values and their names; any answer but 0 or nil ends the work.
    /// </summary>
    [Lua]
    public int exec(LuaState s, int count)
    {
        var sql = TakeSql(s);
        using var listener = lua_type(s.L, 3) == LUA_TFUNCTION ? new LuaFunction(s, 3) : null;
        var code = raw.SQLITE_OK;
        while (sql.Length > 0 && code == raw.SQLITE_OK)
        {
            code = raw.sqlite3_prepare_v2(Open, sql, out var prepared, out sql);
            if (code != raw.SQLITE_OK || prepared.IsInvalid) continue;
            using var statement = Add(prepared, endsWithItsRows: true);
            code = Walk(s, listener, statement);
        }
        lua_pushnumber(s.L, code);
        return 1;
    }

    /// <summary>The statement; or nil and the code of the error.</summary>
    [Lua]
    public SqliteStatement? prepare(string sql, out int code)
    {
        code = raw.sqlite3_prepare_v2(Open, sql, out var prepared, out _);
        return code == raw.SQLITE_OK ? Add(prepared, endsWithItsRows: false) : null;
    }

    /// <summary>For a loop over the rows as tables by column name.</summary>
    [Lua]
    public int nrows(LuaState s, int count) => Loop(s, SqliteStatement.NextNamed);

    /// <summary>For a loop over the rows as arrays.</summary>
    [Lua]
    public int rows(LuaState s, int count) => Loop(s, SqliteStatement.NextArray);

    /// <summary>For a loop over the rows as separate values.</summary>
    [Lua]
    public int urows(LuaState s, int count) => Loop(s, SqliteStatement.NextValues);

    internal void Remove(SqliteStatement statement) => statements.Remove(statement);

    private sqlite3 Open => database.IsInvalid ? throw new LuaError("the database is closed") : database;

    private static string TakeSql(LuaState s) =>
        lua_type(s.L, 2) == LUA_TSTRING ? LuaText.Read(s.L, 2) : throw new LuaError("a text of SQL is expected, got " + LuaValue.Describe(s, 2));

    /// <summary>Goes through all rows, unless the listener has had enough.</summary>
    private static int Walk(LuaState s, LuaFunction? listener, SqliteStatement rows)
    {
        while (true)
        {
            var code = rows.step();
            if (code != raw.SQLITE_ROW) return code == raw.SQLITE_DONE ? raw.SQLITE_OK : code;
            if (listener != null && !Tell(s, listener, rows)) return raw.SQLITE_ABORT;
        }
    }

    private static bool Tell(LuaState s, LuaFunction listener, SqliteStatement row)
    {
        using var frame = new LuaFrame(s, listener.Reference);
        lua_pushvalue(s.L, 4);
        lua_pushnumber(s.L, row.columns());
        row.PushArray(s);
        row.PushNames(s);
        frame.Run(4, 1);
        return lua_tonumber(s.L, frame.First) == 0;
    }

    private int Loop(LuaState s, LuaCall next)
    {
        if (raw.sqlite3_prepare_v2(Open, TakeSql(s), out var prepared, out _) != raw.SQLITE_OK) throw new LuaError(errmsg());
        s.PushFunction(next);
        s.Objects.Push(Add(prepared, endsWithItsRows: true));
        return 2;
    }

    private SqliteStatement Add(sqlite3_stmt prepared, bool endsWithItsRows)
    {
        var statement = new SqliteStatement(this, prepared, endsWithItsRows);
        statements.Add(statement);
        return statement;
    }
}
