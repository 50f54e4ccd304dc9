using System.Text.Json;
using Engine;
using zub.res;
using zub.util;

namespace zub;

/// <summary>Loads the settings of the models' looking and shaking, each once.</summary>
internal static class IKSettings
{
    private const string Asset = "IKData";

    private static readonly JsonSerializerOptions format = new() { IncludeFields = true, PropertyNameCaseInsensitive = true };
    private static readonly Dictionary<IKBehaviour.IKType, IKSaveData?> known = [];

    /// <summary>Null until they have arrived.</summary>
    public static IKSaveData? Of(IKBehaviour.IKType type) => known.GetValueOrDefault(type);

    /// <summary>Without new ones they load anew when next needed.</summary>
    public static void Replace(IKBehaviour.IKType type, IKSaveData? data)
    {
        if (data != null) known[type] = data;
        else known.Remove(type);
    }

    public static void Load(IKBehaviour.IKType type)
    {
        if (AssetLoader2.Instance is not { } loader || !known.TryAdd(type, null)) return;
        if (type == IKBehaviour.IKType.HeroDisplay) loader.LoadUIAsync("data.qpk", Asset, typeof(TextAsset), Take, []);
        else loader.LoadAsset("resdata.qpk", Asset, typeof(TextAsset), Take, []);

        // On a worker, since the first JSON of a process takes as long as a frame.
        async void Take(EngineObject? asset, object?[] _)
        {
            var data = await Task.Run(() => Read(asset as TextAsset));
            if (known.ContainsKey(type)) Replace(type, data);
        }
    }

    /// <summary>The next game has other packages, and one that is still loading will never come.</summary>
    public static void Forget() => known.Clear();

    internal static IKSaveData? Read(TextAsset? asset)
    {
        try
        {
            return asset == null ? null : JsonSerializer.Deserialize<IKSaveData>(asset.Text, format);
        }
        catch (JsonException failure)
        {
            LoggerHelper.Error($"the settings {Asset} can't be read: {failure.Message}", false);
            return null;
        }
    }
}
