using System.Runtime.InteropServices;
using static Engine.LuaApi;

namespace Engine;

/// <summary>
/// The native objects that scripts hold: each is one userdata as long as Lua keeps it. An object pushed again while its
/// old userdata waits for Lua's finaliser gets a new one in a new place, so the old one gives back only its own. <paramref name="userdata"/> is a table with weak values, which
/// holds the userdata by place.
/// </summary>
internal sealed unsafe class LuaObjects(LuaState state, LuaTable userdata)
{
    private const long Mark = 0x4c616e7465726e;

    private readonly Dictionary<object, int> places = new(ReferenceEqualityComparer.Instance);
    private readonly List<object?> held = [null];
    private readonly Stack<int> free = [];

    public int Count => held.Count - 1 - free.Count;


    public void Push(object? o)
    {
        var L = state.L;
        if (!o.Alive())
        {
            lua_pushnil(L);
            return;
        }
        lua_rawgeti(L, LUA_REGISTRYINDEX, userdata.Reference);
        if (places.TryGetValue(o, out var place))
        {
            lua_rawgeti(L, -1, place);
            if (lua_type(L, -1) == LUA_TUSERDATA)
            {
                lua_remove(L, -2);
                return;
            }
            lua_pop(L, 1);
        }
        PushNew(o);
        lua_remove(L, -2);
    }

    /// <summary>The object, alive or destroyed, whose userdata lies there; null for anything else.</summary>
    public object? At(int at)
    {
        var L = state.L;
        if (lua_type(L, at) != LUA_TUSERDATA || lua_objlen(L, at) != (nuint)sizeof(Block)) return null;
        var block = (Block*)lua_touserdata(L, at);
        return block->Mark == Mark ? held[block->Place] : null;
    }

    /// <summary>Lua's collector has ended a userdata.</summary>
    public void Release(nint block)
    {
        var place = ((Block*)block)->Place;
        if (held[place] is not { } o) return;
        var isLast = places.TryGetValue(o, out var current) && current == place;
        if (isLast) places.Remove(o);
        held[place] = null;
        free.Push(place);
        if (isLast) (o as IOwnedByScripts)?.Dispose();
    }

    /// <summary>Above the table of userdata on the stack.</summary>
    private void PushNew(object o)
    {
        var L = state.L;
        state.PushObjectClass(o.GetType());
        // This may run the collector, which gives places back.
        var block = (Block*)lua_newuserdata(L, (nuint)sizeof(Block));
        if (!free.TryPop(out var place))
        {
            place = held.Count;
            held.Add(null);
        }
        *block = new Block { Mark = Mark, Place = place };
        held[place] = o;
        places[o] = place;

        lua_insert(L, -2);
        lua_setmetatable(L, -2);
        lua_pushvalue(L, -1);
        lua_rawseti(L, -3, place);
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Block
    {
        public long Mark;
        public int Place;
    }
}
