using Engine;
using zub.res;
using zub.util;

namespace zub.ui.common;

using RawImageAsset = PictureAsset<Texture, RawImage>;
using RendererAsset = PictureAsset<Sprite, SpriteRenderer>;
using SpriteAsset = PictureAsset<Sprite, Image>;
using SpriteItem = PictureItem<Sprite, Image>;

/// <summary>
/// Puts pictures from packages and from the web into the interface. It remembers who was given each picture, and gives a
/// package back once all that showed something of it are destroyed.
/// </summary>
public sealed partial class SpritePool
{
    /// <summary>Seconds from finding a picture without users until it may be dropped.</summary>
    private const float REMOVE_DELAY = 2;

    private const int SweepMs = 5000;
    private const string NullPackage = "uinew/atlas/jaxo_beijing_first/first.qpk";
    private const string NullSprite = "nil";

    private readonly Dictionary<string, SpriteAsset> abDict = [];
    private readonly Dictionary<string, RawImageAsset> texDict = [];
    private readonly Dictionary<string, RendererAsset> rendererDict = [];
    private readonly Dictionary<string, SpriteItem> httpSpDict = [];
    private readonly HashSet<string> httpSpNoList = [];

    private uint timeId;
    private Sprite? nullSp;

    private SpritePool()
    {
    }

    public static SpritePool instance { get; } = new();

    /// <summary>Gives all packages of images and raw images back.</summary>
    public void Clear()
    {
        Release(abDict);
        Release(texDict);
    }

    /// <summary>Forgets everything: the client begins anew, with new timers and packages.</summary>
    public void Restart()
    {
        Clear();
        Release(rendererDict);
        httpSpDict.Clear();
        httpSpNoList.Clear();
        waiting.Clear();
        timeId = 0;
        nullSp = null;
    }

    /// <summary>Gives the package of a translated picture back.</summary>
    public void OnDynamicImageDestroy(string abname)
    {
        if (abDict.Remove(abname, out var asset)) asset.Release();
    }

    /// <summary>Gives the package of a translated texture back.</summary>
    public void OnDynamicTexDestroy(string abname)
    {
        if (texDict.Remove(abname, out var asset)) asset.Release();
    }

    /// <summary>The empty picture, shown in place of a missing one.</summary>
    public Sprite? getNullSprite()
    {
        if (!nullSp.Alive()) nullSp = AssetLoader2.Instance?.LoadUIAbSync(NullPackage)?.Load(NullSprite, typeof(Sprite)) as Sprite;
        return nullSp;
    }

    public void setNullSprite(Image img) => img.Sprite = getNullSprite();

    /// <summary>Drops what nobody shows any more.</summary>
    public void timerFun()
    {
        var now = Clock.Now;
        foreach (var (url, item) in httpSpDict)
        {
            if (item.IsUnused(now, REMOVE_DELAY)) httpSpDict.Remove(url);
        }
        Sweep(abDict, now);
        Sweep(texDict, now);
        Sweep(rendererDict, now);
    }

    private void StartSweep()
    {
        if (timeId == 0) timeId = TimerManager2.AddTimer(0, SweepMs, timerFun);
    }

    private static void Sweep<TPicture, TUser>(Dictionary<string, PictureAsset<TPicture, TUser>> packages, float now)
        where TPicture : EngineObject
        where TUser : EngineObject
    {
        foreach (var (key, asset) in packages)
        {
            if (!asset.Sweep(now, REMOVE_DELAY)) continue;
            asset.Release();
            packages.Remove(key);
        }
    }

    private static void Release<TPicture, TUser>(Dictionary<string, PictureAsset<TPicture, TUser>> packages)
        where TPicture : EngineObject
        where TUser : EngineObject
    {
        foreach (var asset in packages.Values) asset.Release();
        packages.Clear();
    }
}
