/*
 * Forwards script calls to the current AssetLoader2 and, while there is none, answers with
 * defaults: counts of 0, paused, not ready, and commands that do nothing.
 */
using Engine;
using zub.ui.view;

namespace zub.res;

/// <summary>The background downloads as scripts see them.</summary>
[LuaClass("zub.res.SilentDownloadUtil")]
public static class SilentDownloadUtil
{
    [Lua]
    public static uint GetSilentDownTotal() => AssetLoader2.Instance?.GetSilentDownTotal() ?? 0;

    [Lua]
    public static uint GetSilentDownCur() => AssetLoader2.Instance?.GetSilentDownCur() ?? 0;

    [Lua]
    public static bool IsSilentDownPaused() => AssetLoader2.Instance?.IsSilentDownPaused() ?? true;

    [Lua]
    public static void SetSilentDownPause(bool pause) => AssetLoader2.Instance?.SetSilentDownPause(pause);

    [Lua]
    public static void StartDown() => AssetLoader2.Instance?.StartSilentDown();

    [Lua]
    public static bool CheckIsMini() => InitConfig.IsShowMini;

    /// <summary>Whether all packages, separated by "|", are on this machine; each missing one can be asked for.</summary>
    [Lua]
    public static bool CheckAssetDownReady(string bundleNames, bool downWhenNotReady)
    {
        // Without a loader nothing is asked for, even when downWhenNotReady is true.
        if (AssetLoader2.Instance is not { } loader) return false;
        var all = true;
        // The &= does not short-circuit, so the loader is called for each name: with "a|b" and a
        // missing, b is still checked and can be asked for.
        foreach (var name in bundleNames.Split('|')) all &= loader.CheckAssetDownReady(name, downWhenNotReady);
        return all;
    }

    [Lua]
    public static uint GetSilentDownTotalByBundles(string bundles) => 0;

    [Lua]
    public static uint GetSilentDownCurByBundles(string bundles) => 0;
}
