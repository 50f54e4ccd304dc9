/*
 * Checks how SceneHelper enters, hides and unloads scenes, using small made-up scenes served by a
 * Store. The constructor resets SceneHelper, listens for SCENE_LOADED and enters harbour, so each
 * test begins there with one entry in the log. The Enter helper waits for the callback with the
 * scene's name and then ticks twice, so that unloading and switching are done before anything is
 * asserted. SceneHelper and InitConfig hold static state, which Dispose resets.
 */
using BattleScene;
using Client.Tests.res;
using Engine;
using zub;
using zub.ui.view;

namespace Client.Tests.stage;

[Collection("engine")]
public sealed class SceneTests : IDisposable
{
    private readonly Store store = new(Scene("harbour"), Scene("isle"), Scene("sea"), Scene("scene_main"));
    private readonly List<string> log = [];

    public SceneTests()
    {
        // The loader's object has to survive the scene changes that it serves.
        store.Loader.Object.KeepAcrossScenes();
        SceneHelper.RestartGame();
        Messenger.AddListener<int, string>(SceneHelper.SCENE_LOADED, (_, name) => log.Add(name));
        Enter("harbour", false);
    }

    public void Dispose()
    {
        Messenger.Cleanup();
        InitConfig.SceneConfig = null;
        SceneHelper.RestartGame();
        store.Dispose();
    }

    [Fact]
    public void A_hidden_scene_comes_back_as_it_was_left()
    {
        // The boat is switched off by hand, the tower only by the scene being hidden. Coming back
        // must restore the tower and leave the boat off.
        SceneObject.Find("/harbour boat")!.SetActive(false);
        Enter("isle", true);
        Assert.Equal(["isle", "harbour"], SceneHelper.OpenedScene);
        Assert.False(SceneObject.Find("/harbour tower")!.ActiveSelf);

        Enter("harbour", false);
        Assert.True(SceneObject.Find("/harbour tower")!.ActiveSelf);
        Assert.False(SceneObject.Find("/harbour boat")!.ActiveSelf);
        Assert.Null(Scenes.Get("isle"));
        Assert.Equal("harbour", Scenes.Active.Name);
        SceneObject.Find("/harbour boat")!.SetActive(true);
        Enter("harbour", false);
        Assert.True(SceneObject.Find("/harbour boat")!.ActiveSelf);
        // Entering the scene that is already open changes none of its objects, but it is still
        // announced, hence harbour twice at the end.
        Assert.Equal(["harbour", "isle", "harbour", "harbour"], log);
    }

    [Fact]
    public void The_scene_that_a_restart_begins_in_can_be_left()
    {
        // The reset comes while harbour is still loaded. Entering it again must make SceneHelper
        // know it, or the move to isle would leave it behind.
        SceneHelper.RestartGame();
        Enter("harbour", true);
        Enter("isle", false);
        Assert.Equal(["isle"], SceneHelper.OpenedScene);
        Assert.Null(Scenes.Get("harbour"));
    }

    [Fact]
    public void Of_two_scenes_that_were_asked_for_at_once_one_is_seen()
    {
        SceneHelper.Enter("isle", true);
        SceneHelper.Enter("sea", true);
        Store.Until(() => log.Contains("isle") && log.Contains("sea"));
        string[] scenes = ["harbour", "isle", "sea"];
        // Neither request waits for the other, so either scene may end up in front. The test asks
        // only that the first of OpenedScene is the one visible scene.
        Assert.Equal([SceneHelper.OpenedScene[0]], scenes.Where(name => SceneObject.Find($"/{name} tower")!.ActiveInTree));
    }

    [Fact]
    public void The_last_scene_stays_open()
    {
        Enter("isle", true);
        Enter("sea", true);
        SceneHelper.UnloadAllExclude("isle");
        Runner.Ticks(3);
        Assert.Equal(["isle"], SceneHelper.OpenedScene);
        // isle is the only scene left, so even this call must not unload it.
        SceneHelper.UnLoadCurrentScene(true);
        Runner.Ticks(3);
        Assert.True(Scenes.Get("isle")!.Loaded);
        Assert.Equal("isle tower", SceneHelper.GetTranInScene("isle", "isle tower")!.Object.Name);
        Assert.Equal("lamp", SceneHelper.GetTranInScene("isle", "isle tower", "top/lamp")!.Object.Name);
    }

    [Fact]
    public void A_scene_that_stays_resident_gives_way_to_the_next_one()
    {
        InitConfig.SceneConfig = new SceneConfigObj { Resident = ["isle"] };
        Enter("isle", true);
        SceneHelper.UnLoadCurrentScene();
        Assert.Equal((true, false), (SceneObject.Find("/harbour tower")!.ActiveInTree, SceneObject.Find("/isle tower")!.ActiveInTree));
        // A resident scene is hidden instead of unloaded: isle stays in the list but moves behind
        // harbour.
        Assert.Equal(["harbour", "isle"], SceneHelper.OpenedScene);
    }

    [Fact]
    public void Who_cannot_enter_a_scene_sees_the_island()
    {
        foreach (var before in (string[])["harbour", "scene_main"])
        {
            Enter(before, false);
            // The second round enters scene_main itself, which is noted in the log. Without
            // clearing, the wait below would end at once on that old entry.
            log.Clear();
            SceneHelper.Enter("nowhere");
            Store.Until(() => log.Contains("scene_main"));
            Runner.Ticks(2);
            Assert.Equal(["scene_main"], SceneHelper.OpenedScene);
            Assert.True(SceneObject.Find("/scene_main tower")!.ActiveInTree);
        }
    }

    [Fact]
    public void A_listener_that_fails_keeps_nobody_from_the_next_scene()
    {
        var failing = new Action<string>(name => throw new InvalidOperationException(name));
        SceneHelper.OnSceneDestory += failing;
        try
        {
            SceneHelper.Enter("isle", false, failing);
            // The callback throws and cannot report the arrival, so the test waits for the log
            // instead of using the Enter helper.
            Store.Until(() => log.Contains("isle"));
            Runner.Ticks(2);
            Assert.Null(Scenes.Get("harbour"));
            Assert.Equal("isle", Scenes.Active.Name);
        }
        finally
        {
            // The event is static, so the handler would otherwise fail in later tests too.
            SceneHelper.OnSceneDestory -= failing;
        }
    }

    private static void Enter(string name, bool isAdd)
    {
        var entered = "";
        SceneHelper.Enter(name, isAdd, scene => entered = scene);
        Store.Until(() => entered == name);
        Runner.Ticks(2);
    }

    /// <summary>A scene with a tower, which carries a lamp, and a boat.</summary>
    private static (string, string[], Func<AssetEntry>) Scene(string name) => ($"scene/{name}.qpk", [], () =>
    {
        var tower = new SceneObject(name + " tower");
        _ = new SceneObject("lamp", new SceneObject("top", tower.Transform).Transform);
        var boat = new SceneObject(name + " boat");
        var scene = AssetEntry.Scene(name, [tower, boat]);
        // These objects only serve to build the entry. If they stayed, a search by path could find
        // them instead of those of the entered scene.
        Life.DestroyNow(tower);
        Life.DestroyNow(boat);
        return scene;
    });
}
