using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>What a package holds of one asset, handed to the method that makes the asset.</summary>
public sealed class AssetSource
{
    private readonly Package package;
    private readonly PackagedAsset asset;
    private readonly Action<EngineObject> announce;

    internal AssetSource(Package package, PackagedAsset asset, byte[] bytes, Action<EngineObject> announce)
    {
        (this.package, this.asset, this.announce) = (package, asset, announce);
        Bytes = bytes;
    }

    public string Name => asset.Name;

    /// <summary>The class of a data asset, otherwise empty.</summary>
    public string Class => asset.Class ?? "";

    public byte[] Bytes { get; }

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>The part of the picture that a sprite shows, in pixels from the bottom left; null = all of it.</summary>
    public Rect? Rectangle => asset.Rectangle is [var x, var y, var width, var height] ? new Rect(x, y, width, height) : null;

    /// <summary>Widths of a sprite's edges that never stretch: left, bottom, right, top, in pixels.</summary>
    public Vector4 Border => asset.Border is [var left, var bottom, var right, var top] ? new Vector4(left, bottom, right, top) : default;

    /// <summary>The asset that lies in the same entry, for instance the picture of a sprite: one object for all who ask.</summary>
    public T? Shared<T>() where T : EngineObject => (T?)package.TakeEntry(asset.Entry, typeof(T));

    /// <summary>The JSON payload as a record of stored fields, with references to other assets resolved.</summary>
    public T Read<T>() where T : class, new()
    {
        var record = new T();
        Fill(record);
        return record;
    }

    internal void Fill(object record)
    {
        using var json = PackageJson.Parse(Bytes);
        new StoredReader(package, Name).Fill(record, json.RootElement);
    }

    /// <summary>Makes the asset known before it is complete, so that what it refers to may refer back to it.</summary>
    internal void Announce(EngineObject unfinished) => announce(unfinished);

    internal Package Package => package;
}
