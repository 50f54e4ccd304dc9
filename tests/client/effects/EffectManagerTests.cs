/*
 * Checks the life of effects in EffectManager: creation, loading, pausing, hiding, following a
 * unit, removal and return to the pool. The constructor opens a sample table and a store of
 * packages, starts the battle clock and loads the spark package once, so that later effects are
 * there within the call. Tests make effects through Make, Show or CreateEffect and move time with
 * At, which sets the clock, updates the manager and runs one engine frame. Removals are read from
 * the list that the BATTLE_EFFECT_REMOVE event fills. EffectManager, ModelManager and Messenger
 * outlive a test, so Dispose empties them.
 */
using System.Numerics;
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using zub;
using zub.config;
using zub.evt;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.skill;
using zub.util;

namespace Client.Tests.effects;

/// <summary>Effects out of real packages and tables, on the clock that scripts push.</summary>
[Collection("engine")]
public sealed class EffectManagerTests : IDisposable
{
    private const int Layer = 13;

    /// <summary>
    /// The package gone.qpk exists but holds only an asset called other, so effect 4 loads a
    /// package and finds nothing in it to show.
    /// </summary>
    private readonly Store store = new(("fx/spark.qpk", [], Spark), ("fx/gone.qpk", [], () => Store.Text("other", "")));

    /// <summary>
    /// One row for each case: 2 is scaled, 3 and 6 are bound to the ground, 5 has an offset for
    /// each side, and 7 names a package that the store does not have.
    /// </summary>
    private readonly SampleDatabase tables = new(
        "insert into EffectConfig(id, name, lifetime, endtime, scale) values('1', 'spark', 2000, 1500, 1)",
        "insert into EffectConfig(id, name, scale) values('2', 'spark', 2)",
        "insert into EffectConfig(id, name, bind) values('3', 'spark', 'DiMian')",
        "insert into EffectConfig(id, name) values('4', 'gone')",
        "insert into EffectConfig(id, name, sceneoff, enemysceneoff) values('5', 'spark', '1|2|3', '-1|2|3')",
        "insert into EffectConfig(id, name, bind, move) values('6', 'spark', 'dimian', 1)",
        "insert into EffectConfig(id, name) values('7', 'nowhere')");

    private readonly EffectManager effects = EffectManager.GetInst();
    private readonly List<int> removed = [];

    public EffectManagerTests()
    {
        ConfigAsset.Instance.Open(tables.Path);
        ModelManager.GetInst().setCanGcState(false);
        Messenger.AddListener<int>(BattleEventType.BATTLE_EFFECT_REMOVE, removed.Add);
        CombatTime.Init();
        CombatTime.Start();
        Load();
    }

    public void Dispose()
    {
        effects.clearAllEffectPool();
        Messenger.Cleanup();
        ModelManager.GetInst().ClearPoolModel();
        tables.Dispose();
        store.Dispose();
    }

    [Fact]
    public void An_effect_lives_by_the_clock_of_its_battle_from_its_creation_on()
    {
        var heard = new List<string>();
        CombatTime.SetTime(40, 0, 0);
        var index = effects.CreateEffect("1", null, new Vector3(1, 2, 3), default, 1, 0, 0, 2, 0.5f, (_, i, param) => heard.Add($"start {i} {param[0]}"), Layer, true, _ => heard.Add("over"), eEffectRenderLayer.Skill, "x");
        At(40.1f);
        var holder = effects.GetEffectItem(index)!.m_obj!;
        Assert.False(holder.ActiveSelf);
        At(40.5f);
        Assert.Empty(heard);
        At(40.7f);
        Assert.True(holder.ActiveInTree);
        Assert.Equal((new Vector3(1, 2, 3), Layer), (holder.Transform.Position, holder.Transform.Child(0).Object.Layer));
        // Life counts from creation, not from the delayed start: 40 plus 2 s of lifetime plus 1 s
        // of ending is 43, so the effect is there at 42.9 and gone at 43.1.
        At(42.9f);
        Assert.Equal([$"start {index} x"], heard);
        // 1500 ms after the end of its time count as one whole second.
        At(43.1f);
        At(43.1f);
        Assert.Equal([$"start {index} x", "over"], heard);
        Assert.Equal([index], removed);
        Assert.Null(effects.GetEffectItem(index));
    }

