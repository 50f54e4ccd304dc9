namespace Engine;

/// <summary>
/// An asset that is only data: the stored fields of a class registered with <see cref="StoredAttribute"/>.
/// </summary>
public abstract class DataAsset : EngineObject
{
    [AssetReader]
    internal static DataAsset Read(AssetSource source)
    {
        if (StoredClass.Find(source.Class)?.Create() is not DataAsset asset) throw new InvalidDataException($"there is no class \"{source.Class}\"");
        source.Announce(asset);
        source.Fill(asset);
        return asset;
    }
}
