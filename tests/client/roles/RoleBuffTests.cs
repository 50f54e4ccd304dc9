/*
 * Checks what a unit's buffs do to its looks and effects, and that nothing of them remains when
 * they are gone. One test sends seeded random orders to units of the sample game and then expects
 * the starting values again; the other follows stacks and turns step by step on a small database.
 * Both start combat time with Begin, make units with Put, send buffs through Change and let time
 * run through Pass. They work on shared singletons, which Dispose empties before it closes what a
 * test has opened.
 */
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using Gallery;
using Gallery.Roles;
using zub;
using zub.battlescene;
using zub.config;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.model;
using zub.skill;

namespace Client.Tests.roles;

[Collection("engine")]
public sealed class RoleBuffTests : IDisposable
{
    private readonly Stack<IDisposable> open = [];
    /// <summary>
    /// Seconds passed in this test, handed to CombatTime as an absolute value. xUnit builds a new
    /// instance for each test case, so it starts at 0.
    /// </summary>
    private float now;

    public void Dispose()
    {
        // The singletons let go first, ConfigAsset among them, and only then is the stack unwound,
        // so a database is not disposed while its tables are still open. What was opened last
        // closes first.
        EffectManager.GetInst().clearAllEffectPool();
        ModelManager.GetInst().ClearPoolModel();
        ConfigAsset.Instance.Dispose();
        while (open.TryPop(out var last)) last.Dispose();
    }

    /// <summary>With the buffs of the sample game: stun, ice, fire, shield and a sheep.</summary>
    [Theory]
    [InlineData(battleSide.SELF)]
    [InlineData(battleSide.ENEMY)]
    public void After_its_last_buff_a_unit_is_as_it_was(battleSide side)
    {
        open.Push(new Headless());
        var isReady = false;
        OwnPackages.OpenGame(() => isReady = true);
        Store.Until(() => isReady);
        Begin();
        var (cast, shapes) = (new Cast(), new HashSet<string>());
        // Once the sheep has come, shapes change as quickly as the buffs, also where workers are slow.
        var first = Put(side, cast.Put(0, default, 0).Object);
        Change(first, 5, 1, BuffDealType.add);
        Store.Until(() => SkinOf(first).Mesh!.Name != "keeper_01_body");
        first.Dispose();
        for (var seed = 0; seed < 12; seed++)
        {
            // The seed makes the random orders repeatable, and the tuples asserted below carry it
            // so that a failure names the run to replay.
            var random = new Random(seed);
            var unit = Put(side, cast.Put(0, default, 0).Object);
            // Layers by buff id. Ids run from 1 to 5, so slot 0 stays unused. Death does not reset
            // the counts, so a dead unit is told of its removals too.
            var stacks = new int[6];
            for (var step = 0; step < 25; step++)
            {
                var id = random.Next(1, 6);
                // One step in eight swaps the model, and one in eight of the rest kills or
                // revives. Otherwise the buff gains a layer or, if it has one, loses it half the
                // time, so a count cannot fall below 0.
                if (random.Next(8) == 0) unit.SetBody(cast.Put(0, default, 0).Object, false);
                else if (random.Next(8) == 0) unit.ctrl!.SetRoleState(unit.isDead ? RoleState.ALIVE : RoleState.DIE, true, false);
                else if (stacks[id] > 0 && random.Next(2) == 0) Tell(id, --stacks[id], BuffDealType.delete);
                else Tell(id, ++stacks[id], BuffDealType.add);
                if (random.Next(3) == 0) Pass(0.05f);
                shapes.Add(Skin().Mesh!.Name);
            }
            // Layers go one at a time, and each call tells how many are left: a buff with 3 sends
            // 2, 1 and 0.
            for (var id = 1; id <= 5; id++)
            {
                while (stacks[id] > 0) Tell(id, --stacks[id], BuffDealType.delete);
            }
            Store.Until(() => Skin().Mesh!.Name == "keeper_01_body");
            Pass(0.1f);

            Assert.Equal((seed, 0, 0, 1f), (seed, unit.buffManager.curBuffIconList.Count, EffectManager.GetInst().Count, unit.body!.Object.Get<Animator>()!.Speed));
            Assert.Equal(("Custom/role", 0.5f), (Skin().Shared!.Shader.Name, Skin().Shared!.ColorOf("_MainColor").B));
            Assert.False(unit.buffManager.HasMechanism(115, 117, 19));

            // It ends with all its buffs, one of which is still changing its shape.
            for (var id = 1; id <= 5; id++) Tell(id, 1, BuffDealType.add);
            Pass(0.05f);
            unit.ctrl!.SetRoleState(RoleState.DIE, true, false);
            unit.Dispose();
            Pass(0.1f);
            Assert.Equal((seed, 0, 0), (seed, unit.buffManager.curBuffIconList.Count, EffectManager.GetInst().Count));

            // Cold also tints, fire makes transparent, and a shield holds still.
            void Tell(int id, int layers, BuffDealType what) => Change(unit, id, layers, what, id switch { 2 => [2], 3 => [7], 4 => [116], _ => [] });

            // Looked up afresh on each call, because a new body brings another renderer.
            SkinnedRenderer Skin() => SkinOf(unit);
        }
        // The set must hold both names and no third. Without the sheep's mesh the random runs
        // would have proved nothing about changes of shape.
        Assert.Equal(["keeper_01_body", "w_yang_skin_body"], shapes.Order());

        static SkinnedRenderer SkinOf(Role unit) => unit.body!.Object.GetDown<SkinnedRenderer>()!;
    }

