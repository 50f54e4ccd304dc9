/*
 * Runs one prepared SQLite statement for a script: it binds values from the Lua stack, steps, and
 * pushes the columns of the current row. A loop gives Lua one of the Next functions together with
 * this object; Lua then calls that function for each row, and it finds the object on the stack,
 * steps it and pushes the row. Native calls other than finalizing first go through Open, which
 * throws once the handle is gone. The database holds its statements in a set, which finalize
 * leaves.
 */
using SQLitePCL;
using static Engine.LuaApi;

namespace Engine;

/// <summary>
/// A prepared statement of a script's database. Columns count from 0, parameters from 1. A loop over its rows leaves it
/// ready for the next one, unless it was made for this loop alone.
/// </summary>
internal sealed class SqliteStatement(SqliteDatabase database, sqlite3_stmt statement, bool endsWithItsRows) : IOwnedByScripts
{
    /// <summary>
    /// True for statements that the database makes for exec or for its own loops: no script
    /// variable holds them for reuse, so Next finalizes them instead of resetting them.
    /// </summary>
    private readonly bool ownsLoop = endsWithItsRows;

    [Lua]
    public bool isopen() => !statement.IsInvalid;

    [Lua]
    public int finalize()
    {
        // A repeated call ends here, so Dispose may follow finalize, or the closing of the
        // database.
        if (statement.IsInvalid) return raw.SQLITE_OK;
        // This changes the database's set, which is why its Dispose walks over a copy.
        database.Remove(this);
        // SQLite returns the error of the last failed step here. The statement is gone even then.
        return raw.sqlite3_finalize(statement);
    }

    /// <summary>Half-read rows would keep their tables locked.</summary>
    public void Dispose() => finalize();

    [Lua]
    public int step() => raw.sqlite3_step(Open);

    [Lua]
    public int reset() => raw.sqlite3_reset(Open);

    [Lua]
    public int columns() => raw.sqlite3_column_count(Open);

    [Lua]
    public string get_name(int column) => raw.sqlite3_column_name(Open, column).utf8_to_string();

    [Lua]
    public int bind_parameter_count() => raw.sqlite3_bind_parameter_count(Open);

    [Lua]
    public int bind(LuaState s, int count)
    {
        // Index 1 is the statement itself, 2 the parameter's number and 3 the value. A missing
        // value binds NULL.
        var code = Bind(s, (int)lua_tonumber(s.L, 2), 3);
        lua_pushnumber(s.L, code);
        return 1;
    }

    /// <summary>
    /// Bind stores a Lua string as text; this stores the bytes as a blob.
    /// </summary>
    [Lua]
    public int bind_blob(int parameter, byte[] value) => raw.sqlite3_bind_blob(Open, parameter, value);

    [Lua]
    public int bind_values(LuaState s, int count)
    {
        var code = raw.SQLITE_OK;
        // The value at index 2 goes to parameter 1: bind_values(7, "a") has a count of 3 and binds
        // 7 to parameter 1 and "a" to 2. The first failure ends the loop; earlier bindings stay.
        for (var at = 2; at <= count && code == raw.SQLITE_OK; at++) code = Bind(s, at - 1, at);
        lua_pushnumber(s.L, code);
        return 1;
    }

    /// <summary>Binds the named parameters to the fields of a table, and the unnamed ones to its items.</summary>
    [Lua]
    public int bind_names(LuaState s, int count)
    {
        if (lua_type(s.L, 2) != LUA_TTABLE) throw new LuaError("'bind_names' takes a table");
        var code = raw.SQLITE_OK;
        for (var i = 1; i <= bind_parameter_count() && code == raw.SQLITE_OK; i++)
        {
            if (raw.sqlite3_bind_parameter_name(Open, i).utf8_to_string() is { } name)
            {
                // SQLite gives the name with its prefix, so ":id" looks up the field "id".
                LuaText.Push(s.L, name.AsSpan(1));
                lua_rawget(s.L, 2);
            }
            else
            {
                // The item has the parameter's overall number: in "VALUES (:id, ?)" the unnamed
                // one is 2 and takes item 2, not item 1.
                lua_rawgeti(s.L, 2, i);
            }
            // A field that the table lacks was pushed as nil and binds NULL.
            code = Bind(s, i, lua_gettop(s.L));
            lua_pop(s.L, 1);
        }
        lua_pushnumber(s.L, code);
        return 1;
    }

    [Lua]
    public int get_value(LuaState s, int count)
    {
        PushColumn(s, (int)lua_tonumber(s.L, 2));
        return 1;
    }

    [Lua]
    public int get_values(LuaState s, int count) => PushArray(s);

    [Lua]
    public int get_uvalues(LuaState s, int count) => PushValues(s);

    [Lua]
    public int get_named_values(LuaState s, int count) => PushNamed(s);

    [Lua]
    public int get_names(LuaState s, int count) => PushNames(s);

    [Lua]
    public int nrows(LuaState s, int count) => Loop(s, NextNamed);

