using Engine;

namespace Teskor;

/// <summary>Objects that scripts find by their names.</summary>
[LuaClass("Teskor.LuaRef"), Stored("Teskor.LuaRef")]
public sealed class LuaRef : Component
{
    [Lua] public List<EngineObject> data = [];

    private Dictionary<string, EngineObject>? dict;

    public T? Get<T>(string key) where T : class => Get(key) as T;

    /// <summary>Of two objects with one name the later.</summary>
    [Lua]
    public EngineObject? Get(string key)
    {
        if (dict == null)
        {
            dict = [];
            foreach (var item in data) dict[item is SceneObject or Component ? item.Name : ""] = item;
        }
        return dict.GetValueOrDefault(key);
    }
}
