/*
 * Runs AssetLoader2 over real package files that Store writes: loads within the call and over
 * frames, needs of packages, failures, holds and closing. A test starts its requests and then
 * steps frames with Store.Until or Runner.Tick until the answers are in. Failures are made by
 * moving, deleting or overwriting a package's file once the store is up. Each package exists in
 * two trees, so the file to spoil is looked up through the loader that serves the request:
 * resLoader for LoadAsset, uiLoader for the UI calls.
 */
using Engine;

namespace Client.Tests.res;

[Collection("engine")]
public sealed class SubAssetLoaderTests
{
    /// <summary>
    /// Given to Runner.Tick to let packages that nobody holds run out their time. Tests repeat the
    /// step, so that needs can still close after the package that held them.
    /// </summary>
    private const float UntilClosed = 61;

    [Fact]
    public void Equal_requests_share_a_load_and_are_answered_in_their_order()
    {
        using var store = new Store(("a.qpk", []));
        var answers = new List<string>();
        // The number travels in the param array, taken at the time of the call. A lambda that used
        // i itself would share one variable and read 3 once the loop is over.
        for (var i = 0; i < 3; i++) store.Loader.LoadAsset("a.qpk", "name", typeof(TextAsset), (asset, param) => answers.Add($"{(asset as TextAsset)?.Text} {param[0]}"), [i]);

        Store.Until(() => answers.Count == 3);
        Assert.Equal(["a.qpk 0", "a.qpk 1", "a.qpk 2"], answers);
    }

    [Fact]
    public void Scripts_may_leave_out_what_they_do_not_need_and_nobody_else_waits_for_it()
    {
        using var store = new Store(("a.qpk", []));
        using var state = new LuaState(new LuaReader());
        state.Register();
        state.Start();
        // The first request has no callback and must not keep the second, for the same asset, from
        // its answer. Without name and type the whole package is handed over. The script's table
        // arrives as an array that counts from 0, hence param[0].
        state.DoString("""
            local loader = zub.res.AssetLoader2.Instance
            loader:LoadUIAsync('a.qpk', 'name', Engine.TextAsset, nil, nil)
            loader:LoadUIAsync('a.qpk', 'name', Engine.TextAsset, function(text) asset = text.Text end, nil)
            loader:LoadUIAsync('a.qpk', nil, nil, function(whole) package = tostring(whole) end, nil)
            loader:LoadUIAb('a.qpk', 'atlas', 'lamp', 2, function(_, atlas, image, kind, param) picture = atlas .. image .. kind .. param[0] end, { '!' })
            """);
        // The script's "and" gives nil until all three globals are set, so this waits for the
        // slowest of them.
        Store.Until(() => state.DoString("return asset and package and picture")[0] != null);
        Assert.Equal(["a.qpk", "Package main/a.qpk", "atlaslamp2!"], state.DoString("return asset, package, picture"));
    }

    /// <summary>The second request comes while the first one is being answered.</summary>
    [Theory]
    [InlineData("a.qpk", "a.qpk a.qpk a.qpk")]
    [InlineData("gone.qpk", "- - gone.qpk")]
    [InlineData("unlisted.qpk", "- - -")]
    public void Whoever_asks_again_in_the_answer_is_answered_again(string package, string expected)
    {
        using var store = new Store(("a.qpk", []), ("gone.qpk", []));
        var file = Folders.Data + "/" + store.Loader.resLoader.EntryOf("gone.qpk")!.GetFileName();
        // Moved in all three cases, so that the move back in Ask finds its file whichever package
        // is asked for. Overwriting copes with an ".away" file that is still there from before.
        File.Move(file, file + ".away", true);
        var answers = new List<string>();
        Ask();
        Store.Until(() => answers.Count == 3);
        Assert.Equal(expected, string.Join(' ', answers));

        // Asks from within its own callback. For "gone.qpk" the first two answers fail; the second
        // puts the file back before it asks again, so the third finds the text: "- - gone.qpk".
        // "unlisted.qpk" is in no table and fails three times.
        void Ask() => store.Loader.LoadAsset(package, "name", typeof(TextAsset), (found, _) =>
        {
            answers.Add((found as TextAsset)?.Text ?? "-");
            if (answers.Count == 2) File.Move(file + ".away", file, true);
            if (answers.Count < 3) Ask();
        }, []);
    }

