using Engine;
using zub.util;

namespace zub.res;

public delegate void LoadAllAssetCallback(EngineObject[]? assets, object?[] param);

/// <summary>Gets a package from which it takes the picture that it asked for.</summary>
public delegate void LoadPictureCallback(Package package, string assetName, string imgName, int imgType, object?[] param);

public delegate void LoadSceneCallback(bool success, object?[] param);

/// <summary>
/// Those who wait for one operation, called in the order of asking. A failing one ends the round, and so does one that
/// ends the loader.
/// </summary>
internal sealed class Callbacks<T>
{
    private readonly List<T> waiting = [];

    public void Add(T callback) => waiting.Add(callback);

    public void Clear() => waiting.Clear();

    public void Tell(Action<T> call)
    {
        try
        {
            foreach (var callback in waiting.ToArray())
            {
                if (waiting.Count > 0) call(callback);
            }
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("callback error:" + failure, true);
        }
    }
}
