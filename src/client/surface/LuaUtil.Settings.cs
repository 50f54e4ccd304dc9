using Engine;

namespace Teskor;

/// <summary>The scripts' own stored settings, kept apart from those of the client by a prefix.</summary>
public static partial class LuaUtil
{
    [Lua] public static string GetKey(string key) => "test_" + key;

    [Lua] public static int GetInt(string key) => Settings.Int(GetKey(key));

    [Lua] public static string GetString(string key) => Settings.Text(GetKey(key));

    [Lua] public static bool HasKey(string key) => Settings.Has(GetKey(key));

    [Lua] public static void SetInt(string key, int value) => Settings.Set(GetKey(key), value);

    [Lua] public static void SetString(string key, string value) => Settings.Set(GetKey(key), value);

    [Lua] public static void RemoveData(string key) => Settings.Delete(GetKey(key));
}