    [Theory]
    [InlineData("unlisted.qpk", "name")]
    [InlineData("a.qpk", "missing")]
    [InlineData("gone.qpk", "name")]
    public void What_is_missing_is_answered_with_null_in_a_later_frame(string package, string asset)
    {
        using var store = new Store(("a.qpk", []), ("gone.qpk", []));
        // The three cases fail at different points: a package that no list knows, a package
        // without such an asset, and a listed package whose file is gone.
        File.Delete(Folders.Data + "/" + store.Loader.resLoader.EntryOf("gone.qpk")!.GetFileName());
        var answers = new List<EngineObject?>();
        store.Loader.LoadAsset(package, asset, typeof(TextAsset), (found, _) => answers.Add(found), []);

        // The callback must not run inside LoadAsset itself, not even when the failure could be
        // known at once.
        Assert.Empty(answers);
        Store.Until(() => answers.Count > 0);
        Assert.Equal([null], answers);
        Assert.Null(store.Loader.LoadAssetSync(package, asset, typeof(TextAsset)));
    }

    [Fact]
    public void A_missing_scene_calls_back_with_failure()
    {
        using var store = new Store(("scene/a.qpk", []));
        var answers = new List<bool>();
        // This package exists but holds a text and no scene; the next one does not exist at all.
        // Both have to end in an answer of false.
        store.Loader.LoadScene("scene/a.qpk", "a", true, (success, _) => answers.Add(success), []);
        store.Loader.LoadScene("scene/none.qpk", "none", true, (success, _) => answers.Add(success), []);

        Store.Until(() => answers.Count == 2);
        Assert.Equal([false, false], answers);
    }

    [Fact]
    public void After_a_failure_the_next_request_for_a_picture_tries_again()
    {
        using var store = new Store(("a.qpk", []), ("b.qpk", []));
        var file = Folders.Data + "/" + store.Loader.uiLoader.EntryOf("a.qpk")!.GetFileName();
        File.Move(file, file + ".away");
        var answers = new List<string>();
        void Ask(string package) => store.Loader.LoadUIAb(package, package, "lamp", 1, (found, _, image, _, _) => answers.Add(found.Name + " " + image), []);

        var failed = false;
        // The failed request adds nothing to answers, so its end is read from the log: one line
        // that names the package is enough, and later lines don't reset the flag.
        void Note(string text, string stack, LogKind kind) => failed |= text.Contains("a.qpk", StringComparison.Ordinal);
        Log.OnAny += Note;
        Ask("a.qpk");
        Ask("b.qpk");
        Store.Until(() => failed && answers.Count == 1);
        Log.OnAny -= Note;
        // Put back only after the failure was logged; earlier, the first request might still have
        // found the file and nothing would have been tried again.
        File.Move(file + ".away", file);
        Ask("a.qpk");
        Store.Until(() => answers.Count == 2);
        Assert.Equal(["b.qpk lamp", "a.qpk lamp"], answers);
    }

    [Fact]
    public void What_a_package_needs_is_there_within_the_call_although_it_was_on_its_way()
    {
        using var store = new Store(("panel.qpk", ["atlas.qpk"]), ("atlas.qpk", ["icons.qpk"]), ("icons.qpk", []));
        store.Loader.LoadAsset("panel.qpk", "name", typeof(TextAsset), static (_, _) => { }, []);
        // No frame passes between the two calls, so this one has to finish what the first began,
        // down the whole chain from panel to atlas to icons.
        Assert.NotNull(store.Loader.LoadAssetSync("panel.qpk", "name", typeof(TextAsset)));
        Assert.True(IsThere(store, "atlas.qpk") && IsThere(store, "icons.qpk"));
    }

