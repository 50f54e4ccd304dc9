/*
 * Checks how pictures missing from a small build are fetched, stored and shared between those who
 * want them. The constructor releases a dialog and the picture package it depends on, runs the
 * update, and only then switches IsShowMini on. Each test calls Start for a game root with loader
 * and downloader, asks through SilentDownloadUtil or AssetLoader2, and steps frames with
 * Store.Until until the package is there. The rig's web server can refuse, damage or delay answers
 * and records each request, which shows how often something was fetched.
 */
using Client.Tests.res;
using Engine;
using zub;
using zub.res;
using zub.ui.view;
using zub.util;
using static zub.res.VerData;

namespace Client.Tests.start.update;

/// <summary>The small build comes without some pictures; they are fetched when a dialog needs them.</summary>
[Collection("engine")]
public sealed class SmallBuildTests : IDisposable
{
    private const string Dialog = "ui/module/feast/feast.qpk";
    private const string Pictures = "uinew/atlas/feast.qpk";
    private const float UntilClosed = 61;

    private readonly UpdateRig rig = new();
    private readonly List<string> waiting = [];

    public SmallBuildTests()
    {
        Add("main", Dialog, ResType.UI, AssetEntry.Template(new SceneObject("Feast")));
        Add("main", Pictures, ResType.UI_DOWN, new AssetEntry("lamp", nameof(TextAsset), "light"u8.ToArray()));
        // The manifest names the pictures as a dependency of the dialog, which is why the dialog
        // has to wait for them.
        Add("main", "main", ResType.UI, AssetEntry.Data("manifest", new Manifest([(Dialog, "", [Pictures]), (Pictures, "", [])])));
        // The second tree needs a manifest too, even an empty one, because Start waits for both.
        Add("res", "res", ResType.MODEL_INIT, AssetEntry.Data("manifest", new Manifest([])));
        rig.Release();
        rig.Update();
        InitConfig.IsShowMini = true;
        Messenger.AddListener<string, object?>("ui.show.wait", (dialog, _) => waiting.Add(dialog));
    }

    public void Dispose()
    {
        InitConfig.IsShowMini = false;
        Messenger.Cleanup();
        rig.Dispose();
    }

    [Fact]
    public void A_dialog_opens_once_its_pictures_have_come_and_then_without_the_web()
    {
        var root = Start();
        Assert.Null(Open());
        Assert.Equal(["feast/Feast"], waiting);
        // Only one package is left to fetch, so the total equals its length.
        Assert.Equal((uint)UpdateRig.Entry("main/" + Pictures)!.len, SilentDownloadUtil.GetSilentDownTotal());

        // Written in other case on purpose: it must reach the same package. True asks for the
        // download, while false in the waits only looks.
        Assert.False(SilentDownloadUtil.CheckAssetDownReady("UINew/Atlas/Feast.qpk", true));
        Store.Until(() => SilentDownloadUtil.CheckAssetDownReady(Pictures, false));
        Assert.Equal(SilentDownloadUtil.GetSilentDownTotal(), SilentDownloadUtil.GetSilentDownCur());
        // The second game starts from the version table, so the test waits until the entry there
        // says local.
        Store.Until(() => UpdateRig.Entry("main/" + Pictures)!.pos == ResPos.LOCAL);
        Assert.NotNull(Open());

        Life.DestroyNow(root);
        // From here the web refuses, so what the second game shows must come from the disk.
        rig.Web.Faults.Add("", Server.web.WebFaults.Kind.Refuse);
        Start();
        Assert.NotNull(Open());
        Assert.Equal("light", PictureText());
    }

    [Fact]
    public void Damaged_pictures_are_never_used()
    {
        Start();
        rig.Web.Faults.Add("/content/ui/", Server.web.WebFaults.Kind.Damage, 2);
        SilentDownloadUtil.CheckAssetDownReady(Pictures, true);
        Store.Until(() => SilentDownloadUtil.CheckAssetDownReady(Pictures, false));
        // Two damaged answers and the whole one after them make three requests.
        Assert.Equal(3, rig.Web.Requests.Count(path => path.EndsWith(CommonUtil.Md5Sum("main/" + Pictures), StringComparison.Ordinal)));
        Assert.Equal("light", PictureText());
    }

    [Fact]
    public void A_new_version_of_the_application_brings_new_pictures()
    {
        var root = Start();
        SilentDownloadUtil.CheckAssetDownReady(Pictures, true);
        Store.Until(() => SilentDownloadUtil.CheckAssetDownReady(Pictures, false));
        Life.DestroyNow(root);

        Add("main", Pictures, ResType.UI_DOWN, new AssetEntry("lamp", nameof(TextAsset), "new light"u8.ToArray()));
        rig.Release();
        // The update runs with the small build switched off, as in the constructor, and the game
        // after it with the switch on.
        InitConfig.IsShowMini = false;
        rig.Update();
        InitConfig.IsShowMini = true;

        Start();
        // The old pictures are still stored, but must not pass for the new version.
        Assert.False(SilentDownloadUtil.CheckAssetDownReady(Pictures, true));
        Store.Until(() => SilentDownloadUtil.CheckAssetDownReady(Pictures, false));
        Assert.Equal("new light", PictureText());
    }

