/*
 * Puts EffectManager under a long random load of creating, removing, destroying and restarting,
 * then checks that the drawing orders it hands out have come back. Make starts an effect, Pass
 * moves the combat clock by one step, and Until waits for packages while that clock stands. Orders
 * reads the sorting order of what has loaded and notes each particle system in seen, so that after
 * the run pooled instances can be checked for their own order. Fills then claims each band with
 * kinds that the run has not used, which shows whether a place was left taken.
 */
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using zub.config;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.skill;

namespace Client.Tests.effects;

/// <summary>Many effects at once, out of packages that load late, of which every third ends its effects itself.</summary>
[Collection("engine")]
public sealed class RenderOrderTests : IDisposable
{
    /// <summary>
    /// Interval is the distance between two places of a band. Every template has the order
    /// OwnOrder, which is added to its place: the third place of a band that begins at 100 gives
    /// 100 + 2 * 20 + 3 = 143.
    /// </summary>
    private const int Kinds = 60, Packages = 12, OwnOrder = 3, Interval = 20;

    /// <summary>
    /// Each package loads by itself in the background, so effects of different packages finish in
    /// no fixed order.
    /// </summary>
    private readonly Store store = new([.. Enumerable.Range(0, Packages).Select(i => ($"fx/spark{i}.qpk", Array.Empty<string>(), (Func<AssetEntry>)(() => Spark(i))))]);

    /// <summary>Every second kind ends by its time.</summary>
    private readonly SampleDatabase tables = new([.. Enumerable.Range(0, 2 * Kinds).Select(i =>
        $"insert into EffectConfig(id, name, lifetime) values('kind{i}', 'spark{i % Packages}', {i % 2 * 2000})")]);

    /// <summary>
    /// The manager and the model pool are shared by the process, hence the clearing of both in
    /// Dispose.
    /// </summary>
    private readonly EffectManager effects = EffectManager.GetInst();
    private readonly HashSet<ParticleSystem> seen = [];
    private readonly Battle battle = new();
    private float now;

    public RenderOrderTests()
    {
        ConfigAsset.Instance.Open(tables.Path);
        ModelManager.GetInst().setCanGcState(false);
        CombatTime.Init();
        CombatTime.Start();
        effects.Scene = battle;
    }

    public void Dispose()
    {
        effects.clearAllEffectPool();
        ModelManager.GetInst().ClearPoolModel();
        tables.Dispose();
        store.Dispose();
    }

    [Fact]
    public void Thousands_of_effects_leave_every_drawing_order_free_and_every_instance_as_it_was_made()
    {
        // The fixed seed repeats the choices, though not the moments at which packages arrive.
        var (random, running) = (new Random(7), new List<int>());
        var mostRaised = 0;
        for (var step = 1; step <= 4000; step++)
        {
            running.Add(Make(random.Next(Kinds), (eEffectRenderLayer)random.Next(5)));
            // Removes an effect straight after its request, when it may still be loading.
            if (random.Next(6) == 0) effects.RemoveEffect(running[^1]);
            if (random.Next(3) == 0) effects.RemoveEffect(running[random.Next(running.Count)]);
            // Destroys the instance behind the manager's back, so that it has to free the place of
            // an effect whose object has vanished.
            if (random.Next(30) == 0) Life.Destroy(effects.GetEffectItem(running[random.Next(running.Count)])?.m_obj);
            // Steps 400, 1200 and so on keep the pooled models, and 800, 1600 and so on drop them:
            // a restart is tried with reused and with fresh instances.
            if (step % 400 == 0) Restart(forgetsModels: step % 800 == 0);
            // Half-way through a battle all packages have come, also where workers are slow.
            if (step % 400 == 200) Until(() => running.All(index => effects.GetEffectItem(index) is null or { m_bLoadOver: true }));
            Pass();
            running.RemoveAll(index => effects.GetEffectItem(index) == null);
            mostRaised = Math.Max(mostRaised, Orders(running).Count(order => order != OwnOrder));
        }
        // Guards against a run that proves nothing because hardly any effect had a place. The
        // first place of the band at 0 yields 0 + 3, the same as OwnOrder, and is not counted.
        Assert.True(mostRaised > 50, $"Only {mostRaised} effects had places at once.");

        effects.RemoveAllEffect();
        Until(() => effects.Count == 0);
        // Instances destroyed on the way can no longer be asked, so only the living ones must have
        // their own order back.
        Assert.All(seen.Where(static system => system.Alive()), static system => Assert.Equal(OwnOrder, system.SortingOrder));
        Fills(eEffectRenderLayer.EnvSkill, 0, 5);
        Fills(eEffectRenderLayer.Buff, 100, 45);
        Fills(eEffectRenderLayer.HitSkill, 1000, 50);
        Fills(eEffectRenderLayer.Skill, 2000, 50);
    }