    /// <summary>Whoever ends an effect, its instance goes back once and as it was made.</summary>
    [Theory]
    [InlineData("its caller")]
    [InlineData("its caller, twice")]
    [InlineData("its unit, which leaves")]
    [InlineData("somebody who destroys its place")]
    public void Effects_leave_nothing_behind(string end)
    {
        var unit = new SceneObject("unit");
        var index = Show("2", unit.Transform);
        var other = Show("2", null);
        var (holder, instance) = (effects.GetEffectItem(index)!.m_obj!, effects.GetEffectItem(index)!.m_obj!.Transform.Child(0).Object);
        var system = instance.GetDown<ParticleSystem>()!;
        // Pausing sets the speed to 0, so that the check at the end can see 0.5 come back.
        effects.PauseAllEffect(null);
        Assert.Equal((2003, 0), (system.SortingOrder, system.Speed));
        // Its particles are twice as large, not four times.
        Assert.Equal((3f, 2f, 2f), (system.StartSize, system.GrownBy, holder.Transform.LocalScale.X));

        // Each case ends the effect by another road, and removed has to hold its index exactly
        // once for all of them.
        if (end.StartsWith("its caller")) effects.RemoveEffect(index);
        if (end.EndsWith("twice")) effects.RemoveEffect(index);
        if (end.StartsWith("its unit")) unit.SendToAll("OnDespawn");
        if (end.StartsWith("somebody")) Life.Destroy(holder);
        At(1);
        At(1);
        Assert.Equal([index], removed);
        Assert.Equal(0, unit.Transform.ChildCount);
        // These are the values that Spark sets, without the pause, the scale and the raised order.
        // After its holder is destroyed, the instance is not looked at.
        if (!end.StartsWith("somebody")) Assert.Equal((3, 0.5f, 1.5f, 1, false), (system.SortingOrder, system.Speed, system.StartSize, system.GrownBy, instance.ActiveInTree));
        // The other effect of the same kind keeps its place among the drawing orders.
        Assert.Equal(2003, effects.GetEffectItem(other)!.m_obj!.GetDown<ParticleSystem>()!.SortingOrder);
    }

    /// <summary>A model is used again as soon as its unit has gone.</summary>
    [Theory]
    [InlineData("1", false)]
    [InlineData("3", false)]
    [InlineData("6", false)]
    [InlineData("6", true)]
    public void Effects_stay_with_the_unit_for_which_they_were_made(string id, bool hasBegun)
    {
        // Otherwise the effect still has to load.
        if (!hasBegun) ModelManager.GetInst().ClearPoolModel();
        ModelManager.GetInst().AddTemplate("role/crab", SceneObject.Template("crab"));
        var unit = TakeModel();
        var index = Make(id, unit.Transform, 0);
        unit.Transform.Position = new Vector3(3, 2, 1);
        if (hasBegun) At(0.1f);
        var holder = effects.GetEffectItem(index)!.m_obj!;
        GameObjectUtil.DisposeGameObject(unit);
        // May well be the same object out of the pool, so an effect that still hung on it would
        // show up as a child.
        var next = TakeModel();
        Store.Until(() =>
        {
            effects.Update();
            // An effect that has not begun must be removed, since its unit has gone while it
            // waited. One that has begun lives on where the unit stood.
            return hasBegun || removed.Count > 0;
        });
        Assert.Equal(0, next.Transform.ChildCount);
        if (hasBegun) Assert.Equal(new Vector3(3, 0.1f, 1), holder.Transform.Position);
    }

    [Fact]
    public void A_missing_package_is_told_once()
    {
        var lines = new List<string>();
        LoggerHelper.OnLog += Note;
        for (var i = 1; i <= 3; i++)
        {
            Make("7", null, 0);
            Store.Until(() =>
            {
                effects.Update();
                return removed.Count == i;
            });
        }
        LoggerHelper.OnLog -= Note;
        Assert.NotEmpty(lines);
        Assert.Distinct(lines);

        // Compares from the first bracket on, so what stands before it cannot make equal lines
        // look different. Each line needs a bracket, or the slice throws.
        void Note(string text, LogLevel level) => lines.Add(text[text.IndexOf('[')..]);
    }

    [Fact]
    public void An_instance_that_changes_its_user_within_a_frame_stays_with_the_new_one()
    {
        var unit = new SceneObject("unit");
        var former = Show("1", unit.Transform);
        unit.SendToAll("OnDespawn");
        // No engine frame has run since the despawn, so this effect can get the very instance that
        // the former one has just given up.
        var next = Show("1", null);
        At(0.1f);
        Assert.Equal([former], removed);
        Assert.Equal(1, effects.GetEffectItem(next)!.m_obj!.Transform.ChildCount);
    }