    /// <summary>The effect of a skill is asked for at every cast.</summary>
    [Fact]
    public void A_damaged_package_is_reported_once()
    {
        using var store = new Store(("effect.qpk", []));
        File.WriteAllText(Folders.Data + "/" + store.Loader.resLoader.EntryOf("effect.qpk")!.GetFileName(), "damaged");
        var lines = new List<string>();
        Log.OnAny += Note;
        for (var i = 0; i < 3; i++)
        {
            var isAnswered = false;
            store.Loader.LoadAsset("effect.qpk", "name", typeof(TextAsset), (_, _) => isAnswered = true, []);
            // Waits for each answer before the next request, as requests under way at the same
            // time could share one load and so one report.
            Store.Until(() => isAnswered);
        }
        Log.OnAny -= Note;
        // Counts every line logged meanwhile, whatever it is about, so an unrelated message fails
        // the test too.
        Assert.Single(lines);

        void Note(string text, string stack, LogKind kind)
        {
            // Lines may be logged from working threads, and a List does not stand writes from
            // several at once.
            lock (lines) lines.Add(text);
        }
    }

    /// <summary>Packages of panels get their needs attached with every request.</summary>
    [Theory]
    [InlineData("panel.qpk", true)]
    [InlineData("panel.qpk", false)]
    [InlineData("ui/module/panel.qpk", false)]
    public void A_need_that_failed_once_is_tried_again(string panel, bool withinTheCall)
    {
        using var store = new Store((panel, ["atlas.qpk"]), ("atlas.qpk", []));
        var file = Folders.Data + "/" + store.Loader.uiLoader.EntryOf("atlas.qpk")!.GetFileName();
        File.Move(file, file + ".away");
        // The panel itself must arrive without its need, since Take waits for a package that isn't
        // null. The second Take then meets a panel that is open already and still has to fetch the
        // atlas.
        Take();
        Assert.False(store.Loader.UIAssetBundleIsReady("atlas.qpk"));

        File.Move(file + ".away", file);
        Take();
        Assert.True(store.Loader.UIAssetBundleIsReady(panel) && store.Loader.UIAssetBundleIsReady("atlas.qpk"));

        void Take()
        {
            Package? taken = null;
            if (withinTheCall) taken = store.Loader.LoadUIAbSync(panel);
            else store.Loader.LoadUIAb(panel, "", "", 0, (package, _, _, _, _) => taken = package, []);
            Store.Until(() => taken != null);
        }
    }

    /// <summary>A script has let a package go more often than it held it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_need_that_was_closed_too_early_is_opened_again(bool withinTheCall)
    {
        using var store = new Store(("panel.qpk", ["atlas.qpk"]), ("atlas.qpk", []));
        store.Loader.LoadUIAbSync("panel.qpk");
        // Keeps the panel open over the long frames, while the next line gives up a hold on the
        // atlas that the script never took. The atlas closes under an open panel, and the next
        // request for the panel has to notice.
        store.Loader.AddUIAssetRef("panel.qpk");
        store.Loader.ReleaseUIAssetRef("atlas.qpk");
        for (var i = 0; i < 4; i++) Runner.Tick(UntilClosed);
        Assert.False(store.Loader.UIAssetBundleIsReady("atlas.qpk"));

        EngineObject? asset = null;
        if (withinTheCall) asset = store.Loader.loadUIObject("panel.qpk", "name", typeof(TextAsset), false);
        else store.Loader.LoadUIAsync("panel.qpk", "name", typeof(TextAsset), (found, _) => asset = found, []);
        Store.Until(() => asset != null);
        Assert.True(store.Loader.UIAssetBundleIsReady("panel.qpk") && store.Loader.UIAssetBundleIsReady("atlas.qpk"));
    }

