/*
 * Tests the screen on which heroes are lined up: taps, the camera's close-up of one hero, the
 * cheer at a double click and the registry of models by number and slot. The constructor sets up
 * an orthographic camera, two heroes at x -2 and 2, and listeners that write the messages they get
 * into told as text. The tests tap through Tap or call the heroes directly, let time pass with the
 * engine and compare told, the camera size and which heroes are active.
 */
using System.Numerics;
using Engine;
using zub;
using zub.game.evt;
using zub.util;

namespace Client.Tests.actors;

[Collection("engine")]
public sealed class LineUpTests : IDisposable
{
    /// <summary>
    /// The camera's usual size and the one for a close-up. Put hands Near to the heroes as
    /// nearSize.
    /// </summary>
    private const float Wide = 5, Near = 2;

    private readonly Headless engine = new();
    /// <summary>
    /// Messages in the order they came, which the tests compare as a whole; one message too many
    /// fails them as well.
    /// </summary>
    private readonly List<string> told = [];
    private readonly Camera camera;
    private readonly TouchPos touch;
    private readonly FakeRoleCtrl left, right;

    public LineUpTests()
    {
        camera = new SceneObject("eye") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new Vector3(0, 10, -20);
        camera.Transform.LookAt(default, Vector3.UnitY);
        (camera.Orthographic, camera.OrthoSize) = (true, Wide);
        CameraManager.MainCamera = camera;
        touch = camera.Object.Add<TouchPos>();
        (left, right) = (Put(101, -2), Put(102, 2));
        Messenger.AddListener<int, int>(SceneEventType.SHOW_FIGHT_HERO, (id, type) => told.Add($"tap {id} {type}"));
        Messenger.AddListener<int, bool, bool>(SceneEventType.SHOW_BOSS_DETAIL, (id, _, _) => told.Add($"boss {id}"));
        Messenger.AddListener<int, bool, bool>(SceneEventType.SHOW_PREPARE_TITLE, (id, shown, begins) => told.Add($"{id} {shown} {begins}"));
        Runner.Ticks(2);
    }

    public void Dispose()
    {
        // Messenger and CameraManager are static and outlive a test, so listeners and the camera
        // would otherwise reach into the next one.
        engine.Dispose();
        Messenger.Cleanup();
        CameraManager.MainCamera = null;
    }

    [Fact]
    public void A_tap_tells_which_hero_the_player_means()
    {
        Tap(left.Position);
        Tap(right.Position);
        // From here on no tap may be told: one hits empty ground, one is cut off by the loss of
        // focus and one aims at a hero who is switched off.
        Tap(new Vector3(0, 0, 3));
        Tap(left.Position, isLost: true);
        right.Object.SetActive(false);
        Tap(right.Position);
        Assert.Equal(["tap 101 1", "tap 102 1"], told);
    }

    [Fact]
    public void A_hero_stands_alone_while_the_camera_is_close()
    {
        var before = camera.Transform.Rotation;
        right.FocusOnTheTarget();
        // The others vanish at once, not when the camera arrives.
        Assert.Equal((false, true), (left.Object.ActiveInTree, right.Object.ActiveInTree));
        engine.Pass(1.1f);
        Assert.Equal(Near, camera.OrthoSize);
        // The chosen hero ends in the middle of the screen's width, to within a pixel.
        Assert.Equal(375, camera.WorldToScreen(right.Position).X, 1f);
        // A tap during the close-up must stay silent; the list at the end would show it.
        Tap(right.Position);

        touch.QuitFocus();
        engine.Pass(1.1f);
        Assert.Equal((Wide, true), (camera.OrthoSize, left.Object.ActiveInTree));
        // Compared by the dot product, as the way there and back leaves rounding errors; a value
        // near 1 means the same rotation.
        Assert.True(Quaternion.Dot(before, camera.Transform.Rotation) > 0.99999f);
        // The second word says whether the title is shown, the third whether the camera's move
        // begins or ends: off at the start and end of the approach, on at the start and end of the
        // return.
        Assert.Equal(["102 False True", "102 False False", "102 True True", "102 True False"], told);
    }

    [Theory]
    [InlineData("its model goes")]
    [InlineData("the player goes back at once")]
    [InlineData("the screen closes")]
    public void The_camera_comes_back_when(string end)
    {
        right.FocusOnTheTarget();
        // Stops in the middle of the approach, so the return has to start from a size between 5
        // and 2.
        engine.Pass(0.5f);
        if (end == "its model goes") Life.Destroy(right.Object);
        else if (end == "the screen closes") touch.Enabled = false;
        else touch.QuitFocus();
        engine.Pass(1.1f);
        Assert.Equal((Wide, true), (camera.OrthoSize, left.Object.ActiveInTree));
    }

    /// <summary>A hero learns from the camera how much it usually shows.</summary>
    [Theory]
    [InlineData("has just come")]
    [InlineData("came while the camera was close to another one")]
    public void The_camera_comes_back_from_a_hero_who(string came)
    {
        if (came != "has just come")
        {
            left.FocusOnTheTarget();
            engine.Pass(1.1f);
        }
        var late = Put(103, 0);
        if (came != "has just come")
        {
            // Gives the new hero its first frames while the camera size is still 2. If it took
            // that for the usual size, the camera would later return to 2 instead of 5.
            engine.Pass(0.1f);
            touch.QuitFocus();
            engine.Pass(1.1f);
        }
        // In the first case no frame has run since the hero was put there, so it must know the
        // usual size even so.
        late.FocusOnTheTarget();
        engine.Pass(1.1f);
        touch.QuitFocus();
        engine.Pass(1.1f);
        Assert.Equal(Wide, camera.OrthoSize);
    }

