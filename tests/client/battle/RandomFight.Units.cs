/*
 * Orders random moves, blows, pauses, changes and removals for the units, and keeps beside each
 * role an Expected that says where it has to end. OrderUnit tells the battle something and then
 * applies the rule to the Expected, in the same order, since the last command counts. Name puts
 * units in and starts their expectations afresh. Check is for a fight that has come to rest, and
 * compares place, height, size, pose and layer.
 */
using System.Numerics;
using Engine;
using zub;
using zub.BattleScene;
using zub.evt;
using zub.model;
using zub.skill;
using zub.skill.SkillAnimaShow;
using zub.util;

namespace Client.Tests.battle;

// Where the units go, and where each has to end.
internal sealed partial class RandomFight
{
    /// <summary>
    /// Moves last 0.2 to 1 second, and blows half as long, 0.1 to 0.5.
    /// </summary>
    private const float LongestMove = 1, LongestBlow = 0.5f;

    /// <summary>From its place in the battle, a unit's skills have shots.</summary>
    private const string Slot = "gridPos=201";

    private static readonly uint[] ids = [257, 258, 513, 514];

    /// <summary>
    /// Height and tilt both return to 0 at the end of the curves, so a unit that was hit stands
    /// upright on the ground again, as Check demands.
    /// </summary>
    private static readonly SkillAnimData blow = new()
    {
        yPos = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0)),
        zPos = new Curve(),
        xRot = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 60), new CurveKey(1, 0)),
    };

    /// <summary>Where each unit has to end, by the rule: what comes last acts, and a walk outlasts a blow.</summary>
    private readonly Dictionary<uint, Expected> units = [];

    /// <summary>The walks whose end nobody has told yet.</summary>
    private readonly HashSet<int> walks = [];

    private void OrderUnit()
    {
        var id = ids[random.Next(ids.Length)];
        // Places lie between -5 and 4.9 on both axes, in steps of a tenth.
        var (place, seconds) = (new Vector2(random.Next(-50, 50), random.Next(-50, 50)) / 10, random.Next(2, 11) / 10f * LongestMove);
        var what = random.Next(22);
        // An absent unit turns any draw into case 0, so the other cases can rely on unit.
        if (!units.TryGetValue(id, out var unit)) what = 0;
        story += $"\n{Clock.Now:0.00} {id} {what} {place}";
        switch (what)
        {
            case 0:
                Name();
                break;
            case 1 or 2:
                var walk = random.Next();
                walks.Add(walk);
                // The callback takes the number out of walks; a second call finds nothing to
                // remove and fails with the story.
                unit!.Role.WalkToPos(place.X, place.Y, seconds, () => Assert.True(walks.Remove(walk), story + "\nThe end of a walk was told twice."));
                unit.Goes(place, isWalk: true);
                break;
            case 3:
                FightUtil.MoveRole(id, Names.Hash("arc"), place.X, place.Y, seconds, random.Next(2) == 0, 1);
                unit!.Goes(place, isWalk: false);
                break;
            case 4 or 5 or 6:
                unit!.IsHit(new Vector3(place.X, 0, place.Y), seconds * LongestBlow);
                break;
            case 7:
                // The battle takes thousandths here: 4.9 becomes 4900.
                rig.Scene.OnUnitMove(id, 2, 0, place.X * 1000, place.Y * 1000, 0, 0, 0);
                // Without a body the order is not expected to move the unit, so the old goal
                // stays.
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
                using (var other = rig.Table(BattleRig.Unit(id, (uint)random.Next(1, 3), more: Slot))) rig.Scene.OnUnitChange(other);
                break;
            case 15:
                Messenger.Tell(BattleEventType.BATTLE_RELEASE_SUPERMAIN_SKILL, true);
                foreach (var other in units.Values.Where(static unit => unit.Role is { isDead: false, ctrl: not null })) other.StopsMoving();
                break;
            case 16:
                rig.Scene.OnBattleStageChange(1, 0);
                // Unlike StopsMoving, this also ends a blow: a thrown hero is expected to stay
                // where it is now.
                foreach (var hero in units.Values.Where(static unit => unit.Role is { isDead: false, roleType: battleSide.SELF, ctrl: not null })) hero.Stands();
                break;
            case 17:
                rig.Scene.OnUnitStateChange(id, 2, false, false, false);
                break;
            case 18:
                rig.Scene.MoveRolesToNextStage(id, place.X, place.Y, seconds);
                unit!.Goes(place, isWalk: true);
                break;
            case 19:
                // The unit keeps its entry although it will be removed; Check passes over a role
                // that is disposed by then.
                rig.Scene.OnDelayUnitRemove(id, random.Next(1000));
                break;
            case 20:
                using (var wave = rig.Table("{curWaveNum=1, totalWaveNum=2}")) Messenger.Tell(BattleEventType.BATTLE_WAVE_CHANGE, wave);
                break;
            default:
                if (random.Next(2) == 0)
                {
                    rig.Scene.DestoryRole(id);
                    // Without an entry, the next order for this id calls Name.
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
        // Each id is taken with a chance of two in three; one left out keeps its old expectation.
        var named = ids.Where(_ => random.Next(3) > 0).ToDictionary(static id => id, _ => random.Next(-50, 50) * 100);
        rig.Put([.. named.Select(unit => BattleRig.Unit(unit.Key, (uint)random.Next(1, 3), unit.Value, Slot))]);
        // Positions are given in thousandths, so 1500 is expected at x 1.5; the depth is 2 for
        // all.
        foreach (var (id, x) in named) units[id] = new Expected(rig.Scene.GetRoleById(id)!, new Vector2(x / 1000f, 2));
    }

    private sealed class Expected(Role role, Vector2 end)
    {
        private Transform? shape = role.body;
        private Vector2 landing;
        /// <summary>
        /// A flight of 0 stands for no blow; Goes and SeeShape forget a blow that way.
        /// </summary>
        private float hitAt, flight;
        private bool isWalk, isShifted;

        public Role Role => role;

        private bool IsThrown => WasThrown(Clock.Now);

        /// <summary>
        /// The Y of these flat places is the Z of the world.
        /// </summary>
        private Vector2 Here => new(role.Position.X, role.Position.Z);

        public void Goes(Vector2 place, bool isWalk) => (end, this.isWalk, flight, isShifted) = (place, isWalk, 0, false);

        public void Stands() => Goes(Here, false);

        public void IsHit(Vector3 source, float seconds)
        {
            if (role.body == null) return;
            // Read before the throw, which may itself change what moveHelper is doing.
            var walks = isWalk && role.moveHelper.running;
            role.moveHelper.Throw(blow, seconds, source, 1, 1);
            // The unit lands one length away from the source: standing at (0, 0) and hit from (3,
            // 4), at (-0.6, -0.8). If it stands on the source there is no direction, and it goes
            // along the world's Z.
            var way = Here - new Vector2(source.X, source.Z);
            landing = Here + (way == default ? Vector2.UnitY : Vector2.Normalize(way));
            (hitAt, flight) = (Clock.Now, seconds);
            // A walking unit keeps the goal of its walk.
            if (!walks) (end, isWalk) = (landing, false);
        }

        /// <summary>
        /// Measures what the shift really did, as it may do nothing. A landing place moves along
        /// with the unit, while a running move keeps its fixed goal.
        /// </summary>
        public void IsShifted(Action shift)
        {
            var before = Here;
            shift();
            var way = Here - before;
            if (way == default) return;
            // Check then no longer asks for the height of the ground, until a new goal is set.
            isShifted = true;
            if (IsThrown) landing += way;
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
            // Acts only once for each new body.
            if (shape == role.body) return;
            shape = role.body;
            // It may have come just before the frame in which the blow would have ended.
            if (WasThrown(Clock.Now - Clock.Step) && !(isWalk && role.moveHelper.running)) Stands();
            flight = 0;
        }

        private bool WasThrown(float at) => Progress.At(at, hitAt, flight) < 1;

        public void Check(uint id, string story)
        {
            // An undisposed role must have a ctrl and a body with an Animator, which are read
            // below without a test.
            if (role.isDispose) return;
            var at = role.Position;
            Assert.True(Vector2.Distance(end, Here) < 1e-3f, $"{story}\n{id} is at {at} instead of {end}");
            Assert.True(isShifted || MathF.Abs(role.HeightAt(at.X, at.Z) - at.Y) < 1e-3f, $"{story}\n{id} is not on the ground: {at}");
            Assert.True(Vector3.Distance(Vector3.One, role.Scale) < 1e-3f, $"{story}\n{id} has the size {role.Scale}");
            // Turning about the vertical is free; only a forward direction that points up or down
            // fails.
            Assert.True(MathF.Abs(Vector3.Transform(Vector3.UnitZ, role.Rotation).Y) < 1e-3f, $"{story}\n{id} leans");
            Assert.False(role.moveHelper.running, $"{story}\n{id} still moves");
            // Other poses end by themselves.
            var isHeld = role.ctrl!.LastingState is eRoleAnimaState.STUN or eRoleAnimaState.WALK or eRoleAnimaState.BATTLEWALK;
            var speed = role.body!.Object.Get<Animator>()!.Speed;
            // The dead may keep any pose and speed.
            Assert.True(role.isDead || !isHeld && speed == 1, $"{story}\n{id} stands in the pose {role.ctrl.LastingState} at speed {speed}");
            // Who is hidden comes back to the others when it is seen again.
            if (role.body.Object.ActiveInTree) Assert.True(role.IsShown && role.roleLay == BattleLayers.Units, $"{story}\n{id} is on the layer {role.roleLay}");
        }
    }
}
