/*
 * Hands lists and arrays to scripts by reference, and copies a table given in their place into a
 * new array or List, so native changes to that copy do not reach the table. ReadItem checks each
 * item before converting it and names the first misfit in a LuaError.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>Lists and arrays: scripts hold them by reference, and may pass a table of fitting items instead.</summary>
internal sealed class ListValue<T, TItem> : LuaValue<T>
    where T : class, IEnumerable<TItem>
{
    public override string Name => "list of " + LuaValue<TItem>.Only.Name;

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) switch
    {
        LUA_TNIL => 0,
        LUA_TTABLE => Conversion,
        LUA_TUSERDATA when s.Objects.At(at) is T => 0,
        _ => Unfit,
    };

    public override void Push(LuaState s, T? value) => s.Objects.Push(value);

    public override T? Read(LuaState s, int at)
    {
        if (lua_type(s.L, at) != LUA_TTABLE) return s.Objects.At(at) as T;
        var items = new TItem[(int)lua_objlen(s.L, at)];
        // Lua counts from 1, so items[0] comes from index 1.
        for (var i = 0; i < items.Length; i++) items[i] = ReadItem(s, at, i + 1)!;
        return typeof(T).IsArray ? (T)(object)items : (T)(object)new List<TItem>(items);
    }

    private static TItem? ReadItem(LuaState s, int table, int index)
    {
        lua_rawgeti(s.L, table, index);
        // An absolute place, since the item's converter may push values of its own.
        var at = lua_gettop(s.L);
        if (LuaValue<TItem>.Only.Cost(s, at) == Unfit) throw new LuaError($"item {index} is {Describe(s, at)}, not {LuaValue<TItem>.Only.Name}");
        var item = LuaValue<TItem>.Only.Read(s, at);
        lua_pop(s.L, 1);
        return item;
    }
}
