using System.Collections;
using Engine;
using zub.res;

/// <summary>Short forms for loading from packages; without an asset loader there is nothing.</summary>
public static class AssetBundleHelper
{
    public static T? LoadUI<T>(string ab, string name)
        where T : EngineObject => AssetLoader2.instance?.loadUIObject(ab, name, typeof(T), false) as T;

    public static T? LoadRes<T>(string ab, string name)
        where T : EngineObject => AssetLoader2.instance?.loadUIObject(ab, name, typeof(T), true) as T;

    /// <summary>Loads a scene from its own package and calls back in any case.</summary>
    public static void LoadScene(string sceneName, bool add, Action<string> onLoaded)
    {
        if (AssetLoader2.instance is { } loader) loader.Run(Load(loader, sceneName, add, onLoaded));
    }

    private static IEnumerator Load(AssetLoader2 loader, string sceneName, bool add, Action<string> onLoaded)
    {
        yield return Package.OpenAsync(loader.resLoader.PathOf("scene/" + sceneName.ToLowerInvariant() + ".qpk"));
        yield return Scenes.LoadAsync(sceneName, add);
        onLoaded(sceneName);
    }
}
