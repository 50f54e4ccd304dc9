using System.Collections;
using Engine;
using zub.res;
using zub.util;

namespace zub;

/// <summary>What the small build loads beforehand, and which parts belong to which panel.</summary>
public sealed partial class ProjectRoot
{
    private static readonly string[] fontPackages = ["font/ttf/hk.qpk", "uires/font/zub/zub_hkpro.qpk"];

    /// <summary>Templates to load beforehand: package and asset, separated by "|".</summary>
    private string? preloadPrefab;

    /// <summary>Reads a line for each panel, "name:part|part"; the last line lists what to load beforehand.</summary>
    public void InitSubPrefabsInfo(string content)
    {
        H5AssetsManager.prefabSubDict.Clear();
        var lines = content.Split('\n');
        foreach (var line in lines[..^1])
        {
            if (line.Trim('\r').Split(':') is not [var panel, var parts]) continue;
            var names = H5AssetsManager.prefabSubDict[panel] = [.. parts.Split('|')];
            if (!H5AssetsManager.reservePrefab.ContainsKey(panel)) continue;
            foreach (var name in names) H5AssetsManager.reservePrefab[name] = H5AssetsManager.reservePrefab.Count + 1;
        }
        preloadPrefab = lines[^1].Trim('\r');
    }

    public void LoadPrefabInfo() => PreDownloadAsset();

    /// <summary>Goes on to the login once its template is there.</summary>
    public void Onloadlogin(EngineObject? template, object?[] parameters) => Run(OnStartLogin());

    /// <summary>Puts a loaded object into its pool.</summary>
    public void OnLoadModel(EngineObject? loaded, object?[] parameters)
    {
        if (loaded is not SceneObject model) return;
        AssetLoader2.Instance!.ReplaceShader(model);
        model.GetOrAddComponent<PoolGameObject>().Dispose();
    }

    /// <summary>Loads the camera animations and the fonts, then the templates.</summary>
    public void OnloadAnims()
    {
        CameraAnimationManager.Instance.LoadAll(null);
        foreach (var font in fontPackages) AssetLoader2.Instance!.LoadAllUIAsset(font, typeof(EngineObject), static (_, _) => { });
        Run(StartPreloadUIPrefab());
    }

    /// <summary>Asks for one template a frame.</summary>
    public IEnumerator StartPreloadUIPrefab()
    {
        if (string.IsNullOrEmpty(preloadPrefab))
        {
            LoggerHelper.Error("OnloadAnims no preloadPrefab ", true);
            yield break;
        }
        foreach (var entry in preloadPrefab.Split('|'))
        {
            if (entry.Split(',') is [var package, var asset]) AssetLoader2.Instance!.LoadUIAsync(package, asset, typeof(SceneObject), Onload, [package]);
            yield return null;
        }
    }
}
