using System.Numerics;
using Engine;

namespace Content.Models.Motions;

/// <summary>
/// A clip in the making: tables of times and degrees for the bones that matter. All others keep the <see cref="Stance"/>;
/// the feet stay where they are put, and the legs follow. What does not loop comes from the stance and goes back to it.
/// </summary>
internal sealed class Motion(string name, float seconds, bool loops = false)
{
    private const int StepsASecond = 24;

    private readonly Dictionary<Bone, Vector3Curve> turns = [];
    private Vector3Curve lift = new(Stance.Lift);
    private bool holds;

    public string Name => name;

    /// <summary>Where the feet are, away from their resting places; w = degrees by which the toes point down.</summary>
    private readonly Dictionary<Bone, Func<float, Vector4>> steps = [];

    /// <summary>Stays in its last pose instead of going back.</summary>
    public Motion Holds()
    {
        holds = true;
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

    /// <summary>Bends a leg so that its foot is where it shall be, unless the leg has turns of its own.</summary>
    private void FollowFeet(Bone thigh)
    {
        if (turns.ContainsKey(thigh)) return;
        var (calf, foot) = (thigh + 1, thigh + 2);
        var times = Enumerable.Range(0, (int)MathF.Ceiling(seconds * StepsASecond) + 1).Select(i => MathF.Min(seconds, i / (float)StepsASecond)).Distinct().ToList();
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