    [Fact]
    public void Nothing_is_left_of_effects_that_cannot_be_shown()
    {
        // The table knows 4, so it gets an index and ends later with an event, whereas an unknown
        // id returns 0 at once.
        var missing = effects.CreateEffect("4", null, default, default, 1, 0, 0, 0, 0, null, Layer, true, null, eEffectRenderLayer.Skill);
        Assert.Equal(0, effects.CreateEffect("unknown", null, default, default, 1, 0, 0, 0, 0, null, Layer, true, null, eEffectRenderLayer.Skill));
        Store.Until(() =>
        {
            effects.Update();
            return removed.Count > 0;
        });
        Assert.Equal([missing], removed);
        Assert.Equal(0, effects.Count);
    }

    [Fact]
    public void A_callback_that_fails_or_asks_for_more_holds_no_other_effect_up()
    {
        var started = 0;
        for (var i = 0; i < 3; i++)
        {
            effects.CreateEffect("1", null, default, default, 1, 0, 0, 0, 0, (_, index, _) =>
            {
                started++;
                if (started == 1) Make("1", null, 0);
                throw new InvalidOperationException("a script's mistake");
            }, Layer, true, _ => throw new InvalidOperationException("another"), eEffectRenderLayer.Skill);
        }
        At(0.1f);
        // Three started and a fourth came from the first callback. That one has no callback, so
        // started stays at 3.
        Assert.Equal((3, 4), (started, effects.Count));
        for (var i = 0; i < 3; i++) At(4);
        Assert.Equal(0, effects.Count);
    }

    [Fact]
    public void A_hidden_unit_keeps_its_effects_hidden_through_a_main_skill()
    {
        var (hidden, seen, held) = (Show("1", null, 7), Show("1", null, 8), Show("1", null, 9));
        effects.SetRoleEffectFadeIn(7);
        // Hiding twice counts as once: the single SetRoleEffectFadeOut below is enough to show the
        // effects again.
        effects.SetRoleEffectFadeIn(7);
        effects.OnMainSkill(true, new() { [7] = 1, [8] = 1 });
        effects.MainSkillMarkEffect(true, false);
        // Unit 7 is hidden and stays in layer 19 although the main skill lists it; 8 is listed and
        // goes to 10; 9 is not listed and goes to 19 until the skill ends.
        Assert.Equal([19, 10, 19], Layers());
        effects.OnMainSkill(false, []);
        effects.MainSkillMarkEffect(false, false);
        Assert.Equal([19, 13, 13], Layers());
        effects.SetRoleEffectFadeOut(7);
        Assert.Equal([13, 13, 13], Layers());

        int[] Layers() => [.. new[] { hidden, seen, held }.Select(index => effects.GetEffectItem(index)!.m_obj!.Transform.Child(0).Object.Layer)];
    }

    [Fact]
    public void The_end_of_a_game_ends_its_effects_and_the_next_one_hears_events_again()
    {
        Show("1", null);
        effects.ShowSkillEffect(false);
        // Drops the listeners, the manager's among them. The event further down can remove the new
        // effect only if the manager has begun to listen again.
        Messenger.Cleanup();
        effects.clearAllEffectPool();
        Assert.Equal(0, effects.Count);
        var index = effects.CreateEffect("1", null, default, default, 1, 0, 0, 0, 0, null, Layer, true, null, eEffectRenderLayer.Skill, true);
        Messenger.Broadcast<LuaTable>(BattleEventType.BATTLE_SUPER_SKILL_SKIP_RESULT, null!);
        effects.Update();
        Assert.Null(effects.GetEffectItem(index));
    }

    [Theory]
    [InlineData(1, 11)]
    [InlineData(2, 9)]
    [InlineData(0, 5)]
    public void Scenery_effects_stand_where_the_side_of_their_unit_has_them(int side, float x)
    {
        // Side 1 gives 10 + 1 = 11 and side 2 gives 10 - 1 = 9, the centre plus the offset of that
        // side. Side 0 keeps the given 5.
        effects.Scene = new Battle((uint)side);
        var index = effects.CreateEffect("5", null, new Vector3(5, 0, 0), default, 1, 7, 0, 0, 0, null, Layer, true, null, eEffectRenderLayer.EnvSkill);
        Assert.Equal((x, 1.5f), (effects.GetEffectItem(index)!.m_obj!.Transform.Position.X, effects.GetEffectItem(index)!.m_obj!.Transform.LocalScale.X));
    }

