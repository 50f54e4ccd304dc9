using Engine;

namespace util;

/// <summary>
/// Short lists of texts in the stored settings, oldest first, joined by "|". An unset list counts as one empty text,
/// which takes a place but is never written.
/// </summary>
[LuaClass("util.PlayerSaveUtil")]
public static class PlayerSaveUtil
{
    private const char Separator = '|';

    /// <summary>
    /// Adds a text, or moves it to the end when it is there. A list that grows beyond <paramref name="upper"/> loses
    /// its oldest entry.
    /// </summary>
    [Lua]
    public static void AddTo(string key, string value, int upper)
    {
        var entries = GetStrs(key).ToList();
        var isNew = !entries.Remove(value);
        entries.Add(value);
        if (isNew && entries.Count > upper) entries.RemoveAt(0);
        Save(key, entries);
    }

    /// <summary>Adds several texts; the newest <paramref name="upper"/> entries stay, each once.</summary>
    [Lua]
    public static void AddTo(string key, string[] value, int upper)
    {
        var entries = GetStrs(key).Distinct().ToList();
        foreach (var text in value)
        {
            entries.Remove(text);
            entries.Add(text);
        }
        Save(key, entries.Skip(entries.Count - upper));
    }

    [Lua]
    public static string[] GetStrs(string key) => Settings.Text(key).Split(Separator);

    /// <summary>Writes the texts into a script's table, from 1 on.</summary>
    [Lua]
    public static void OutToLuaTable(string key, LuaTable tab)
    {
        var entries = GetStrs(key);
        for (var i = 0; i < entries.Length; i++) tab[i + 1] = entries[i];
    }

    private static void Save(string key, IEnumerable<string> entries)
    {
        Settings.Set(key, string.Join(Separator, entries.Where(entry => entry != "")).Trim(Separator));
        Settings.Save();
    }
}
