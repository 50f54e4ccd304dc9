/*
 * Lets scripts use a Dictionary by reference, or copies a table into a new one, so later changes
 * to the copy do not reach the table. Get, Set and Count work on the live map and return how many
 * results they left on the stack. Keys and items are converted by Fitting, which throws a LuaError
 * for a misfit.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>Maps: scripts hold them by reference, and may pass a table of fitting keys and items instead.</summary>
internal sealed class MapValue<TKey, TItem> : LuaValue<Dictionary<TKey, TItem>>, ILuaMap
    where TKey : notnull
{
    public override string Name => $"map of {LuaValue<TItem>.Only.Name}";

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) switch
    {
        LUA_TNIL => 0,
        LUA_TTABLE => Conversion,
        LUA_TUSERDATA when s.Objects.At(at) is Dictionary<TKey, TItem> => 0,
        _ => Unfit,
    };

    public override void Push(LuaState s, Dictionary<TKey, TItem>? value) => s.Objects.Push(value);

    public override Dictionary<TKey, TItem>? Read(LuaState s, int at)
    {
        if (lua_type(s.L, at) != LUA_TTABLE) return s.Objects.At(at) as Dictionary<TKey, TItem>;
        var map = new Dictionary<TKey, TItem>();
        // lua_next puts the key here and its item one above; the item alone is popped, since the
        // next call needs the key.
        var key = lua_gettop(s.L) + 1;
        lua_pushnil(s.L);
        while (lua_next(s.L, at) != 0)
        {
            // Keys that turn into the same native key overwrite each other: with text keys, 1 and
            // "1" both become "1".
            map[KeyAt(s, key)] = ItemAt(s, key + 1);
            lua_pop(s.L, 1);
        }
        return map;
    }

    public int Get(LuaState s)
    {
        // A key of the wrong type counts as absent. Nil is caught first because it fits a text
        // key, and a Dictionary throws on a null key.
        if (lua_type(s.L, 2) == LUA_TNIL || LuaValue<TKey>.Only.Cost(s, 2) == Unfit) return 0;
        if (!Self(s).TryGetValue(KeyAt(s, 2), out var item)) return 0;
        LuaValue<TItem>.Only.Push(s, item);
        return 1;
    }

    public int Set(LuaState s)
    {
        if (lua_type(s.L, 3) == LUA_TNIL) Self(s).Remove(KeyAt(s, 2));
        else Self(s)[KeyAt(s, 2)] = ItemAt(s, 3);
        return 0;
    }

    public int Count(LuaState s)
    {
        lua_pushnumber(s.L, Self(s).Count);
        return 1;
    }

    private static Dictionary<TKey, TItem> Self(LuaState s) => s.Self<Dictionary<TKey, TItem>>("item");

    /// <summary>A copy is read where a number may have to become a text, which would end the walk over a table.</summary>
    private static TKey KeyAt(LuaState s, int at)
    {
        lua_pushvalue(s.L, at);
        var key = Fitting<TKey>(s, lua_gettop(s.L), "key");
        lua_pop(s.L, 1);
        return key;
    }

    private static TItem ItemAt(LuaState s, int at) => Fitting<TItem>(s, at, "item");

    private static T Fitting<T>(LuaState s, int at, string what) => LuaValue<T>.Only.Cost(s, at) != Unfit
        ? LuaValue<T>.Only.Read(s, at)!
        : throw new LuaError($"{what} is {Describe(s, at)}, not {LuaValue<T>.Only.Name}");
}