    [Fact]
    public void A_panel_that_went_without_a_need_leaves_it_to_those_who_have_it_now()
    {
        using var store = new Store(("panel.qpk", ["atlas.qpk"]), ("atlas.qpk", []));
        var file = Folders.Data + "/" + store.Loader.uiLoader.EntryOf("atlas.qpk")!.GetFileName();
        File.Move(file, file + ".away");
        // The atlas can't be opened here, so the panel comes without a hold on it. The hold taken
        // below belongs to somebody else.
        store.Loader.LoadUIAbSync("panel.qpk");
        File.Move(file + ".away", file);
        store.Loader.LoadUIAbSync("atlas.qpk");
        store.Loader.AddUIAssetRef("atlas.qpk");

        // If this also let go of the atlas, the one hold on it would be gone and it would close
        // during the long frames.
        store.Loader.ReleaseUIAssetRef("panel.qpk");
        for (var i = 0; i < 4; i++) Runner.Tick(UntilClosed);
        Assert.True(store.Loader.UIAssetBundleIsReady("atlas.qpk"));
    }

    /// <summary>Scripts copy what they have loaded, and lists their cells.</summary>
    [Fact]
    public void A_copy_of_a_panel_that_ends_leaves_the_panel_what_it_needs()
    {
        using var store = new Store(("panel.qpk", ["atlas.qpk"], () => AssetEntry.Template(new SceneObject("panel"))), ("atlas.qpk", [], () => Store.Text("name", "")));
        var panel = store.Loader.LoadUI("panel.qpk", "panel", typeof(SceneObject), null)!;
        // Only the object that LoadUI returned stands for the hold on the needs. Were its copy to
        // count as well, destroying it would close the atlas under the panel that is still there.
        Life.DestroyNow(panel.Copy());
        for (var i = 0; i < 4; i++) Runner.Tick(UntilClosed);
        Assert.True(store.Loader.UIAssetBundleIsReady("atlas.qpk"));

        Life.DestroyNow(panel);
        for (var i = 0; i < 4; i++) Runner.Tick(UntilClosed);
        Assert.False(store.Loader.UIAssetBundleIsReady("atlas.qpk"));
    }

    /// <summary>
    /// Stricter than Store.Open: the loader's entry must exist and also have its m_AssetBundle.
    /// </summary>
    private static bool IsThere(Store store, string package) => store.Loader.resLoader.GetLoadedAssetBundle(package)?.m_AssetBundle != null;

    /// <summary>Taking an asset straight from a package must not end the hold that another package has on it.</summary>
    [Fact]
    public void A_package_stays_open_while_another_one_needs_it()
    {
        using var store = new Store(("model.qpk", ["texture.qpk"]), ("texture.qpk", []));
        Assert.NotNull(store.Loader.LoadAssetSync("model.qpk", "name", typeof(TextAsset)));
        // Holds what the model needs and not the model, which is why only the texture is open
        // after the long frames.
        store.Loader.AddDepAssetRef("model.qpk");
        Assert.NotNull(store.Loader.LoadAssetSync("texture.qpk", "name", typeof(TextAsset)));
        for (var i = 0; i < 4; i++) Runner.Tick(UntilClosed);
        // Open names only what is open, so this also says that the model has closed.
        Assert.Equal("texture.qpk", store.Open("model.qpk", "texture.qpk"));

        store.Loader.ReleaseDepAssetRef("model.qpk");
        for (var i = 0; i < 4; i++) Runner.Tick(UntilClosed);
        Assert.Equal("", store.Open("model.qpk", "texture.qpk"));
    }

    /// <summary>Those of panels are asked for what they need with every request.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("ui/module/")]
    public void Packages_may_need_each_other(string folder)
    {
        var (a, b) = (folder + "a.qpk", folder + "b.qpk");
        // The first package needs the second and itself, and the second needs the first. A loader
        // that waited for all needs before finishing a package would never answer.
        using var store = new Store((a, [b, a]), (b, [a]));
        var answers = new List<EngineObject?>();
        // The second round asks again with the first round's load already answered.
        for (var i = 1; i <= 2; i++)
        {
            store.Loader.LoadAsset(a, "name", typeof(TextAsset), (found, _) => answers.Add(found), []);
            Store.Until(() => answers.Count == i);
        }
        Assert.DoesNotContain(null, answers);
        Assert.NotNull(store.Loader.LoadAssetSync(b, "name", typeof(TextAsset)));
    }

