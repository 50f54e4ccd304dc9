/*
 * Waits for a package and hands it to the callers that share the operation, each with its own
 * picture name and type; taking the picture out is left to them.
 */
namespace zub.res;

/// <summary>Opens a package for callers that take pictures from it. They hold it and let it go themselves.</summary>
public sealed class AssetBundleLoadSpriteOperation : AssetBundleLoadOperation
{
    private readonly string m_AssetName;
    private readonly Callbacks<(LoadPictureCallback Call, string ImageName, int ImageType, object?[] Param)> callbacks = new();

    public AssetBundleLoadSpriteOperation(
        string bundleName, string assetName, string imageName, int imageType, LoadPictureCallback? callback, object?[] param)
        : base(bundleName)
    {
        m_AssetName = assetName;
        AddCallback(callback, imageName, imageType, param);
    }

    internal override ReleaseKind? Release => null;

    public void AddCallback(LoadPictureCallback? callback, string imgName, int imageType, object?[] param)
    {
        if (callback != null) callbacks.Add((callback, imgName, imageType, param));
    }

    public override bool Update()
    {
        // A hopeless package ends the operation with no callback run; one still on its way gives
        // true, and Update looks again.
        if (Ready(out var isHopeless) is not { } record) return !isHopeless;
        IsAnswering = true;
        // The package can't be null here, because Ready counts a record without one as hopeless
        // and returns null for it.
        callbacks.Tell(waiting => waiting.Call(record.m_AssetBundle!, m_AssetName, waiting.ImageName, waiting.ImageType, waiting.Param));
        return false;
    }

    public override void Dispose() => callbacks.Clear();
}
