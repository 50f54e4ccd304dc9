using System.Globalization;
using Engine;

namespace zub;

/// <summary>
/// Reads the fields of tables that scripts pass on; a missing one is empty, false or 0. Whole numbers are rounded, halves
/// to the even neighbour.
/// </summary>
internal static class LuaTableValues
{
    public static string Text(this LuaTable table, string key) => Convert.ToString(table[key], CultureInfo.InvariantCulture) ?? "";

    public static bool Flag(this LuaTable table, string key) => table[key] is true;

    public static float Number(this LuaTable table, string key) => (float)table.Exact(key);

    /// <summary>With all digits that scripts have.</summary>
    public static double Exact(this LuaTable table, string key) => Number(table[key]);

    public static int Whole(this LuaTable table, string key) => Whole(table[key]);

    /// <summary>An id or another number that is never negative.</summary>
    public static uint Unsigned(this LuaTable table, string key) => (uint)table.Whole(key);

    /// <summary>Such as hit points. Less than nothing is nothing.</summary>
    public static ulong Large(this LuaTable table, string key) => (ulong)Math.Max(Math.Round(table.Exact(key)), 0);

    /// <summary>The whole numbers of a list; null if there is no list.</summary>
    public static int[]? Wholes(this LuaTable table, string key)
    {
        using var list = table[key] as LuaTable;
        return list == null ? null : Array.ConvertAll(list.ToArray(), Whole);
    }

    private static int Whole(object? value) => (int)(long)Math.Round(Number(value));

    private static double Number(object? value) => value switch
    {
        double number => number,
        string text when double.TryParse(text, CultureInfo.InvariantCulture, out var number) => number,
        _ => 0,
    };
}