    [Lua]
    public int rows(LuaState s, int count) => Loop(s, NextArray);

    [Lua]
    public int urows(LuaState s, int count) => Loop(s, NextValues);

    /// <summary>
    /// After the last row there are 0 results, which Lua's for reads as nil, and so it ends.
    /// </summary>
    internal static int NextNamed(LuaState s, int count) => Next(s)?.PushNamed(s) ?? 0;

    internal static int NextArray(LuaState s, int count) => Next(s)?.PushArray(s) ?? 0;

    internal static int NextValues(LuaState s, int count) => Next(s)?.PushValues(s) ?? 0;

    internal int PushArray(LuaState s)
    {
        lua_createtable(s.L, columns(), 0);
        for (var i = 0; i < columns(); i++)
        {
            PushColumn(s, i);
            // The value lies on top and the table below it; column 0 becomes item 1. A NULL leaves
            // a hole, so the table's length need not be the number of columns.
            lua_rawseti(s.L, -2, i + 1);
        }
        return 1;
    }

    internal int PushNames(LuaState s)
    {
        lua_createtable(s.L, columns(), 0);
        for (var i = 0; i < columns(); i++)
        {
            LuaText.Push(s.L, get_name(i));
            lua_rawseti(s.L, -2, i + 1);
        }
        return 1;
    }

    /// <summary>The row to which a loop goes on; null after the last.</summary>
    private static SqliteStatement? Next(LuaState s)
    {
        // Lua hands the iterator the object that Loop returned as its second value.
        var statement = s.Self<SqliteStatement>("rows");
        var code = statement.step();
        if (code == raw.SQLITE_ROW) return statement;
        // The message is read first, since finalize and reset work on the same connection and can
        // change it.
        var problem = code == raw.SQLITE_DONE ? null : statement.Problem;
        // A reset keeps the bound values, so the script can loop again without binding anew.
        if (statement.ownsLoop) statement.finalize();
        else statement.reset();
        return problem == null ? null : throw new LuaError(problem);
    }

    /// <summary>
    /// Closing the database finalizes its statements, so the database is asked which of the two was
    /// the cause.
    /// </summary>
    private sqlite3_stmt Open => !statement.IsInvalid ? statement
        : throw new LuaError(database.isopen() ? "the statement is finalized" : "the database is closed");

    private string Problem => database.errmsg();

    private int Loop(LuaState s, LuaCall next)
    {
        s.PushFunction(next);
        s.Objects.Push(this);
        return 2;
    }

    private int PushNamed(LuaState s)
    {
        lua_createtable(s.L, 0, columns());
        for (var i = 0; i < columns(); i++)
        {
            LuaText.Push(s.L, get_name(i));
            PushColumn(s, i);
            // Key and value lie above the table, hence -3. Of two columns with the same name the
            // later one wins, and a NULL leaves the field absent.
            lua_rawset(s.L, -3);
        }
        return 1;
    }

    private int PushValues(LuaState s)
    {
        // Each column takes a slot of its own, and Lua guarantees a call only 20 free ones.
        lua_checkstack(s.L, columns());
        for (var i = 0; i < columns(); i++) PushColumn(s, i);
        return columns();
    }

    private void PushColumn(LuaState s, int column)
    {
        // Integers and reals both become Lua's doubles, exact for whole numbers up to 2^53. Text
        // and blobs both become strings of their bytes.
        switch (raw.sqlite3_column_type(Open, column))
        {
            case raw.SQLITE_NULL: lua_pushnil(s.L); break;
            case raw.SQLITE_INTEGER or raw.SQLITE_FLOAT: lua_pushnumber(s.L, raw.sqlite3_column_double(statement, column)); break;
            default: LuaText.Push(s.L, raw.sqlite3_column_blob(statement, column)); break;
        }
    }

    /// <summary>
    /// Whole numbers are stored as integers and others as reals: 3.0 becomes 3, while 2.5 stays
    /// 2.5. Infinity equals its own floor, but the range check sends it to the real branch.
    /// Booleans become 1 or 0.
    /// </summary>
    private int Bind(LuaState s, int parameter, int at) => lua_type(s.L, at) switch
    {
        <= LUA_TNIL => raw.sqlite3_bind_null(Open, parameter),
        LUA_TBOOLEAN => raw.sqlite3_bind_int(Open, parameter, lua_toboolean(s.L, at)),
        LUA_TNUMBER when lua_tonumber(s.L, at) is var number => number == Math.Floor(number) && Math.Abs(number) < long.MaxValue
            ? raw.sqlite3_bind_int64(Open, parameter, (long)number)
            : raw.sqlite3_bind_double(Open, parameter, number),
        LUA_TSTRING => raw.sqlite3_bind_text(Open, parameter, LuaText.Bytes(s.L, at)),
        _ => throw new LuaError($"a {LuaValue.Describe(s, at)} cannot be stored in a database"),
    };
}
