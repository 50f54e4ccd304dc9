using static Engine.LuaApi;

namespace Engine;

/// <summary>A table of the scripts. Reading a released one gives null, writing to it does nothing.</summary>
public sealed class LuaTable : LuaHandle
{
    internal LuaTable(LuaState state, int at)
        : base(state, at)
    {
    }

    internal LuaTable(LuaState closed)
        : base(closed)
    {
    }

    public int Length
    {
        get
        {
            if (!IsLive) return 0;
            Push(State);
            var length = (int)lua_objlen(State.L, -1);
            lua_pop(State.L, 1);
            return length;
        }
    }

    public object? this[string key]
    {
        get => Get(key);
        set => Set(key, value);
    }

    public object? this[int key]
    {
        get => Get(key);
        set => Set(key, value);
    }

    /// <summary>A further handle of the same table, released on its own.</summary>
    public LuaTable Share()
    {
        if (!IsLive) return this;
        Push(State);
        var twin = new LuaTable(State, -1);
        lua_pop(State.L, 1);
        return twin;
    }

    /// <summary>Stores a new, empty table under the key.</summary>
    public LuaTable NewTable(string key) => StoreNew(key);

    public LuaTable NewTable(int key) => StoreNew(key);

    /// <summary>The values from 1 to the length.</summary>
    public object?[] ToArray()
    {
        var values = new object?[Length];
        if (values.Length == 0) return values;
        Push(State);
        for (var i = 0; i < values.Length; i++)
        {
            lua_rawgeti(State.L, -1, i + 1);
            values[i] = LuaValue<object>.Only.Read(State, lua_gettop(State.L));
            lua_pop(State.L, 1);
        }
        lua_pop(State.L, 1);
        return values;
    }

    /// <summary>All keys and values in their text forms, as Lua writes them. Two keys of one text are an error.</summary>
    public Dictionary<string, string> ToTexts()
    {
        var texts = new Dictionary<string, string>();
        foreach (var (key, value) in Pairs()) texts.Add(State.Text(key), State.Text(value));
        return texts;
    }

    /// <summary>The entries as they are now.</summary>
    public IEnumerable<(object Key, object? Value)> Pairs()
    {
        if (!IsLive) return [];
        var pairs = new List<(object, object?)>();
        Push(State);
        var table = lua_gettop(State.L);
        lua_pushnil(State.L);
        while (lua_next(State.L, table) != 0)
        {
            pairs.Add((LuaValue<object>.Only.Read(State, table + 1)!, LuaValue<object>.Only.Read(State, table + 2)));
            lua_pop(State.L, 1);
        }
        lua_pop(State.L, 1);
        return pairs;
    }

    /// <summary>The raw bytes of a string, which need not be text.</summary>
    public byte[]? Bytes(string key)
    {
        if (!IsLive) return null;
        Push(State);
        LuaValue<string>.Only.Push(State, key);
        lua_rawget(State.L, -2);
        var bytes = lua_type(State.L, -1) == LUA_TSTRING ? LuaText.Bytes(State.L, lua_gettop(State.L)).ToArray() : null;
        lua_pop(State.L, 2);
        return bytes;
    }

    public LuaFunction? GetFunction(string name)
    {
        var found = Get(name);
        if (found is not LuaFunction) (found as LuaHandle)?.Dispose();
        return found as LuaFunction;
    }

    private object? Get<TKey>(TKey key)
    {
        if (!IsLive) return null;
        Push(State);
        LuaValue<TKey>.Only.Push(State, key);
        lua_rawget(State.L, -2);
        // Only what a table lacks itself can come from its metatable, and that may run a script.
        var inherits = lua_type(State.L, -1) == LUA_TNIL && lua_getmetatable(State.L, -2) != 0;
        var value = inherits ? null : LuaValue<object>.Only.Read(State, lua_gettop(State.L));
        lua_pop(State.L, inherits ? 3 : 2);
        return inherits ? State.Helpers.Get.Call(this, key) : value;
    }

    private void Set<TKey>(TKey key, object? value)
    {
        if (IsLive) State.Helpers.Set.Ask<LuaTable, TKey, object?, object?>(this, key, value);
    }

    private LuaTable StoreNew<TKey>(TKey key)
    {
        if (!IsLive) return this;
        var table = State.NewTable();
        Set(key, table);
        return table;
    }
}
