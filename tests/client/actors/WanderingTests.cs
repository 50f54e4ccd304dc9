/*
 * Checks heroes who stroll through a guild hall, from the random choice of a route to the single
 * steps of a walker. The constructor opens a small database and turns the broadcasts of arrival
 * and departure into lines of told. Tests then ask for a hero with startLoadMoveHero, or let a
 * timer do so, and run frames until told holds what they expect. Messages, timers, pooled models
 * and the open tables are shared through statics, so Dispose has to clear them for the next test.
 */
using System.Numerics;
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using zub;
using zub.config;
using zub.game.evt;
using zub.game.service.ModelRes;
using zub.util;

namespace Client.Tests.actors;

/// <summary>Heroes who walk about a guild hall with two doors, a ring of paths between them and a niche without a way on.</summary>
[Collection("engine")]
public sealed class WanderingTests : IDisposable
{
    private readonly Store store = new(("role/keeper.qpk", [], () => AssetEntry.Template(new SceneObject("keeper"))));

    /// <summary>
    /// Rows 1 and 2, of type 1, are the doors at x = 0 and x = 6; rows 3 and 4 join them, and no
    /// row leads to row 5. The position '3_x_-2' has a letter where a number belongs, and the first
    /// test expects it to come out as (3, 0, -2).
    /// </summary>
    private readonly SampleDatabase tables = new(
        "insert into HeroConfig(id, model, proportion) values(7, 'keeper', 1)",
        "insert into HeroConfig(id, model, proportion) values(8, 'keeper', 1)",
        "insert into UnionHeroMoveConfig(id, type, position, path1, path2) values(1, 1, '0_0_0', 3, 4)",
        "insert into UnionHeroMoveConfig(id, type, position, path1, path2) values(2, 1, '6_0_0', 3, 4)",
        "insert into UnionHeroMoveConfig(id, type, position, path1, path2) values(3, 0, '3_0_2', 1, 2)",
        "insert into UnionHeroMoveConfig(id, type, position, path1, path2) values(4, 0, '3_x_-2', 1, 2)",
        "insert into UnionHeroMoveConfig(id, type, position, path1, path2) values(5, 0, '3_0_9', 3, 4)");

    private readonly WanderingHeroes heroes = new() { pathType = PathTypeEnum.UNION };
    private readonly List<string> told = [];

    public WanderingTests()
    {
        ConfigAsset.Instance.Open(tables.Path);
        Messenger.AddListener<int, Transform, string>(UIEventType.ROLE_WALK_ADD_END, (_, model, name) => told.Add($"{name} comes at {model.Position.X}"));
        Messenger.AddListener<int>(UIEventType.ROLE_WALK_REMOVE_END, _ => told.Add("gone"));
    }

    public void Dispose()
    {
        Messenger.Cleanup();
        TimerManager2.Reset();
        ModelManager.GetInst().ClearPoolModel();
        ConfigAsset.Instance.Dispose();
        tables.Dispose();
        store.Dispose();
    }

    [Fact]
    public void A_route_leads_from_door_to_door_and_never_twice_from_the_same()
    {
        var starts = new List<Vector3>();
        for (var i = 0; i < 100; i++)
        {
            var route = heroes.RandomPosList();
            // Three points with 0 as the smaller and 6 as the larger end mean that the route joins
            // two different doors, whichever way it runs.
            Assert.Equal((3, 0f, 6f), (route.Count, Math.Min(route[0].X, route[2].X), Math.Max(route[0].X, route[2].X)));
            Assert.True(route[1] == new Vector3(3, 0, 2) || route[1] == new Vector3(3, 0, -2));
            starts.Add(route[0]);
        }
        // Zip pairs each start with the one after it, 99 pairs for 100 routes. With two doors this
        // makes the starts alternate.
        Assert.All(starts.Zip(starts.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void A_member_crosses_the_hall_and_is_free_again()
    {
        Enter();
        heroes.startLoadMoveHero();
        // The guild has one member, so this second call must not bring her in again while she
        // walks; told[1] would then be another arrival and not "gone".
        heroes.startLoadMoveHero();
        Store.Until(() => told.Count == 2);
        Assert.Matches("^Ann comes at [06]$", told[0]);
        Assert.Equal("gone", told[1]);
        heroes.startLoadMoveHero();
        Store.Until(() => told.Count == 3);
    }

    [Fact]
    public void Members_come_by_themselves_until_the_scene_changes()
    {
        heroes.pathType = PathTypeEnum.MAIN;
        Enter();
        Store.Until(() =>
        {
            // No test code asks for a hero here; the timer has to do it, and it moves on when it
            // is ticked by hand.
            TimerManager2.Tick();
            return told.Count == 1;
        }, frameMs: 20);
        Messenger.Broadcast(SceneEventType.SCENE_CHANGE_NOTICE, "main");
        Assert.False(TimerManager2.HasTimer(heroes.timerFun));
    }

    [Fact]
    public void Who_comes_after_a_change_of_the_scene_goes_back()
    {
        Enter();
        heroes.startLoadMoveHero();
        // The scene changes while the model is still on its way. Sixty frames later nobody may
        // have been announced, yet the next call must find Ann free.
        Messenger.Broadcast(SceneEventType.SCENE_CHANGE_NOTICE, "GuildScene");
        for (var i = 0; i < 60; i++) Runner.Tick();
        Assert.Empty(told);
        heroes.startLoadMoveHero();
        Store.Until(() => told.Count == 1);
    }

    [Theory]
    [InlineData("fails", true)]
    [InlineData("takes him away", false)]
    public void A_walker_goes_on_although_whoever_hears_of_his_first_leg(string deed, bool goesOn)
    {
        var model = new SceneObject("keeper");
        var heard = 0;
        // The first leg ends at 0.1 and the second at 9, so an x above 0.2 proves that the walker
        // went on after his listener was called.
        model.Add<HomeRoleMoveCtrl>().MoveToPos(0, 0, [new Vector3(0.1f, 0, 0), new Vector3(9, 0, 0)], model.Transform, 1, null, (_, _, _) =>
        {
            heard++;
            if (deed == "fails") throw new InvalidOperationException("a script's slip");
            Life.DestroyNow(model);
        });
        for (var i = 0; i < 30; i++) Runner.Tick();
        // Alive is asked first, so the position of a destroyed model is not read.
        Assert.Equal((1, goesOn), (heard, model.Alive() && model.Transform.Position.X > 0.2f));
    }

    [Fact]
    public void A_walker_who_was_hidden_goes_on_at_a_walk()
    {
        var model = new SceneObject("keeper");
        var animator = model.Add<Animator>();
        animator.Graph = new AnimatorGraph { Parameters = [new Parameter { Name = "sanbu", Kind = ParameterKind.Bool }] };
        model.Add<HomeRoleMoveCtrl>().MoveToPos(0, 0, [new Vector3(100, 0, 0)], model.Transform, 1, null, null);
        model.SetActive(false);
        model.SetActive(true);
        Assert.True(animator.Bool("sanbu"));
    }

    /// <summary>The hall tells who belongs to the guild.</summary>
    private static void Enter()
    {
        // The state is disposed when this method returns, so listeners must take what they need
        // during the broadcast. The outer braces make a list, here with Ann as its one member.
        using var state = new LuaState(new LuaReader());
        state.Start();
        Messenger.Broadcast(UIEventType.LOAD_UNION_SCENE_END, (LuaTable)state.DoString("return {{name = 'Ann', face = '7'}}")[0]!);
    }
}
