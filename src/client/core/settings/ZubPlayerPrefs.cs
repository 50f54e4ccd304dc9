using Engine;

namespace zub;

/// <summary>The stored settings, for the scripts.</summary>
[LuaClass("zub.ZubPlayerPrefs")]
public static class ZubPlayerPrefs
{
    [Lua]
    public static void SetInt(string key, int value) => Settings.Set(key, value);

    [Lua]
    public static void SetFloat(string key, float value) => Settings.Set(key, value);

    [Lua]
    public static void SetString(string key, string value) => Settings.Set(key, value);

    [Lua]
    public static int GetInt(string key, int defaultValue = 0) => Settings.Int(key, defaultValue);

    [Lua]
    public static float GetFloat(string key, float defaultValue = 0) => Settings.Float(key, defaultValue);

    [Lua]
    public static string GetString(string key, string defaultValue = "") => Settings.Text(key, defaultValue);

    [Lua]
    public static bool HasKey(string key) => Settings.Has(key);

    [Lua]
    public static void DeleteKey(string key) => Settings.Delete(key);
}