    /// <summary>The player ended the game during a download, and the picture has changed since.</summary>
    [Fact]
    public void A_picture_arrives_although_a_part_of_an_older_one_is_left()
    {
        Start();
        // Three bytes that do not belong to the package: a download that continued after them
        // would give a broken file.
        WholeFile.Write(Folders.Data + "/" + UpdateRig.Entry("main/" + Pictures)!.GetFileName() + ".tmp", "old"u8.ToArray());
        var answers = new List<EngineObject?>();
        AssetLoader2.Instance!.LoadUIAsync(Pictures, "lamp", typeof(TextAsset), (asset, _) => answers.Add(asset), []);
        Store.Until(() => answers.Count > 0);
        Assert.Equal("light", (answers[0] as TextAsset)?.Text);
        // Would differ if the leftover bytes were counted as progress.
        Assert.Equal(SilentDownloadUtil.GetSilentDownTotal(), SilentDownloadUtil.GetSilentDownCur());
    }

    /// <summary>The player looks at what is just being fetched.</summary>
    [Fact]
    public void A_picture_that_is_on_its_way_is_fetched_once_for_all()
    {
        Start();
        // The delay keeps the first download under way while the loader asks for the same package.
        rig.Web.Faults.Add("/content/ui/", Server.web.WebFaults.Kind.Delay, 1, TimeSpan.FromMilliseconds(200));
        SilentDownloadUtil.CheckAssetDownReady(Pictures, true);
        EngineObject? picture = null;
        AssetLoader2.Instance!.LoadUIAsync(Pictures, "lamp", typeof(TextAsset), (asset, _) => picture = asset, []);
        Store.Until(() => picture != null);
        Assert.Single(rig.Web.Requests, path => path.EndsWith(CommonUtil.Md5Sum("main/" + Pictures), StringComparison.Ordinal));
    }

    /// <summary>A script looks for its packages in every frame, and asks for them each time.</summary>
    [Fact]
    public void Whoever_asks_again_and_again_does_not_hold_up_others()
    {
        const string Late = "uinew/atlas/fair.qpk";
        Add("main", Late, ResType.UI_DOWN, new AssetEntry("flag", nameof(TextAsset), []));
        rig.Release();
        InitConfig.IsShowMini = false;
        rig.Update();
        InitConfig.IsShowMini = true;

        Start();
        for (var i = 0; i < 3000; i++) SilentDownloadUtil.CheckAssetDownReady(Pictures, true);
        SilentDownloadUtil.CheckAssetDownReady(Late, true);
        var frames = 0;
        // The first half is true on each try and only counts how often the condition is looked at.
        Store.Until(() => ++frames > 0 && SilentDownloadUtil.CheckAssetDownReady(Late, false));
        // If each of the 3000 repeated requests held its own place and one were handled per frame,
        // the late package would need more than 3000 frames.
        Assert.True(frames < 2000);
    }

    [Fact]
    public void Pictures_that_nobody_wants_any_more_when_they_arrive_do_not_stay_open()
    {
        Start();
        rig.Web.Faults.Add("/content/ui/", Server.web.WebFaults.Kind.Delay, 1, TimeSpan.FromMilliseconds(200));
        var loader = AssetLoader2.Instance!.uiLoader;
        loader.LoadAssetBundle(Pictures, false);
        // Given up while the delayed answer is still on its way, so the package arrives with
        // nobody holding it.
        loader.UnloadAssetBundle(Pictures, false);
        Runner.Tick(UntilClosed);

        Store.Until(() => SilentDownloadUtil.CheckAssetDownReady(Pictures, false));
        // Opening takes a few frames.
        for (var i = 0; i < 20; i++)
        {
            // Each tick lets the time for closing pass again, and the short sleep gives work
            // outside the frames real time to finish.
            Runner.Tick(UntilClosed);
            Thread.Sleep(10);
        }
        Assert.Equal(0, Package.OpenCount);
    }

    private static SceneObject Start()
    {
        var root = new SceneObject("gameroot");
        var loader = root.Add<AssetLoader2>();
        root.Add<SilentDownloader>();
        loader.Initialize();
        // Packages are found through the manifests, so nothing is asked of the loaders before both
        // are there.
        Store.Until(() => loader.uiLoader.Manifest != null && loader.resLoader.Manifest != null);
        loader.StartAutoDownload();
        return root;
    }

    /// <summary>
    /// Null as long as the pictures are missing; the attempt itself reports the dialog as waiting.
    /// </summary>
    private static SceneObject? Open() => AssetLoader2.Instance!.LoadUI(Dialog, "Feast", typeof(SceneObject), null);

    /// <summary>
    /// Null when the package gives no such asset or one of another type.
    /// </summary>
    private static string? PictureText() => (AssetLoader2.Instance!.loadUIObject(Pictures, "lamp", typeof(TextAsset), false) as TextAsset)?.Text;

    private void Add(string tree, string name, ResType kind, AssetEntry asset)
    {
        var path = Path.GetTempFileName();
        PackageWriter.Write(path, tree, name, [asset]);
        // The tree is part of the name under which a file is published, and the tests look it up
        // by the MD5 of this same text.
        rig.Files.Add($"{tree}/{name}", kind, File.ReadAllBytes(path));
        File.Delete(path);
    }
}
