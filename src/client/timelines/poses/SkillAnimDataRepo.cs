using Engine;
using zub.res;
using zub.util;

namespace zub.skill.SkillAnimaShow;

/// <summary>Holds all authored ways of moving, found by the hash of their name.</summary>
public static class SkillAnimDataRepo
{
    private const string Package = "db/skillanims.qpk";

    private static Dictionary<int, SkillAnimData> animDatas = [];

    public static void LoadAllAnims(Action? callback)
    {
        var loaded = animDatas = [];
        AssetLoader2.Instance!.LoadAllUIAsset(Package, typeof(SkillAnimData), (assets, _) =>
        {
            foreach (var asset in assets ?? [])
            {
                if (asset is SkillAnimData data) loaded[Names.Hash(data.Name)] = data;
            }
            callback?.Invoke();
        });
    }

    /// <summary>Null, with a line in the log, if there is none.</summary>
    public static SkillAnimData? getAnimData(int tp)
    {
        if (animDatas.TryGetValue(tp, out var data) && data.Alive()) return data;
        LoggerHelper.Error("failed to get anim data:" + tp, true);
        return null;
    }
}
