using System.Numerics;

namespace Engine;

/// <summary>
/// One asset as it goes into a package. Sprites of one picture carry the picture's bytes and their own rectangle:
/// equal bytes are stored once.
/// </summary>
/// <param name="Name">The name scripts ask for, in their own letter case.</param>
/// <param name="Type">Class name of the asset's type, for instance "Texture" or "SceneObject".</param>
public sealed record AssetEntry(string Name, string Type, byte[] Bytes)
{
    /// <summary>Stored name of the class of a <see cref="DataAsset"/>, otherwise empty.</summary>
    public string Class { get; init; } = "";

    /// <summary>The part of the picture that a sprite shows, in pixels from the bottom left; none = all of it.</summary>
    public Rect? Rectangle { get; init; }

    /// <summary>Widths of a sprite's edges that never stretch: left, bottom, right, top, in pixels.</summary>
    public Vector4 Border { get; init; }

    /// <summary>An object tree with real components, as something to copy from.</summary>
    public static AssetEntry Template(SceneObject root) => new(root.Name, nameof(SceneObject), PackageJson.Write(TreeWriter.Template(root)));

    public static AssetEntry Scene(string name, IReadOnlyList<SceneObject> roots) => new(name, nameof(Engine.Scene), PackageJson.Write(TreeWriter.Scene(roots)));

    public static AssetEntry Data(string name, DataAsset asset) =>
        new(name, nameof(DataAsset), PackageJson.Write(StoredWriter.Plain(asset))) { Class = StoredClass.NameFor(asset.GetType()) };

    public static AssetEntry Mesh(string name, Mesh mesh) => new(name, nameof(Engine.Mesh), PackageJson.Write(MeshFile.Of(mesh)));
}
