using System.Reflection;

namespace Engine;

/// <summary>One type of asset that packages may hold, with the method that reads it.</summary>
internal sealed class AssetKind
{
    private static readonly Dictionary<string, AssetKind> byName = FindAll().ToDictionary(kind => kind.Type.Name);

    private readonly Func<AssetSource, EngineObject?> read;
    private readonly string also;

    private AssetKind(MethodInfo reader, AssetReaderAttribute mark)
    {
        Type = reader.ReturnType;
        AnyThread = mark.AnyThread;
        also = mark.Also;
        read = reader.CreateDelegate<Func<AssetSource, EngineObject?>>();
    }

    public Type Type { get; }

    public bool AnyThread { get; }

    public static AssetKind? Named(string type) => byName.GetValueOrDefault(type);

    /// <summary>What reads an asset that was packed as a <paramref name="type"/>; null when it was not.</summary>
    public static AssetKind? Own(PackagedAsset asset, Type type)
    {
        var kind = Named(asset.Type);
        var exact = asset.Class is { } name ? StoredClass.Find(name)?.Type : kind?.Type;
        return type.IsAssignableFrom(exact) ? kind : null;
    }

    /// <summary>What reads as a <paramref name="type"/> an asset that was packed as something else.</summary>
    public static AssetKind? Also(PackagedAsset asset, Type type) =>
        byName.Values.FirstOrDefault(kind => kind.also == asset.Type && type.IsAssignableFrom(kind.Type));

    public EngineObject? Read(AssetSource source) => read(source);

    private static IEnumerable<AssetKind> FindAll() =>
        from type in typeof(AssetKind).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        let mark = method.GetCustomAttribute<AssetReaderAttribute>()
        where mark != null
        select new AssetKind(method, mark);
}
