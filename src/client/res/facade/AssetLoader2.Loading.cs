using Engine;
using zub.game.evt;
using zub.ui.view;
using zub.util;

namespace zub.res;

/// <summary>Loading within the call, or with an answer in a later frame. What is missing is null.</summary>
public sealed partial class AssetLoader2
{
    [Lua]
    public EngineObject? LoadAssetSync(string assetBundleName, string assetName, Type type) =>
        resLoader.LoadAssetSync(assetBundleName, assetName, type);

    [Lua]
    public EngineObject[]? LoadAllAssetSync(string assetBundleName, Type tp) => resLoader.LoadAllAssetSync(assetBundleName, tp);

    [Lua]
    public EngineObject[]? LoadAllUIAssetSync(string assetBundleName, Type tp) => uiLoader.LoadAllAssetSync(assetBundleName, tp);

    [Lua]
    public Package? LoadUIAbSync(string assetBundleName) => uiLoader.LoadAbSync(assetBundleName);

    /// <summary>An asset of the resources, or of the interface, where templates may be kept ready.</summary>
    [Lua]
    public EngineObject? loadUIObject(string assetBundleName, string assetName, Type type, bool flag) =>
        flag
            ? resLoader.LoadAssetSync(assetBundleName, assetName, type)
            : H5AssetsManager.GetAssetFromDict(assetName.ToLowerInvariant()) ?? uiLoader.LoadAssetSync(assetBundleName, assetName, type);

    /// <summary>
    /// A new interface object. It holds the packages that its own one needs until it is destroyed. In the small build it
    /// may have to wait for a download; an event tells the scripts.
    /// </summary>
    [Lua]
    public SceneObject? LoadUI(string assetBundleName, string assetName, Type type, object? obj)
    {
        if (MustWaitForDownload(assetBundleName, assetName))
        {
            var shown = assetBundleName.Split('/') is [_, _, var module, ..] ? module + "/" + assetName : assetName;
            LoggerHelper.Error("panelname " + shown, true);
            Messenger.Tell(UIEventType.PACKAGE_MISSING, shown, obj);
            return null;
        }
        if (loadUIObject(assetBundleName, assetName, type, false) is not SceneObject template)
        {
            LoggerHelper.Error($"GameObject LoadUI FAIL assetBundleName :{assetBundleName},assetName {assetName}", true);
            return null;
        }
        var instance = template.Copy();
        Adopt(instance, assetBundleName);
        return instance;
    }

    /// <summary>Lets a new interface object hold the packages that its own one needs, and gives it the interface's shaders.</summary>
    internal void Adopt(SceneObject instance, string assetBundleName)
    {
        instance.Add<UIResMonitor>().Hold(assetBundleName);
        ReplaceUIShader(instance);
    }

    [Lua]
    public SceneObject? LoadEditorAsset(string assetName, Type type) => null;

    [Lua]
    public EngineObject? LoadEditorPrefab(string assetName, Type type) => null;

    [Lua]
    public bool UIAssetBundleIsReady(string assetBundleName) => uiLoader.AssetBundleIsReady(assetBundleName);

    [Lua]
    public void LoadUIAsync(string assetBundleName, string? assetName, Type? type, LoadAssetCallback? callback, object?[] param) =>
        uiLoader.LoadAsset(assetBundleName, assetName, type, callback, param);

    [Lua]
    public void LoadAsset(string assetBundleName, string? assetName, Type? type, LoadAssetCallback? callback, object?[] param) =>
        resLoader.LoadAsset(assetBundleName, assetName, type, callback, param);

    [Lua]
    public void LoadAssetLua(string assetBundleName, string? assetName, Type? type, LuaFunction? callback, object?[] param)
    {
        var kept = callback?.Share();
        resLoader.LoadAsset(assetBundleName.ToLowerInvariant(), assetName?.ToLowerInvariant(), type, (asset, passed) =>
        {
            kept?.Run(asset, passed);
            kept?.Dispose();
        }, param);
    }

    [Lua]
    public void LoadAllUIAsset(string assetBundleName, Type tp, LoadAllAssetCallback? callback) =>
        uiLoader.LoadAllAsset(assetBundleName, tp, callback, []);

    [Lua]
    public void LoadUIAb(
        string assetBundleName, string assetName, string imageName, int imageType, LoadPictureCallback? callback, object?[] param) =>
        uiLoader.LoadAb(assetBundleName, assetName, imageName, imageType, callback, param);

    /// <summary>
    /// Keeps a template ready and calls a script function with it and further arguments; at once when it is ready already.
    /// </summary>
    [Lua]
    public void LoadPrefab(string assetBundleName, string assetName, LuaFunction? luaCallback, object?[]? param)
    {
        var name = assetName.ToLowerInvariant();
        var kept = luaCallback?.Share();
        if (H5AssetsManager.GetAssetFromDict(name) is { } ready) HandOver(ready, assetBundleName);
        else uiLoader.LoadAsset(assetBundleName, assetName, typeof(SceneObject), (template, _) => HandOver(template, name), []);

        void HandOver(EngineObject? template, string key)
        {
            if (template is SceneObject)
            {
                if (key.Length > 0) H5AssetsManager.AddToDict(key, template, false);
                kept?.Run([template, .. param ?? []]);
            }
            kept?.Dispose();
        }
    }

    [Lua]
    public void LoadScene(string assetBundleName, string levelName, bool isAdditive, LoadSceneCallback? callback, object?[] param) =>
        resLoader.LoadScene(assetBundleName, levelName, isAdditive, callback, param);

    /// <summary>Keeps packages open for good; their names are separated by commas.</summary>
    [Lua]
    public void PreoUnloadAssetBundleDicUI(string text) => uiLoader.PreUnloadAssetBundload(text);

    /// <summary>Empty by design: scripts call it.</summary>
    [Lua]
    public void PreLoadUI(string text)
    {
    }

    /// <summary>The login and the main screen never wait: without them there is nothing to show.</summary>
    private bool MustWaitForDownload(string assetBundleName, string assetName) =>
        InitConfig.IsShowMini && !assetName.Contains("Zub_Login") && !assetName.Contains("Jaxo_Main")
        && uiLoader.ShowMiniRef(assetBundleName, "");
}
