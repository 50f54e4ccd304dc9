using Qelix;

/// <summary>Knows in which package every asset file lies.</summary>
public static class ResUtil
{
    private static readonly Dictionary<string, string> bundles = [];

    /// <summary>Reads the index from its package.</summary>
    public static void Init(Action? onReady)
    {
        if (AssetBundleHelper.LoadUI<PathMap>("db/editorsetting.qpk", "PathMapAsset") is { } map)
        {
            foreach (var entry in map.Objs)
            {
                foreach (var key in entry.Keys) bundles[key.ToLowerInvariant()] = entry.Bundle;
            }
        }
        onReady?.Invoke();
    }

    /// <summary>The package of an asset file with its extension; empty when it is not listed.</summary>
    public static string GetBundleName(string name) => bundles.GetValueOrDefault(name.ToLowerInvariant(), "");
}
