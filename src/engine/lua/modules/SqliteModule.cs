using SQLitePCL;
using static Engine.LuaApi;

namespace Engine;

/// <summary>The module <c>lsqlite3</c> as scripts see it, over the database library that native code uses.</summary>
internal static class SqliteModule
{
    [Lua] public const int OK = raw.SQLITE_OK;
    [Lua] public const int ERROR = raw.SQLITE_ERROR;
    [Lua] public const int BUSY = raw.SQLITE_BUSY;
    [Lua] public const int READONLY = raw.SQLITE_READONLY;
    [Lua] public const int CORRUPT = raw.SQLITE_CORRUPT;
    [Lua] public const int CANTOPEN = raw.SQLITE_CANTOPEN;
    [Lua] public const int CONSTRAINT = raw.SQLITE_CONSTRAINT;
    [Lua] public const int MISUSE = raw.SQLITE_MISUSE;
    [Lua] public const int NOTADB = raw.SQLITE_NOTADB;
    [Lua] public const int ROW = raw.SQLITE_ROW;
    [Lua] public const int DONE = raw.SQLITE_DONE;
    [Lua] public const int OPEN_READONLY = raw.SQLITE_OPEN_READONLY;
    [Lua] public const int OPEN_READWRITE = raw.SQLITE_OPEN_READWRITE;
    [Lua] public const int OPEN_CREATE = raw.SQLITE_OPEN_CREATE;

    [Lua]
    public static string version() => raw.sqlite3_libversion().utf8_to_string();

    /// <summary>
    /// open(path, flags): the database; or nil, the code and the text of the error. Scripts must reach the file. One that they
    /// may not write is opened for reading, whatever the flags say.
    /// </summary>
    [Lua]
    public static int open(LuaState s, int count)
    {
        if (lua_type(s.L, 1) != LUA_TSTRING) throw new LuaError("'open' takes the path of a database");
        var flags = count > 1 ? (int)lua_tonumber(s.L, 2) & (OPEN_READONLY | OPEN_READWRITE | OPEN_CREATE) : OPEN_READWRITE | OPEN_CREATE;
        var path = ScriptFiles.Reach(LuaText.Read(s.L, 1));
        return Open(s, path, ScriptFiles.Find(path, writes: true) == null ? OPEN_READONLY : flags);
    }

    [Lua]
    public static int open_memory(LuaState s, int count) => Open(s, ":memory:", OPEN_READWRITE | OPEN_CREATE);

    private static int Open(LuaState s, string path, int flags)
    {
        var code = raw.sqlite3_open_v2(path, out var database, flags, null);
        if (code == OK)
        {
            raw.sqlite3_set_authorizer(database, Permit, null);
            s.Objects.Push(new SqliteDatabase(s, database));
            return 1;
        }
        lua_pushnil(s.L);
        lua_pushnumber(s.L, code);
        LuaText.Push(s.L, raw.sqlite3_errstr(code).utf8_to_string());
        raw.sqlite3_close_v2(database);
        return 3;
    }

    /// <summary>
    /// A statement may attach files that scripts may write, by their full paths, since SQLite would look for others elsewhere.
    /// Its own work attaches a file without a name.
    /// </summary>
    private static int Permit(object data, int action, string? subject, string? detail, string? database, string? cause) => action switch
    {
        raw.SQLITE_ATTACH when subject is not ("" or ":memory:") && (subject == null || ScriptFiles.Find(subject, writes: true) != subject) => raw.SQLITE_DENY,
        raw.SQLITE_PRAGMA when subject is "temp_store_directory" or "data_store_directory" => raw.SQLITE_DENY,
        _ => OK,
    };
}
