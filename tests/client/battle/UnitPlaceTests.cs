/*
 * Gives units random orders in seeded fights and compares where they end with a small model of the
 * rules. Fight runs the real scene: after each order and each tick it lets the Expected of every
 * unit notice a changed body, and Order tells both the game and the model what was asked. When the
 * steps are over, Play lifts whatever holds the fight up, lets all movement run out, checks the
 * units and then looks for leftovers of the scene. The story collects every order, so a failure
 * message shows the way to it, and the seed repeats the draws.
 */
using System.Numerics;
using Client.Tests.Core;
using Client.Tests.res;
using Engine;
using zub;
using zub.BattleScene;
using zub.evt;
using zub.model;
using zub.skill;
using zub.skill.SkillAnimaShow;
using zub.util;

namespace Client.Tests.Battle;

/// <summary>Scripts place, send, throw, hold, hide, change and remove units at any moment, whether their models are there or not.</summary>
[Collection("engine")]
public sealed class UnitPlaceTests
{
    private const int Steps = 30;
    private const float LongestMove = 1, LongestBlow = 0.5f;

    private static readonly uint[] ids = [257, 258, 513, 514];

    /// <summary>
    /// Height and tilt both return to 0 at the end of the curves, so a finished blow leaves the
    /// unit upright and on the ground, as Check demands.
    /// </summary>
    private static readonly SkillAnimData blow = new()
    {
        yPos = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0)),
        zPos = new Curve(),
        xRot = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 60), new CurveKey(1, 0)),
    };

    [Fact]
    public void Every_unit_ends_where_its_last_order_put_it() => Play(100);

    /// <summary>
    /// Being explicit, this runs only when asked for by name or option.
    /// </summary>
    [Fact(Explicit = true)]
    public void Every_unit_ends_where_its_last_order_put_it_in_the_long_run() => Play(10_000);

    private static void Play(int fights)
    {
        // All seeds share one Fight, so something that one battle leaves behind can disturb the
        // next and be found.
        using var fight = new Fight();
        for (var seed = 0; seed < fights; seed++) fight.Play(seed);
    }

    private sealed class Fight : IDisposable
    {
        private readonly BattleRig rig = new();
        private readonly StepClock clock = new();
        /// <summary>
        /// Field initialisers run before the constructor's body, so this holds the source from
        /// before UseClock replaces it; Dispose puts it back.
        /// </summary>
        private readonly TimeProvider clockBefore = TimerManager2.Clock.Source;
        /// <summary>
        /// What stands before the first fight, taken after the hill is built so that the hill does
        /// not count as a leftover.
        /// </summary>
        private readonly string[] standing;

        /// <summary>Where each unit has to end, by the rule: what comes last acts, and a walk outlasts a blow.</summary>
        private readonly Dictionary<uint, Expected> units = [];

        /// <summary>The walks whose end nobody has told yet.</summary>
        private readonly HashSet<int> walks = [];

        private Random random = new();
        private string story = "";

        public Fight()
        {
            UseClock(clock);
            var isLoaded = false;
            SkillAnimDataRepo.LoadAllAnims(() => isLoaded = true);
            Store.Until(() => isLoaded);
            // The box spans x 0 to 10 and z -20 to 20 with its top at 0.5. Places are drawn from x
            // -5 to 4.9, so units often cross its edge and have to change height.
            var hill = new SceneObject("hill") { Layer = BattleLayers.Ground }.Add<BoxCollider>();
            (hill.Center, hill.Size) = (new Vector3(5, 0, 0), new Vector3(10, 1, 40));
            standing = [.. BattleRig.Standing];
        }

        public void Play(int seed)
        {
            (random, story) = (new Random(seed), $"fight {seed}:");
            units.Clear();
            rig.Begin();
            Name();
            for (var step = 0; step < Steps; step++)
            {
                Order();
                // An order can change a body at once, and the model has to see that before time
                // goes on.
                SeeShapes();
                for (var i = random.Next(8); i > 0; i--) Tick();
            }

            // Orders may have left a skill or a pause running, which would keep units from
            // finishing their moves.
            Messenger.Tell(BattleEventType.BATTLE_RELEASE_CAPTAIN_SKILL, false);
            Messenger.Tell(BattleEventType.BATTLE_RELEASE_SUPERMAIN_SKILL, false);
            rig.Scene.OnBattlePause(false);
            // Whoever wins by a skill may never hear of its end.
            if (random.Next(2) == 0) rig.Scene.OnMainSkill(false, 0);
            else rig.Scene.OnBattleStageChange(1, 1);
            // Check reads the body and the animator, so the models of all units that are left must
            // have loaded.
            Store.Until(() => rig.Scene.allRoles.Values.All(static role => role.isDispose || role.body != null));
            // 1 + 3 * 0.5 = 2.5 s, more than the longest walk of 1 s and the longest blow of 0.5 s
            // together.
            for (var at = 0f; at < LongestMove + 3 * LongestBlow; at += Clock.RealStep) Tick();
            foreach (var (id, unit) in units) unit.Check(id, story);

            rig.Scene.QuitScene(true);
            for (var i = 0; i < 10; i++) Tick();
            // Walks that were cut short or whose unit was removed must report their end too. As
            // the set is empty here, the next fight starts without old walks.
            Assert.True(walks.Count == 0, $"{story}\nNobody heard of the end of {walks.Count} walks.");
            Assert.Equal((0, 0), (rig.Scene.allRoles.Count, TimerManager2.Count));
            Assert.Equal(standing, BattleRig.Standing);
            Assert.True(rig.Complaints.Count == 0, $"{story}\n{string.Join('\n', rig.Complaints)}");
        }

        public void Dispose()
        {
            UseClock(clockBefore);
            rig.Dispose();
        }

        private static void UseClock(TimeProvider source)
        {
            // The timers' clock is static and shared with other tests, so changing its source also
            // resets the timers.
            TimerManager2.Clock.Source = source;
            TimerManager2.Clock.BeginTick();
            TimerManager2.Reset();
        }

        private void Tick()
        {
            Runner.Tick();
            // The step is in seconds and the clock takes milliseconds. It moves before the timers
            // tick, so that those due in this step fire in it.
            clock.Pass(Clock.RealStep * 1000);
            TimerManager2.Tick();
            SeeShapes();
        }

        private void SeeShapes()
        {
            foreach (var unit in units.Values) unit.SeeShape();
        }

        private void Order()
        {
            var id = ids[random.Next(ids.Length)];
            // Places lie between -5 and 4.9 in tenths, and times between 0.2 and 1 s.
            var (place, seconds) = (new Vector2(random.Next(-50, 50), random.Next(-50, 50)) / 10, random.Next(2, 11) / 10f * LongestMove);
            var what = random.Next(19);
            // A unit that is not in the fight can only be named. Every later case relies on this
            // when it uses unit without a null check.
            if (!units.TryGetValue(id, out var unit)) what = 0;
            story += $"\n{Clock.Now:0.00} {id} {what} {place}";
            switch (what)
            {
                case 0:
                    Name();
                    break;
                case 1 or 2:
                    var walk = random.Next();
                    // Noted before the walk starts, so that an end told at once would find it.
                    walks.Add(walk);
                    unit!.Role.WalkToPos(place.X, place.Y, seconds, () => Assert.True(walks.Remove(walk), story + "\nThe end of a walk was told twice."));
                    unit.Goes(place, isWalk: true);
                    break;
                case 3:
                    FightUtil.MoveRole(id, Names.Hash("arc"), place.X, place.Y, seconds, random.Next(2) == 0, 1);
                    unit!.Goes(place, isWalk: false);
                    break;
                case 4 or 5 or 6:
                    // The place is where the blow comes from, not where the unit goes; it lasts
                    // 0.1 to 0.5 s.
                    unit!.IsHit(new Vector3(place.X, 0, place.Y), seconds * LongestBlow);
                    break;
                case 7:
                    rig.Scene.OnUnitMove(id, 2, 0, place.X * 1000, place.Y * 1000, 0, 0, 0);
                    // A unit whose body has not loaded is not expected to follow this order and
                    // keeps its former end.
                    if (unit!.Role.body != null) unit.Goes(place, isWalk: false);
                    break;
                case 8:
                    FightUtil.StopWalk(id);
                    unit!.Stands();
                    break;
                case 9:
                    unit!.IsShifted(() => FightUtil.ChangeRoleWorldPosByDelta(id, new Vector3(place.X, 0, place.Y) / 10));
                    break;
                case 10:
                    rig.Scene.OnBattlePause(random.Next(2) == 0);
                    break;
                case 11:
                    rig.Scene.OnMainSkill(random.Next(2) == 0, (int)id);
                    break;
                case 12:
                    Messenger.Tell(BattleEventType.BATTLE_RELEASE_CAPTAIN_SKILL, random.Next(2) == 0);
                    break;
                case 13:
                    rig.Scene.OnUnitSetActive(id, random.Next(2) == 0);
                    break;
                case 14:
                    // The new body may come later; SeeShape notices it whenever it does.
                    using (var other = rig.Table(BattleRig.Unit(id, (uint)random.Next(1, 3)))) rig.Scene.OnUnitChange(other);
                    break;
                case 15:
                    Messenger.Tell(BattleEventType.BATTLE_RELEASE_SUPERMAIN_SKILL, true);
                    // Units that are dead or have no ctrl yet are left out: their expected end
                    // stays as it was.
                    foreach (var other in units.Values.Where(static unit => unit.Role is { isDead: false, ctrl: not null })) other.StopsMoving();
                    break;
                case 16:
                    rig.Scene.OnBattleStageChange(1, 0);
                    // Only living units of the own side stop here, and they stop even in the
                    // middle of a blow.
                    foreach (var hero in units.Values.Where(static unit => unit.Role is { isDead: false, roleType: battleSide.SELF, ctrl: not null })) hero.Stands();
                    break;
                case 17:
                    rig.Scene.OnUnitStateChange(id, 2, false, false, false);
                    break;
                default:
                    if (random.Next(2) == 0)
                    {
                        rig.Scene.DestoryRole(id);
                        // A removed unit is no longer checked, but its walks stay noted, since
                        // their end must still be told.
                        units.Remove(id);
                    }
                    else
                    {
                        rig.Scene.OnUnitStateChange(id, 1, bDestroy: random.Next(2) == 0, false, false);
                        unit!.StopsMoving();
                    }
                    break;
            }
        }

        private void Name()
        {
            // Each unit is named with a chance of two in three. The dictionary draws every x once,
            // so the scene and the model get the same number: -3200 puts the unit at x -3.2.
            var named = ids.Where(_ => random.Next(3) > 0).ToDictionary(static id => id, _ => random.Next(-50, 50) * 100);
            rig.Put([.. named.Select(unit => BattleRig.Unit(unit.Key, (uint)random.Next(1, 3), unit.Value))]);
            // A fresh Expected replaces the old one, since being named again overrides all earlier
            // orders.
            foreach (var (id, x) in named) units[id] = new Expected(rig.Scene.GetRoleById(id)!, new Vector2(x / 1000f, 2));
        }
    }

    private sealed class Expected(Role role, Vector2 end)
    {
        private Transform? shape = role.body;
        /// <summary>
        /// Where the current blow drops the unit. It is kept apart from end, because a walk goes on
        /// to its own goal after the blow.
        /// </summary>
        private Vector2 landing;
        /// <summary>
        /// A flight of 0 stands for no blow.
        /// </summary>
        private float hitAt, flight;
        private bool isWalk, isShifted;

        public Role Role => role;

        private bool IsThrown => Progress.At(Clock.Now, hitAt, flight) < 1;

        private Vector2 Here => new(role.Position.X, role.Position.Z);

        /// <summary>
        /// A new goal ends a blow and also the excuse for not standing on the ground.
        /// </summary>
        public void Goes(Vector2 place, bool isWalk) => (end, this.isWalk, flight, isShifted) = (place, isWalk, 0, false);

        public void Stands() => Goes(Here, false);

        public void IsHit(Vector3 source, float seconds)
        {
            if (role.body == null) return;
            // Read before the throw, which may itself change whether the helper is running.
            var walks = isWalk && role.moveHelper.running;
            role.moveHelper.Throw(blow, seconds, source, 1, 1);
            // The unit lands one unit further from the source: hit at (2, 2) from (0, 2), it comes
            // down at (3, 2).
            landing = Here + Vector2.Normalize(Here - new Vector2(source.X, source.Z));
            (hitAt, flight) = (Clock.Now, seconds);
            if (!walks) (end, isWalk) = (landing, false);
        }

        public void IsShifted(Action shift)
        {
            var before = Here;
            shift();
            // The way is measured, not taken from the order, because the game may refuse the
            // shift; then nothing changes.
            var way = Here - before;
            if (way == default) return;
            isShifted = true;
            if (IsThrown) landing += way;
            // A unit on its way still arrives at its old goal, so only one at rest ends elsewhere.
            if (!role.moveHelper.running) end += way;
        }

        /// <summary>A blow carries on.</summary>
        public void StopsMoving()
        {
            if (IsThrown) (end, isWalk) = (landing, false);
            else Stands();
        }

        /// <summary>A new shape ends a blow.</summary>
        public void SeeShape()
        {
            if (shape == role.body) return;
            shape = role.body;
            // The unit stays where the change of body caught it, unless a walk is running, which
            // carries on to its goal.
            if (IsThrown && !(isWalk && role.moveHelper.running)) Stands();
            flight = 0;
        }

        public void Check(uint id, string story)
        {
            if (role.isDispose) return;
            var at = role.Position;
            Assert.True(Vector2.Distance(end, Here) < 1e-3f, $"{story}\n{id} is at {at} instead of {end}");
            // A shift moves the unit without fitting its height to the ground, so this is not
            // asked of a shifted one.
            Assert.True(isShifted || MathF.Abs(role.HeightAt(at.X, at.Z) - at.Y) < 1e-3f, $"{story}\n{id} is not on the ground: {at}");
            Assert.True(Vector3.Distance(Vector3.One, role.Scale) < 1e-3f, $"{story}\n{id} has the size {role.Scale}");
            // The forward direction of an upright unit has no height, whichever way it faces.
            Assert.True(MathF.Abs(Vector3.Transform(Vector3.UnitZ, role.Rotation).Y) < 1e-3f, $"{story}\n{id} leans");
            Assert.False(role.moveHelper.running, $"{story}\n{id} still moves");
            var pose = (role.ctrl!.LastingState, role.body!.Object.Get<Animator>()!.Speed);
            // The dead keep another pose; everyone else must be idle at normal speed, which also
            // shows that no pause was left on.
            Assert.True(role.isDead || pose == (eRoleAnimaState.IDLE, 1), $"{story}\n{id} stands in the pose {pose}");
        }
    }
}