    [Fact]
    public void Only_free_heroes_are_shown_closely()
    {
        // A locked hero does nothing at all, and a boss sends its own message instead of moving
        // the camera.
        left.IsLock = true;
        left.FocusOnTheTarget();
        right.RoleType = FakeRoleCtrl.Boss;
        right.FocusOnTheTarget();
        engine.Pass(1);
        Assert.Equal(["boss 102"], told);
        Assert.Equal(Wide, camera.OrthoSize);
    }

    [Fact]
    public void A_hero_on_show_cheers_once_at_a_double_click()
    {
        var hero = new SceneObject(ConstantDatas.HERO_MODEL_NAME + "1");
        var animator = hero.Add<Animator>();
        // The switch "win" leads from idle01 to cheer, and cheer returns by itself once it has
        // played to its end.
        animator.Graph = new AnimatorGraph
        {
            Parameters = [new Parameter { Name = "win", Kind = ParameterKind.Bool }],
            Layers =
            [
                new GraphLayer
                {
                    States = [new GraphState { Name = "idle01", Loops = true }, new GraphState { Name = "cheer" }],
                    Transitions =
                    [
                        new GraphTransition { From = "idle01", To = "cheer", Conditions = [new GraphCondition { Parameter = "win", Kind = ConditionKind.On }] },
                        new GraphTransition { From = "cheer", To = "idle01", ExitTime = 1 },
                    ],
                },
            ],
        };
        hero.Add<InteractionEvent>();
        engine.Pass(0.5f);
        // A tap beside the hero must not count as the first half of a double click, so the next
        // one, on the hero, is still a single click.
        Tap(new Vector3(4, 0, 0));
        Tap(default);
        Assert.False(animator.State(0).Is("cheer"));
        Tap(default);
        Assert.True(animator.State(0).Is("cheer"));
        engine.Pass(0.5f);
        // The switch has to be off again by now, or the hero would start cheering anew after
        // returning to idle01.
        Assert.False(animator.Bool("win"));

        // Hidden in the middle of both: the player lets go meanwhile.
        engine.Pass(1);
        // Leaves half a double click and a held button behind. The release happens while the hero
        // is hidden, so it cannot hear of it.
        Tap(default);
        InputFeed.ButtonDown(0);
        Runner.Tick();
        hero.SetActive(false);
        InputFeed.ButtonUp(0);
        Runner.Tick();
        hero.SetActive(true);
        InputFeed.PointerAt(100, 100);
        Runner.Ticks(2);
        // Moving the pointer must not turn the hero, as the press from before it was hidden is
        // forgotten.
        Assert.Equal(0, hero.Transform.LocalEuler.Y);
        engine.Pass(0.5f);
        Tap(default);
        Tap(default);
        Assert.True(animator.State(0).Is("cheer"));
    }

    [Fact]
    public void The_registry_finds_models_by_hero_and_slot()
    {
        var slots = new PreFightManager();
        slots.AddRoleCtrl(1, left);
        slots.AddRoleCtrl(1, right);
        // A second model under the same number does not replace the first while that one lives;
        // once it is destroyed, the number is free again.
        Assert.Same(left, slots.GetRoleCtrlByUid(1));
        Life.DestroyNow(left);
        slots.AddRoleCtrl(1, right);
        Assert.Same(right, slots.GetRoleCtrlByUid(1));

        right.posIndex = 3;
        slots.SetRoleCtrl(7, right);
        slots.SetRoleCtrl(7, null);
        // Slot 7 was emptied, yet the model is found again in slot 3, because resetIndex places
        // models by their own posIndex.
        slots.resetIndex();
        Assert.Same(right, slots.GetRoleCtrl(3));
        // 102 is the model's RoleId, not the number 1 under which it was added.
        slots.RemoveRoleCtrl(102);
        Assert.Null(slots.GetRoleCtrl(3));

        // A slot keeps two places, and PreFightType picks one: the first by default, the second
        // for type 2. A slot without places gives the origin.
        slots.UpdateRolePos(3, Vector3.UnitX, Vector3.UnitZ);
        Assert.Equal(Vector3.UnitX, slots.GetPosByIndex(3));
        slots.PreFightType = 2;
        Assert.Equal((Vector3.UnitZ, default), (slots.GetPosByIndex(3), slots.GetPosByIndex(0)));
    }

    private static FakeRoleCtrl Put(int id, float x)
    {
        var model = new SceneObject("hero") { Layer = 13 };
        model.Transform.Position = new Vector3(x, 0, 0);
        // The taps find a hero by its collider.
        model.Add<BoxCollider>();
        var role = model.Add<FakeRoleCtrl>();
        (role.RoleId, role.RoleType, role.Position, role.nearSize) = (id, FakeRoleCtrl.Hero, model.Transform.Position, Near);
        return role;
    }

    /// <param name="isLost">The window loses the focus before the player lets go.</param>
    private void Tap(Vector3 place, bool isLost = false)
    {
        var at = camera.WorldToScreen(place);
        InputFeed.PointerAt(at.X, at.Y);
        InputFeed.ButtonDown(0);
        // Press and release get a frame each, so that both are noticed.
        Runner.Tick();
        if (isLost) InputFeed.ReleaseAll();
        else InputFeed.ButtonUp(0);
        Runner.Ticks(2);
    }
}
