using System.Collections.Concurrent;
using System.IO.Compression;

namespace Engine;

/// <summary>
/// An open file of assets. Opening reads only its index; assets are read when they are taken, straight from the file.
/// Two trees may hold packages of one name.
/// </summary>
public sealed partial class Package : EngineObject
{
    private readonly ZipArchive archive;
    private readonly PackageIndex index;
    private readonly ILookup<string, PackagedAsset> byName;
    private readonly ConcurrentDictionary<(PackagedAsset, AssetKind), AssetSlot> slots = [];

    /// <summary>Begins a chain of all slots, which can be walked during a battle without leaving garbage.</summary>
    private AssetSlot? newest;

    private Package(ZipArchive archive)
    {
        this.archive = archive;
        index = PackageIndex.Parse(Bytes(PackageIndex.Entry));
        byName = index.Assets.ToLookup(asset => asset.Name, StringComparer.OrdinalIgnoreCase);
        Name = index.Name;
    }

    /// <summary>Hears of every package that holds something unreadable. Any thread.</summary>
    public static Action<Package>? WhenDamaged { get; set; }

    /// <summary>"main" or "res".</summary>
    public string Tree => index.Tree;

    /// <summary>Names of the packages of the same tree that its assets refer to.</summary>
    internal IReadOnlyList<string> Dependencies => index.Dependencies;

    /// <summary>The asset, whatever the letter case of its name; null when the package has none of that type.</summary>
    public EngineObject? Load(string name, Type t) => Find(name, t)?.Take();

    public EngineObject[] LoadAll(Type t) => [.. FindAll(t).Select(slot => slot.Take()).OfType<EngineObject>()];

    public AssetRequest LoadAsync(string name, Type t) => new(Find(name, t) is { } slot ? [slot] : []);

    public AssetRequest LoadAllAsync(Type t) => new(FindAll(t));

    public override string ToString() => $"Package {Tree}/{index.Name}";

    /// <summary>What an asset of this package refers to; null when the other package is closed or lacks it. Any thread.</summary>
    internal AssetSlot? Find(AssetReference reference) =>
        AssetKind.Named(reference.Type) is { } kind ? (reference.Package == index.Name ? this : Find(Tree, reference.Package))?.Find(reference.Asset, kind.Type) : null;

    /// <summary>Reads on a worker what an asset refers to. A fault is told when the asset itself is read.</summary>
    internal void Prepare(PackagedAsset asset, HashSet<AssetSlot> seen)
    {
        try
        {
            foreach (var reference in AssetReference.In(asset.Type, Bytes(asset.Entry))) Find(reference)?.Prepare(seen);
        }
        catch (Exception)
        {
        }
    }

    /// <summary>What lies in an entry, as a <paramref name="type"/>: one object for all assets that share the entry.</summary>
    internal EngineObject? TakeEntry(string entry, Type type)
    {
        var sharing = index.Assets.Where(asset => asset.Entry == entry);
        return Slot(sharing.FirstOrDefault(asset => asset.Type == type.Name) ?? sharing.First(), AssetKind.Named(type.Name)!).Take();
    }

    /// <summary>The payload of an asset. Any thread.</summary>
    internal byte[] Bytes(string entryName)
    {
        lock (archive)
        {
            var entry = archive.GetEntry(entryName) ?? throw new InvalidDataException($"the entry {entryName} is missing");
            using var stream = entry.Open();
            var bytes = new byte[entry.Length];
            stream.ReadExactly(bytes);
            return bytes;
        }
    }

    /// <summary>Where a taken asset comes from; null when its package is closed or it was never in one.</summary>
    internal static AssetSlot? SlotOf(EngineObject asset) => open.SelectMany(package => package.slots.Values).FirstOrDefault(slot => slot.Taken == asset);

    private AssetSlot? Find(string name, Type type)
    {
        if (IsGone) return null;
        var assets = byName[name];
        foreach (var asset in assets)
        {
            if (AssetKind.Own(asset, type) is { } kind) return Slot(asset, kind);
        }
        return assets.Select(asset => AlsoSlot(asset, type)).FirstOrDefault(slot => slot != null);
    }

    /// <summary>What was packed as such a thing; only when there is nothing, what can also be seen as one.</summary>
    private List<AssetSlot> FindAll(Type type)
    {
        if (IsGone) return [];
        var own = index.Assets.Select(asset => AssetKind.Own(asset, type) is { } kind ? Slot(asset, kind) : null).OfType<AssetSlot>().ToList();
        return own.Count > 0 ? own : [.. index.Assets.Select(asset => AlsoSlot(asset, type)).OfType<AssetSlot>()];
    }

    private AssetSlot? AlsoSlot(PackagedAsset asset, Type type) => AssetKind.Also(asset, type) is { } kind ? Slot(asset, kind) : null;

    private AssetSlot Slot(PackagedAsset asset, AssetKind kind) => slots.GetOrAdd((asset, kind), MakeSlot);

    private AssetSlot MakeSlot((PackagedAsset Asset, AssetKind Kind) key)
    {
        var slot = new AssetSlot(this, key.Asset, key.Kind);
        do slot.Older = newest;
        while (Interlocked.CompareExchange(ref newest, slot, slot.Older) != slot.Older);
        return slot;
    }
}
