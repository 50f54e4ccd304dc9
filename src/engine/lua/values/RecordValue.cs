/*
 * Copies a struct of up to four floats to and from a Lua table. The functions split and join
 * translate between the struct and a span of parts, where part i belongs to fields[i]. Cost checks
 * that each field is a number, and Read relies on that check. The place must be an absolute stack
 * index, because PushPart pushes the key before it looks into the table.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>Vectors, colours and rectangles, which scripts hold as tables of their fields with the functions of their class.</summary>
internal sealed class RecordValue<T>(string[] fields, RecordValue<T>.Split split, RecordValue<T>.Join join) : LuaValue<T>
    where T : struct
{
    private readonly byte[][] keys = [.. fields.Select(System.Text.Encoding.UTF8.GetBytes)];

    public delegate void Split(T value, Span<float> parts);

    public delegate T Join(ReadOnlySpan<float> parts);

    public override int Cost(LuaState s, int at)
    {
        if (lua_type(s.L, at) != LUA_TTABLE) return Unfit;
        foreach (var key in keys)
        {
            if (!PushPart(s, at, key)) return Unfit;
            lua_pop(s.L, 1);
        }
        return 0;
    }

    public override void Push(LuaState s, T value)
    {
        Span<float> parts = stackalloc float[4];
        split(value, parts);
        lua_createtable(s.L, 0, keys.Length);
        for (var i = 0; i < keys.Length; i++)
        {
            LuaText.Push(s.L, keys[i]);
            lua_pushnumber(s.L, parts[i]);
            lua_rawset(s.L, -3);
        }
        if (s.PushRecordClass(typeof(T))) lua_setmetatable(s.L, -2);
    }

    public override T Read(LuaState s, int at)
    {
        Span<float> parts = stackalloc float[4];
        for (var i = 0; i < keys.Length; i++)
        {
            // Cost has found the number present; without it nothing would be left on the stack,
            // and the pop below would take a value of the caller.
            PushPart(s, at, keys[i]);
            parts[i] = (float)lua_tonumber(s.L, -1);
            lua_pop(s.L, 1);
        }
        return join(parts[..keys.Length]);
    }

    /// <summary>Puts a field on the stack if it is a number.</summary>
    private static bool PushPart(LuaState s, int at, byte[] key)
    {
        LuaText.Push(s.L, key);
        lua_rawget(s.L, at);
        if (lua_type(s.L, -1) == LUA_TNUMBER) return true;
        lua_pop(s.L, 1);
        return false;
    }
}