    [Fact]
    public void The_light_at_a_units_feet_stays_on_the_ground_while_the_unit_comes_down()
    {
        var unit = new SceneObject("unit").Transform;
        unit.Position = new Vector3(1, 2, 3);
        var light = effects.GetEffectItem(Show("3", unit))!.m_obj!.Transform;
        effects.Update();
        unit.Position = new Vector3(2, 0.5f, 3);
        // The light takes x and z from the unit but not its 0.5: the height stays at 0.1.
        effects.LateUpdate();
        Assert.InRange(Vector3.Distance(new Vector3(2, 0.1f, 3), light.Position), 0, 0.001f);
    }

    [Theory]
    [InlineData("unit", 10.5f, "10.2 2, 10.4 4, 10.6 5, 10.8 5, 11 gone")]
    [InlineData("place", 10.5f, "10.2 -2, 10.4 -4, 10.6 -5, 10.8 -5, 11 gone")]
    [InlineData("place", 10, "10.2 -5, 10.4 -5, 10.6 -5, 10.8 -5, 11 gone")]
    [InlineData("nobody", 10.5f, "10.2 gone, 10.4 gone, 10.6 gone, 10.8 gone, 11 gone")]
    public void A_missile_flies_to_its_target_waits_there_and_goes(string target, float arrival, string way)
    {
        CombatTime.SetTime(10, 0, 0);
        var unit = new Role();
        unit.SetBody(new SceneObject("body"), false);
        unit.ctrl!.StopAt(new Vector2(5, 0));
        var index = Show("3", null);
        var flight = effects.GetEffectItem(index)!.m_obj!.Add<EffectTraceToTarget>();
        // The flight starts at 0 at time 10 and covers 5 in half a second, so it is at 2 at 10.2
        // and at 4 at 10.4. It waits at its target until 10.9. An arrival at 10 is already due,
        // and without unit or place the effect goes at once.
        flight.Begin(index, target == "unit" ? unit : null, new Vector3(-5, 0, 0), arrival, false, false, 10.9f, target == "place");
        var seen = new List<string>();
        foreach (var time in new[] { 10.2f, 10.4f, 10.6f, 10.8f, 11 })
        {
            At(time);
            // At runs the engine frame after its own update. This second update lets a removal
            // from that frame take effect before the place is read.
            effects.Update();
            var place = effects.GetEffectItem(index)?.m_obj!.Transform.Position.X;
            seen.Add(FormattableString.Invariant($"{time} {(place is { } x ? MathF.Round(x, 2) : "gone")}"));
        }
        unit.Dispose();
        Assert.Equal(way, string.Join(", ", seen));
    }

    /// <summary>Packages load in the background; afterwards an effect is there within the call.</summary>
    private void Load()
    {
        Show("1", null);
        // Each try makes a new effect and asks whether it is loaded at once, which holds only when
        // the package is there. Those effects are all removed again below.
        Store.Until(() => effects.GetEffectItem(effects.CreateEffect("1", null, default, default, 1, 0, 0, 0, 0, null, Layer, true, null, eEffectRenderLayer.Bullet))!.m_bLoadOver);
        effects.RemoveAllEffect();
        effects.Update();
        // Forgets the removals of this warm-up, which the tests would otherwise count.
        removed.Clear();
    }

    private int Show(string id, Transform? bind, int owner = 0)
    {
        var index = Make(id, bind, owner);
        effects.Update();
        return index;
    }

    private int Make(string id, Transform? bind, int owner) =>
        effects.CreateEffect(id, bind, default, default, 1, owner, 0, 0, 0, null, Layer, true, null, eEffectRenderLayer.Skill);

    private void At(float time)
    {
        CombatTime.SetTime(time, 0, 0);
        effects.Update();
        Runner.Tick();
    }

    /// <summary>
    /// Works only while the template is already there, since the callback has to run before
    /// LoadModel returns; otherwise the result is null.
    /// </summary>
    private static SceneObject TakeModel()
    {
        SceneObject? taken = null;
        ModelManager.GetInst().LoadModel("role/crab", 0, (model, _) => taken = (SceneObject)model!, null, []);
        return taken!;
    }

    private static AssetEntry Spark()
    {
        var root = new SceneObject("spark");
        var system = new SceneObject("light", root.Transform).Add<ParticleSystem>();
        (system.SortingOrder, system.Speed, system.StartSize) = (3, 0.5f, 1.5f);
        return AssetEntry.Template(root);
    }

    private sealed class Battle(uint side) : IEffectScene
    {
        public Transform? Root => null;

        public Vector3 Center => new(10, 0, 0);

        public uint SideOf(int unitId) => side;

        public float EffectScaleOf(int unitId) => 1.5f;
    }
}
