using System.Collections.Concurrent;
using static Engine.LuaApi;

namespace Engine;

/// <summary>The way that values of one declared type take between native code and scripts.</summary>
internal abstract class LuaValue
{
    /// <summary>The cost of a value that cannot be taken at all.</summary>
    public const int Unfit = -1;

    /// <summary>What a whole number costs where a fraction is declared; the integer form of an operation is preferred.</summary>
    public const int Widening = 1;

    /// <summary>What it costs to take any value as an object.</summary>
    public const int AnyObject = 2;

    /// <summary>What it costs to make one kind of value from another.</summary>
    public const int Conversion = 100;

    private static readonly ConcurrentDictionary<Type, LuaValue> known = new();

    /// <summary>The type's name in error texts.</summary>
    public abstract string Name { get; }

    public static LuaValue Of(Type t) =>
        known.GetOrAdd(t, static type => (LuaValue)typeof(LuaValue<>).MakeGenericType(type).GetField(nameof(LuaValue<>.Only))!.GetValue(null)!);

    /// <summary>What a script passed, for error texts.</summary>
    public static string Describe(LuaState s, int at) => lua_type(s.L, at) switch
    {
        LUA_TNONE => "no value",
        LUA_TNIL => "nil",
        LUA_TBOOLEAN => "boolean",
        LUA_TNUMBER => "number",
        LUA_TSTRING => "string",
        LUA_TTABLE => "table",
        LUA_TFUNCTION => "function",
        LUA_TUSERDATA when s.Objects.At(at) is { } o => (o.Alive() ? "" : "destroyed ") + o.GetType().Name,
        _ => "userdata",
    };

    /// <summary>How far the value on the stack is from this type: 0 fits as it is; <see cref="Unfit"/>.</summary>
    public abstract int Cost(LuaState s, int at);

    public abstract void PushObject(LuaState s, object value);

    public abstract object? ReadObject(LuaState s, int at);
}
