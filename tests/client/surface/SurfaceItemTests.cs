/*
 * Checks how scripts get pictures, materials and items out of packages. The Store offers small
 * packages made in memory, and its path map leads from names such as "Row.prefab" to the package
 * that holds them. The constructor waits for ResUtil.Init before it prepares the interpreter, as
 * the tests load by these names. Some calls give their result at once and are checked directly;
 * the others finish during later frames, for which a test waits with Store.Until. Results are
 * compared as names, through the script function line.
 */
using System.Text;
using Client.Tests.res;
using Engine;
using Qelix;
using Teskor;
using zub;
using zub.res;
using zub.ui.common;
using zub.util;

namespace Client.Tests.surface;

/// <summary>Pictures, materials and items out of packages, as scripts use them.</summary>
[Collection("engine")]
public sealed class SurfaceItemTests : IDisposable
{
    /// <summary>
    /// Serves as both the sprite and the texture. The tests compare the names of the entries, so
    /// its content doesn't matter to them.
    /// </summary>
    private static readonly byte[] onePixel = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAAC0lEQVR42mP4DwQACfsD/Wj6HMwAAAAASUVORK5CYII=");

    /// <summary>
    /// The material has no entry in the path map: scripts ask for it by the path of its package,
    /// 'Mat/glow', whose capital letter the lower-case package name doesn't have.
    /// </summary>
    private readonly Store store = new(
        ("ui/row.qpk", [], () => AssetEntry.Template(Row())),
        ("atlas/lamp.qpk", [], () => new AssetEntry("lamp", nameof(Sprite), onePixel)),
        ("atlas/sea.qpk", [], () => new AssetEntry("sea", nameof(Texture), onePixel)),
        ("mat/glow.qpk", [], () => new AssetEntry("glow", nameof(Material), Encoding.UTF8.GetBytes("""{"Shader":"UI/Default"}"""))),
        ("db/editorsetting.qpk", [], () => AssetEntry.Data("PathMapAsset", new PathMap
        {
            Objs =
            [
                new() { Bundle = "ui/row.qpk", Keys = ["Row.prefab"] },
                new() { Bundle = "atlas/lamp.qpk", Keys = ["lamp.png"] },
                new() { Bundle = "atlas/sea.qpk", Keys = ["sea.png"] },
            ],
        })));

    private readonly LuaState scripts;

    public SurfaceItemTests()
    {
        var isReady = false;
        ResUtil.Init(() => isReady = true);
        Store.Until(() => isReady);
        scripts = new SceneObject("scripts").Add<LuaManager>().luaState!;
        // Marking 'items.Row' as loaded keeps require from looking for a file, so the global Row
        // defined here serves as the item's script. Its Awake stores the object it was given, by
        // which a test can tell that script and item belong together. Note that size gives the
        // height before the width.
        scripts.DoString("""
            U = Teskor.LuaUtil
            package.loaded['items.Row'] = true
            Row = { New = function() return { Awake = function(self, lb) self.bound = lb.Object end } end }
            function size(item) return item:Get(Engine.SizeElement).preferredHeight, item:Get(Engine.SizeElement).preferredWidth end
            function line(...)
                local texts = {}
                for i = 1, select('#', ...) do
                    local value = select(i, ...)
                    texts[i] = type(value) == 'userdata' and value.Name or tostring(value)
                end
                return table.concat(texts, ' ')
            end
            """);
    }

    /// <summary>
    /// Pools, timers and messages are shared beyond one test. They are emptied so that no item or
    /// picture from this store turns up in the next test.
    /// </summary>
    public void Dispose()
    {
        UIModelPool.GetInst().Clear();
        SpritePool.instance.Restart();
        TimerManager2.Reset();
        Messenger.Cleanup();
        store.Dispose();
    }

    [Fact]
    public void Pictures_and_materials_reach_every_kind_of_part()
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>();
        scripts.Set("image", Part().Add<Image>());
        scripts.Set("ready", Part().Add<Image>());
        scripts.Set("raw", Part().Add<RawImage>());
        scripts.Set("readyRaw", Part().Add<RawImage>());
        scripts.Set("sprite", new SceneObject("sprite").Add<SpriteRenderer>());
        // The unknown picture is asked for after 'lamp' and must leave the lamp in place.
        // SetNewMaterial works on the material that SetMaterial has just put on ready, so those
        // two calls can't change places.
        scripts.DoString("""
            U.SetImage(image, 'lamp', true)
            U.SetImage(image, 'unknown', true)
            U.SetImageSyn(ready, 'lamp', true)
            U.SetRawImage(raw, nil, 'sea', true)
            U.SetRawImageSyn(readyRaw, 'unused', 'sea', true)
            U.SetSpriteRenderer(sprite, 'lamp')
            U.SetMaterial(ready, 'Mat/glow')
            U.SetNewMaterial(nil, 'sea', ready.Material, '')
            """);
        // No frame has run since the script, so these three results must have been there when the
        // calls returned.
        Assert.Equal("lamp sea glow", Run("ready.Sprite, readyRaw.Texture, ready.Material"));
        Store.Until(() => Run("image.Sprite, raw.Texture, sprite.Sprite, ready.Material.MainTexture") == "lamp sea lamp sea");

        SceneObject Part() => new("part", canvas.Transform, rect: true);
    }

    [Fact]
    public void An_item_comes_bound_and_sized_and_is_used_again()
    {
        // The folder in 'a/Row' makes no difference to which item is found. The numbers are height
        // 30 and width 100, while sizeDelta gives the width first, hence "100 30" followed by "30
        // 100".
        scripts.DoString("item = U.CreateItem('a/Row', 30, 100)  own = item:Get(Teskor.LuaBehaviour).self");
        Assert.Equal("true 100 30 30 100", Run("own.bound == item, item.Rect.sizeDelta.x, item.Rect.sizeDelta.y, size(item)"));

        // The item is given back first, so the request for 'Row' must return the very same object.
        // A height of 0 leaves preferredHeight at -1, and the width becomes 50. For the unknown
        // name the callback isn't called, so failed stays nil.
        scripts.DoString("""
            U.DisposeItem(item)
            U.LuaCreateItem('Unknown', 1, 1, function() failed = true end)
            U.LuaCreateItem('Row', 0, 50, function(late) again = late end)
            """);
        Store.Until(() => Run("again ~= nil") == "true");
        Assert.Equal("true nil -1 50", Run("again == item, failed, size(item)"));
    }

    private string Run(string expression) => (string)scripts.DoString($"return line({expression})")[0]!;

    /// <summary>
    /// The script file is set to "items/Row", which matches the module the constructor has marked
    /// as loaded. The SizeElement is what the script function size reads.
    /// </summary>
    private static SceneObject Row()
    {
        var row = new SceneObject("Row", rect: true);
        var script = row.Add<LuaBehaviour>();
        (script.luaFile, script.singleton, script.instantiate) = ("items/Row", false, false);
        row.Add<SizeElement>();
        return row;
    }
}
