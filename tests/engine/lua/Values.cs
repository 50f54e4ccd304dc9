/*
 * Holds one static field for each type that can cross between scripts and native code. Tests look
 * fields up by name through reflection and scripts reach them as `Values.Name`, so renaming one
 * breaks the case tables. Nothing resets them between tests.
 */
using System.Numerics;

namespace Engine.Tests.lua;

/// <summary>One place for each kind of value that travels between native code and scripts.</summary>
[LuaClass("Values")]
public static class Values
{
    [Lua] public static bool Bool;
    [Lua] public static string? String;
    [Lua] public static byte[]? Bytes;
    [Lua] public static int Int;
    [Lua] public static uint UInt;
    [Lua] public static long Long;
    [Lua] public static ulong ULong;
    [Lua] public static byte Byte;
    [Lua] public static float Float;
    /// <summary>
    /// Being nullable, it can take nil, which Int refuses.
    /// </summary>
    [Lua] public static int? Maybe;
    [Lua] public static DayOfWeek Day;
    /// <summary>
    /// With no type to aim for, a Lua number stays a double.
    /// </summary>
    [Lua] public static object? Any;
    [Lua] public static Type? Class;
    [Lua] public static LuaTable? Table;
    [Lua] public static LuaFunction? Function;
    [Lua] public static Func<int, string>? Callback;
    [Lua] public static int[]? Array;
    [Lua] public static List<string>? List;
    [Lua] public static Dictionary<string, int>? Map;
    [Lua] public static Vector2 Vector2;
    [Lua] public static Vector3 Vector3;
    [Lua] public static Quaternion Quaternion;
    [Lua] public static Color Color;
    [Lua] public static Rect Rect;
    [Lua] public static Thing? Thing;
}
