using Engine;

namespace zub.res;

/// <summary>
/// The one entry to everything that lies in asset packages: "main" holds the interface, "res" everything else. It lives
/// on the object "gameroot".
/// </summary>
[LuaClass("zub.res.AssetLoader2"), Stored("zub.res.AssetLoader2")]
public sealed partial class AssetLoader2 : Component
{
    [Lua] public const string kUIPath = "main";
    [Lua] public const string kResPath = "res";

    /// <summary>The event with which each tree tells, by its name, that its packages can be asked for.</summary>
    [Lua] public const string LOAD_MANIFEST_READY = "assetloader.load.manifest.ready"; // string part

    private const float CLEAR_RES_INTERVAL = 30f;

    private float clearResTm;

    [Lua]
    public static AssetLoader2? Instance { get; private set; }

    /// <summary>Whether packages below the persistent folder, under their own names, go before all others.</summary>
    [Lua]
    public static bool debugRes { get; set; }

    [Lua]
    public bool encryptPath { get; set; } = true;

    /// <summary>Bytes that the scripts keep here.</summary>
    [Lua]
    public byte[]? m_cmdClient { get; set; }

    internal SubAssetLoader uiLoader { get; private set; } = new();

    internal SubAssetLoader resLoader { get; private set; } = new();

    /// <summary>Reads the version table and loads both manifests.</summary>
    [Lua]
    public void Initialize()
    {
        dbVer = VersionTable.ReadFrom(VersionTable.DefaultPath) ?? dbVer;
        foreach (var (loader, tree) in ((SubAssetLoader, string)[])[(uiLoader, kUIPath), (resLoader, kResPath)])
        {
            loader.dbVer = dbVer;
            loader.SubName = tree;
            loader.encryptPath = encryptPath;
            loader.Initialize();
        }
        Package.FreeUnused();
    }

    [Lua]
    public void InitCmdClient(byte[] bytes) => m_cmdClient = bytes;

    /// <summary>Closes all packages.</summary>
    [Lua]
    public void Dispose()
    {
        uiLoader.Dispose();
        resLoader.Dispose();
        if (Instance == this) Instance = null;
    }

    protected override void WhenCreated()
    {
        Instance = this;
        Package.WhenDamaged = package => GameFiles.Refuse(EntryOf($"{package.Tree}/{package.Name}"));
    }

    protected override void EachFrame()
    {
        uiLoader.Update();
        resLoader.Update();
        if (Clock.Now <= clearResTm) return;
        clearResTm = Clock.Now + CLEAR_RES_INTERVAL;
        Package.FreeUnused();
    }

    protected override void WhenDestroyed() => Dispose();
}
