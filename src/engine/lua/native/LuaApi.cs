/*
 * Declares the constants and native functions through which managed code works on a Lua state,
 * mostly by pushing values on its stack and reading them by index. Positive indexes count from the
 * bottom, negative ones from the top, and those from LUA_REGISTRYINDEX down name places outside
 * the stack. The imports form two groups: the first skips the runtime's switch to native mode, so
 * a function that may block, collect or call back must stay in the second.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The part of Lua's own interface that the layer uses. Nothing here may raise a Lua error while managed code is on the
/// stack: Lua would jump over it and take the process down. So access that follows metatables is missing on purpose;
/// it goes through <see cref="LuaFrame"/>.
/// </summary>
internal static unsafe class LuaApi
{
    /// <summary>
    /// The table in which luaL_ref keeps values for managed code; LuaFrame fetches its functions
    /// from it.
    /// </summary>
    public const int LUA_REGISTRYINDEX = -10000;
    public const int LUA_GLOBALSINDEX = -10002;
    /// <summary>
    /// As the number of results it makes lua_pcall keep them all; the stack's top then tells how
    /// many came.
    /// </summary>
    public const int LUA_MULTRET = -1;
    public const int LUA_GCCOUNT = 3;

    /// <summary>
    /// The type at an index beyond the top. It lies below LUA_TNIL, so a test for &lt;= LUA_TNIL
    /// covers missing and nil alike.
    /// </summary>
    public const int LUA_TNONE = -1;
    public const int LUA_TNIL = 0;
    public const int LUA_TBOOLEAN = 1;
    public const int LUA_TLIGHTUSERDATA = 2;
    public const int LUA_TNUMBER = 3;
    public const int LUA_TSTRING = 4;
    public const int LUA_TTABLE = 5;
    public const int LUA_TFUNCTION = 6;
    public const int LUA_TUSERDATA = 7;

    private const string Lua = LuaLibrary.Name;

    /// <summary>
    /// Upvalues lie just below the globals: the first is at -10003.
    /// </summary>
    public static int lua_upvalueindex(int i) => LUA_GLOBALSINDEX - i;

    /// <summary>
    /// A negative top counts from the end: popping 1 sets it to -2, the value below the last.
    /// </summary>
    public static void lua_pop(nint L, int count) => lua_settop(L, -count - 1);

    // These return at once and never run the collector, so the runtime need not prepare for a call back.

    [DllImport(Lua), SuppressGCTransition]
    public static extern int lua_gettop(nint L);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_settop(nint L, int top);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_pushvalue(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_remove(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_insert(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern int lua_type(nint L, int at);

    /// <summary>
    /// Also true for a string that reads as a number; lua_type tells the two apart.
    /// </summary>
    [DllImport(Lua), SuppressGCTransition]
    public static extern int lua_isnumber(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern int lua_toboolean(nint L, int at);

    /// <summary>
    /// Gives 0 for what is no number, nil and missing values included.
    /// </summary>
    [DllImport(Lua), SuppressGCTransition]
    public static extern double lua_tonumber(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern nuint lua_objlen(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern nint lua_touserdata(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern nint lua_topointer(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_pushnil(nint L);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_pushboolean(nint L, int value);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_pushnumber(nint L, double value);

    /// <summary>
    /// Replaces the key on top with the value found, or with nil.
    /// </summary>
    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_rawget(nint L, int at);

    [DllImport(Lua), SuppressGCTransition]
    public static extern void lua_rawgeti(nint L, int at, int index);

    /// <summary>
    /// Returns 0 and pushes nothing when there is no metatable, so pop only after another answer.
    /// </summary>
    [DllImport(Lua), SuppressGCTransition]
    public static extern int lua_getmetatable(nint L, int at);

    /// <summary>
    /// Takes the key from the top and pushes the next key and its value. At the end it returns 0
    /// and pushes nothing.
    /// </summary>
    [DllImport(Lua), SuppressGCTransition]
    public static extern int lua_next(nint L, int at);

    // These may run the collector or scripts, and with them managed code.

    [DllImport(Lua)]
    public static extern nint luaL_newstate();

    [DllImport(Lua)]
    public static extern void luaL_openlibs(nint L);

    [DllImport(Lua)]
    public static extern void lua_close(nint L);

    [DllImport(Lua)]
    public static extern int lua_checkstack(nint L, int size);

    /// <summary>
    /// Turns a number into a string in its place on the stack, which would confuse lua_next if done
    /// to its key. The pointer holds only while Lua keeps the string.
    /// </summary>
    [DllImport(Lua)]
    public static extern byte* lua_tolstring(nint L, int at, nuint* length);

    [DllImport(Lua)]
    public static extern void lua_pushlstring(nint L, byte* text, nuint length);

    [DllImport(Lua)]
    public static extern void lua_pushcclosure(nint L, delegate* unmanaged[Cdecl]<nint, int> function, int upvalues);

    [DllImport(Lua)]
    public static extern nint lua_newuserdata(nint L, nuint size);

    [DllImport(Lua)]
    public static extern void lua_createtable(nint L, int items, int fields);

    /// <summary>
    /// Pops key and value. A new key can make the table grow, so this allocates, unlike lua_rawget.
    /// </summary>
    [DllImport(Lua)]
    public static extern void lua_rawset(nint L, int at);

    [DllImport(Lua)]
    public static extern void lua_rawseti(nint L, int at, int index);

    [DllImport(Lua)]
    public static extern int lua_setmetatable(nint L, int at);

    /// <summary>
    /// Takes the function and its arguments off the stack and leaves the results, or one error
    /// value if it returns other than 0. The handler is a stack index, 0 for none.
    /// </summary>
    [DllImport(Lua)]
    public static extern int lua_pcall(nint L, int arguments, int results, int handler);

    [DllImport(Lua)]
    public static extern int lua_gc(nint L, int what, int data);

    /// <summary>
    /// Pops the value and returns its number in the table.
    /// </summary>
    [DllImport(Lua)]
    public static extern int luaL_ref(nint L, int table);

    /// <summary>
    /// The number may be given out again afterwards, so a copy kept elsewhere could then name
    /// another value.
    /// </summary>
    [DllImport(Lua)]
    public static extern void luaL_unref(nint L, int table, int reference);

    /// <summary>
    /// Only compiles: it pushes the function, or an error text when it returns other than 0.
    /// </summary>
    [DllImport(Lua)]
    public static extern int luaL_loadbufferx(nint L, byte* text, nuint length, byte* name, byte* mode);
}
