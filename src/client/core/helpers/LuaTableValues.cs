using System.Globalization;
using Engine;

namespace zub;

/// <summary>Reads the fields of tables that scripts pass on; a missing one is empty, false or 0.</summary>
internal static class LuaTableValues
{
    public static string Text(this LuaTable table, string key) => Convert.ToString(table[key], CultureInfo.InvariantCulture) ?? "";

    public static bool Flag(this LuaTable table, string key) => table[key] is true;

    public static float Number(this LuaTable table, string key) => Convert.ToSingle(table[key], CultureInfo.InvariantCulture);
}
