using Engine;
using zub.res;

/// <summary>Short forms for loading from packages; without an asset loader there is nothing.</summary>
[LuaClass("AssetBundleHelper")]
public static class AssetBundleHelper
{
    public static T? LoadUI<T>(string ab, string name) where T : EngineObject =>
        AssetLoader2.Instance?.loadUIObject(ab, name, typeof(T), false) as T;

    public static T? LoadRes<T>(string ab, string name) where T : EngineObject =>
        AssetLoader2.Instance?.LoadAssetSync(ab, name, typeof(T)) as T;

    /// <summary>Loads a scene from its own package and calls back in any case.</summary>
    [Lua]
    public static void LoadScene(string sceneName, bool add, Action<string>? onLoaded) =>
        AssetLoader2.Instance?.LoadScene($"scene/{sceneName}.qpk".ToLowerInvariant(), sceneName, add, (_, _) => onLoaded?.Invoke(sceneName), []);
}