    /// <summary>A seeded mixture of loads, scenes, holds and releases over packages that share what they need.</summary>
    [Fact]
    public void Under_load_every_request_is_answered_once_and_nothing_stays_open()
    {
        const int Packages = 12;
        const string Cave = "scene/cave.qpk";
        var random = new Random(7);
        var names = Enumerable.Range(0, Packages).Select(i => $"p{i}.qpk").ToArray();
        // A package needs only earlier ones, each with a chance of one in three, so p0 needs none
        // and there are no circles. The fixed seed repeats the same needs and draws in each run.
        using var store = new Store(
        [
            .. names.Select((name, i) => (name, names.Take(i).Where(_ => random.Next(3) == 0).ToArray(), (Func<AssetEntry>)(() => Store.Text("name", name)))),
            (Cave, [names[4], names[9]], () => AssetEntry.Scene("cave", [new SceneObject("rock")])),
        ]);

        var (asked, answered, held) = (0, 0, new List<string>());
        for (var step = 0; step < 2000; step++)
        {
            var name = names[random.Next(Packages)];
            // Each step draws one of seven actions. One whose condition fails does nothing but let
            // a frame pass. Scenes come up in one step of 7 * 4 = 28, about 71 times in 2000.
            switch (random.Next(7))
            {
                case 0:
                case 1:
                    asked++;
                    store.Loader.LoadAsset(name, "name", typeof(TextAsset), (asset, _) =>
                    {
                        answered++;
                        Assert.Equal(name, (asset as TextAsset)?.Text);
                    }, []);
                    break;
                case 2:
                    Assert.NotNull(store.Loader.LoadAssetSync(name, "name", typeof(TextAsset)));
                    break;
                case 5:
                    asked++;
                    store.Loader.resLoader.LoadAllAsset(name, typeof(TextAsset), (assets, _) =>
                    {
                        answered++;
                        Assert.Equal(name, (assets?.Single() as TextAsset)?.Text);
                    }, []);
                    break;
                case 6 when random.Next(4) == 0:
                    asked++;
                    store.Loader.LoadScene(Cave, "cave", true, (success, _) =>
                    {
                        answered++;
                        Assert.True(success);
                        // Unloaded in the answer, so that the scene doesn't pile up and its
                        // package can close in the end.
                        Scenes.UnloadAsync(Scenes.Get("cave")!);
                    }, []);
                    break;
                // Only an open package is held. A name may stand in the list several times, once
                // for each hold, and each release takes back the oldest.
                case 3 when store.Open(name) != "":
                    store.Loader.AddAssetRef(name);
                    held.Add(name);
                    break;
                case 4 when held.Count > 0:
                    store.Loader.ReleaseAssetRef(held[0]);
                    held.RemoveAt(0);
                    break;
            }
            foreach (var holder in held) Assert.NotEqual("", store.Open(holder));
            // About one frame in twenty is long, so that waiting times run out in the middle of
            // loads and holds.
            Runner.Tick(random.Next(20) == 0 ? 31 : 0.03f);
        }
        // A lost answer leaves answered behind asked, and a double one carries it past.
        Store.Until(() => answered == asked);

        foreach (var name in held) store.Loader.ReleaseAssetRef(name);
        // The longest possible chain of needs has 12 packages, p11 down to p0, so 14 steps are
        // enough even if only one link closes in each.
        for (var i = 0; i < Packages + 2; i++) Runner.Tick(UntilClosed);
        Assert.Equal("", store.Open([Cave, .. names]));
    }
}
