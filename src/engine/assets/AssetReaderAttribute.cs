namespace Engine;

/// <summary>
/// Marks the static method that makes an asset from what a package holds: it takes an <see cref="AssetSource"/> and
/// returns the asset, whose class name is the entry type it reads.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AssetReaderAttribute : Attribute
{
    /// <summary>A further entry type that it reads; so a picture also answers as a sprite.</summary>
    public string Also { get; init; } = "";

    /// <summary>May run on a worker, so that an asynchronous load does not hold up a frame.</summary>
    public bool AnyThread { get; init; }
}