    /// <summary>Takes all places of a band with new kinds, which works only when none was in use; those that come last find none.</summary>
    private void Fills(eEffectRenderLayer band, int first, int places)
    {
        // Kinds 60 to 119 are left for this; the random run draws from 0 to 59.
        var all = Enumerable.Range(Kinds, Kinds).Select(kind => Make(kind, band)).ToList();
        var orders = new List<int>();
        Until(() => (orders = Orders(all)).Count == Kinds);
        // For the band at 0 with 5 places this gives 3, 23, 43, 63 and 83, and 3 for each of the
        // other 55 effects. Both sides are sorted before the comparison, as loading decides who
        // gets which place.
        var expected = Enumerable.Range(0, Kinds).Select(i => i < places ? first + i * Interval + OwnOrder : OwnOrder);
        Assert.Equal(expected.Order(), orders.Order());
        effects.RemoveAllEffect();
        Until(() => effects.Count == 0);
    }

    private int Make(int kind, eEffectRenderLayer band) =>
        effects.CreateEffect("kind" + kind, null, default, default, 1, 0, 0, 0, 0, null, 13, true, null, band);

    private List<int> Orders(List<int> running)
    {
        var orders = new List<int>();
        foreach (var index in running)
        {
            // Leaves out effects that still load or have lost their object. Callers that need
            // every effect must wait until the count is full, as Fills does.
            if (effects.GetEffectItem(index) is not { m_bLoadOver: true, IsLost: false } item) continue;
            var system = item.m_obj!.GetDown<ParticleSystem>(inactive: true)!;
            seen.Add(system);
            orders.Add(system.SortingOrder);
        }
        return orders;
    }

    /// <summary>The next battle begins while effects of the last one run and load.</summary>
    private void Restart(bool forgetsModels)
    {
        // The root goes before the effects are removed, so the manager has to cope with effects
        // whose parent is already on its way out.
        Life.Destroy(battle.Root!.Object);
        battle.Root = new SceneObject("battle").Transform;
        effects.RemoveAllEffect();
        EffectRenderManager.Instance.Init();
        if (forgetsModels) ModelManager.GetInst().ClearPoolModel();
    }

    /// <summary>The clock stands meanwhile: no effect ends before the last one has come.</summary>
    private void Until(Func<bool> holds) => Patience.Until(holds, () =>
    {
        // A zero tick lets finished loads be delivered without time passing, and the short sleep
        // leaves the workers room.
        effects.Update();
        Runner.Tick(0);
        Thread.Sleep(1);
    });

    private void Pass()
    {
        now += Clock.RealStep;
        // The combat time is set before the manager updates, so that lifetimes are judged by the
        // new moment.
        CombatTime.SetTime(now, now, now);
        effects.Update();
        Runner.Tick();
    }

    private static AssetEntry Spark(int number)
    {
        var root = SceneObject.Template("spark" + number);
        // The particle system sits on a child, which is why Orders searches downwards from the
        // instance.
        SceneObject.Template("light", root).Add<ParticleSystem>().SortingOrder = OwnOrder;
        if (number % 3 == 0) root.Add<EffecEvn>().destime = 3;
        return AssetEntry.Template(root);
    }

    private sealed class Battle : IEffectScene
    {
        public Transform? Root { get; set; } = new SceneObject("battle").Transform;

        public System.Numerics.Vector3 Center => default;

        public uint SideOf(int unitId) => 0;

        public float EffectScaleOf(int unitId) => 1;
    }
}