    [Fact]
    public void Buffs_share_effects_show_their_stacks_and_take_turns()
    {
        open.Push(new Store(
            ("fx/glow.qpk", [], () => Effect("glow", "overlayer01", "overlayer02", "overlayer03")),
            ("fx/turns.qpk", [], () => Effect("turns", "first", "second"))));
        // Buffs 1 and 2 share one icon row and one effect row, so their layers add up. Buffs 3 and
        // 4 share the effect 'turns' but differ in effnode: 1 goes with the part 'first', 2 with
        // 'second'.
        var tables = new SampleDatabase(
            "insert into EffectConfig(id, name) values('glow', 'glow'), ('turns', 'turns')",
            "insert into BuffShowConfig(id) values(1)",
            "insert into BuffEffectConfig(id, effbuff, type, effnode) values(1, 'glow', 0, 0), (3, 'turns', 7, 1), (4, 'turns', 7, 2)",
            "insert into BuffConfig(id, showbuffid, buffshoweffect, layers) values(1, 1, '1', 1), (2, 1, '1', 1), (3, 0, '3', 0), (4, 0, '4', 0)",
            "insert into ConstantsConfig(id, val) values(100000035, '1000')");
        open.Push(tables);
        ConfigAsset.Instance.Open(tables.Path);
        Begin();
        var unit = Put(battleSide.ENEMY, new SceneObject("model"));

        Change(unit, 1, 1, BuffDealType.add);
        // The layers given are the new total, not an increase: after 1 and then 2, two parts shine
        // and not three.
        Change(unit, 1, 2, BuffDealType.add);
        Shows("overlayer01 overlayer02");
        Change(unit, 1, 3, BuffDealType.add);
        Shows("overlayer01 overlayer02 overlayer03");
        unit.SetBody(new SceneObject("another model"), false);
        Shows("overlayer01 overlayer02 overlayer03");
        // Three layers of buff 1 and one of buff 2 make 4 on the icon that they share.
        Change(unit, 2, 1, BuffDealType.add);
        Assert.Equal(4, Assert.Single(unit.buffManager.curBuffIconList).count);
        for (var left = 2; left >= 0; left--) Change(unit, 1, left, BuffDealType.delete);
        // Buff 1 is gone, yet its effect lives on because buff 2 still uses it.
        Assert.Equal(1, EffectManager.GetInst().Count);
        Change(unit, 2, 0, BuffDealType.delete);
        Shows("");

        Change(unit, 3, 1, BuffDealType.add);
        Change(unit, 4, 1, BuffDealType.add);
        Shows("second");
        // The newest buff shows first, then the two swap after each second. Once buff 4 has gone
        // there is nobody to swap with, so 'first' outlasts the 1.5 seconds below.
        Pass(1);
        Shows("first");
        Pass(1);
        Shows("second");
        Change(unit, 4, 0, BuffDealType.delete);
        Shows("first");
        Pass(1.5f);
        Shows("first");
        Change(unit, 3, 0, BuffDealType.delete);
        Shows("");

        // Death ends all effects. Who lives again shows new ones.
        unit.ctrl!.SetRoleState(RoleState.DIE, true, false);
        Pass(0.1f);
        unit.ctrl.SetRoleState(RoleState.ALIVE, true, false);
        Change(unit, 4, 1, BuffDealType.add);
        Shows("second");

        // Polls until the lit parts match. Each poll passes at least one clock step, so waiting
        // also brings the next turn nearer.
        void Shows(string parts)
        {
            var shown = "";
            Store.Until(() =>
            {
                Pass(0.01f);
                return (shown = Parts()) == parts;
            });
            Assert.Equal(parts, shown);
        }

        string Parts() => string.Join(' ', unit.body!.Object.GetAllDown<Light>().Select(mark => mark.Object.Name));
    }

    /// <summary>
    /// Each part carries a Light, by which Parts finds it; the root has none and so is not listed.
    /// </summary>
    private static AssetEntry Effect(string name, params string[] parts)
    {
        var effect = SceneObject.Template(name);
        foreach (var part in parts) SceneObject.Template(part, effect).Add<Light>();
        return AssetEntry.Template(effect);
    }

    /// <summary>
    /// Mechanisms are the config's entry under key 1, or none if that is missing, followed by the
    /// extra ids. The buff must exist in the open tables.
    /// </summary>
    private static void Change(Role unit, int id, int layers, BuffDealType what, params int[] more)
    {
        var mechanism = ConfigAsset.Instance.GetById<BuffConfig>(id)!.mecDict.GetValueOrDefault(1) ?? [];
        unit.buffManager.ChangeBuff(new BuffData { m_nBuffID = id, layers = layers, m_listMecIds = [.. mechanism, .. more] }, what, unit.roleLay);
    }

    private static Role Put(battleSide side, SceneObject model)
    {
        var unit = new Role
        {
            roleType = side, battleScene = new BattleField(), cfg = ConfigAsset.Instance.GetById<HeroConfig>(1),
            unitInfo = new t_BattleUnit_Client { unitID = 512, modelScale = 1, hero = { id = 1 } },
        };
        unit.SetBody(model, false);
        return unit;
    }

    private static void Begin()
    {
        CombatTime.Init();
        CombatTime.Start();
        new SceneObject("clock").Add<CombatTimeRunner>();
    }

    /// <summary>Effects go by the clock that scripts push.</summary>
    private void Pass(float seconds)
    {
        // Rounds up to whole clock steps; 0 passes nothing. Combat time is set first, so the
        // effects and then the engine tick work with the new moment.
        for (var at = 0f; at < seconds; at += Clock.RealStep)
        {
            now += Clock.RealStep;
            CombatTime.SetTime(now, now, now);
            EffectManager.GetInst().Update();
            Runner.Tick();
        }
    }
}
