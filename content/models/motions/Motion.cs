using System.Numerics;
using Engine;

namespace Content.Models.Motions;

/// <summary>
/// A clip in the making: tables of times and degrees for the bones that matter. All others keep the <see cref="Stance"/>;
/// the feet stay where they are put, and the legs follow. What does not loop comes from the stance and goes back to it.
/// </summary>
internal sealed class Motion(string name, float seconds, bool loops = false)
{
    private const int StepsASecond = 16;

    private readonly Dictionary<Bone, Vector3Curve> turns = [];
    private Vector3Curve lift = new(Stance.Lift);
    private bool holds;
    private Vector3Curve? weapon;

    public string Name => name;

    /// <summary>Where the feet are, away from their resting places; w = degrees by which the toes point down.</summary>
    private readonly Dictionary<Bone, Func<float, Vector4>> steps = [];

    /// <summary>Stays in its last pose instead of going back.</summary>
    public Motion Holds()
    {
        holds = true;
        return this;
    }

    /// <summary>By how many degrees the weapon in the right hand leans away from how a standing figure holds it.</summary>
    public Motion Weapon(params (float Time, float X, float Y, float Z)[] keys)
    {
        weapon = Curve(default, keys);
        return this;
    }

    public Motion Turn(Bone bone, params (float Time, float X, float Y, float Z)[] keys)
    {
        turns[bone] = Curve(Stance.TurnOf(bone), keys);
        return this;
    }

    /// <summary>Turns a bone of the right side, and its like on the left the other way round.</summary>
    public Motion Both(Bone right, params (float Time, float X, float Y, float Z)[] keys) =>
        Turn(right, keys).Turn(right + 3, Array.ConvertAll(keys, key => (key.Time, key.X, -key.Y, -key.Z)));

    /// <summary>Moves the hips away from their resting place.</summary>
    public Motion Lift(params (float Time, float X, float Y, float Z)[] keys)
    {
        lift = Curve(Stance.Lift, keys);
        return this;
    }

    /// <param name="foot">One of the two.</param>
    public Motion Step(Bone foot, params (float Time, float X, float Y, float Z)[] keys)
    {
        var way = Curve(default, keys);
        return Step(foot, time => new(way.At(time), 0));
    }

    public Motion Step(Bone foot, Func<float, Vector4> placeAt)
    {
        steps[foot] = placeAt;
        return this;
    }

    public AnimationClip ToClip()
    {
        var clip = new AnimationClip { Name = name, Length = seconds };
        clip.Tracks.Add(lift.Track(Skeleton.PathOf(Bone.Pelvis), "position", Skeleton.PlaceOf(Bone.Pelvis), 3));
        FollowFeet(Bone.RightThigh);
        FollowFeet(Bone.LeftThigh);
        if (weapon != null) AimWeapon(weapon);
        for (var bone = Bone.Pelvis; bone <= Bone.Crest; bone++)
        {
            var turn = turns.TryGetValue(bone, out var own) ? own : new(Stance.TurnOf(bone));
            if (!turn.IsZero) clip.Tracks.Add(turn.Track(Skeleton.PathOf(bone), "rotation", default, 1));
        }
        return clip;
    }

    private Vector3Curve Curve(Vector3 rest, (float Time, float X, float Y, float Z)[] keys)
    {
        var points = keys.Select(key => (key.Time, new Vector3(key.X, key.Y, key.Z))).ToList();
        if (loops) return new Vector3Curve(points, seconds);
        if (points[0].Time > 0) points.Insert(0, (0, rest));
        if (!holds && points[^1].Time < seconds) points.Add((seconds, rest));
        return new Vector3Curve(points, 0);
    }

    /// <summary>Turns the right hand so that what it holds leans as it shall.</summary>
    private void AimWeapon(Vector3Curve leaning)
    {
        var upright = Quaternion.CreateFromRotationMatrix(Stance.Places[(int)Bone.RightHand]);
        var last = Vector3.Zero;
        var keys = Moments(10).ConvertAll(time =>
        {
            var pose = Skeleton.Pose(bone => turns.TryGetValue(bone, out var turn) ? turn.At(time) : Stance.TurnOf(bone), lift.At(time));
            var arm = Quaternion.CreateFromRotationMatrix(pose[(int)Bone.RightForearm]);
            var hips = turns.TryGetValue(Bone.Pelvis, out var turning) ? turning.At(time).Y : 0;
            var turn = MathX.ToEuler(Quaternion.Inverse(arm) * MathX.FromEuler(new(0, hips, 0)) * MathX.FromEuler(leaning.At(time)) * upright);
            return (time, last = new(Near(turn.X, last.X), Near(turn.Y, last.Y), Near(turn.Z, last.Z)));
        });
        turns[Bone.RightHand] = new(keys, loops ? seconds : 0);

        static float Near(float angle, float last) => last + MathF.IEEERemainder(angle - last, 360);
    }

    private List<float> Moments(float aSecond) =>
        [.. Enumerable.Range(0, (int)MathF.Ceiling(seconds * aSecond) + 1).Select(i => MathF.Min(seconds, i / aSecond)).Distinct()];

    /// <summary>Bends a leg so that its foot is where it shall be, unless the leg has turns of its own.</summary>
    private void FollowFeet(Bone thigh)
    {
        if (turns.ContainsKey(thigh)) return;
        var (calf, foot) = (thigh + 1, thigh + 2);
        var times = Moments(StepsASecond);
        if (lift.IsStill && !turns.ContainsKey(Bone.Pelvis) && !steps.ContainsKey(foot)) times = [0];
        var hips = turns.GetValueOrDefault(Bone.Pelvis, new(default));
        var bends = times.ConvertAll(time =>
        {
            var step = steps.TryGetValue(foot, out var placeAt) ? placeAt(time) : default;
            return (time, Leg.Reach(thigh, lift.At(time), hips.At(time), new(step.X, step.Y, step.Z), step.W));
        });
        var round = loops ? seconds : 0;
        turns[thigh] = new(bends.ConvertAll(bend => (bend.time, bend.Item2.Thigh)), round);
        turns[calf] = new(bends.ConvertAll(bend => (bend.time, bend.Item2.Calf)), round);
        turns[foot] = new(bends.ConvertAll(bend => (bend.time, bend.Item2.Foot)), round);
    }
}
