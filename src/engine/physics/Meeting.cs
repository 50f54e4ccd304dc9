/*
 * Works out where a ray first enters a box, a capsule or a triangle; ray and body must be given in
 * the same space. Box and PassesBox judge one crossing found by CrossBox, while Capsule takes the
 * nearest of several circle and ball meetings found by Round. The direction need not have length
 * 1, and the distance given out means something only when the method returns true.
 */
using System.Numerics;

namespace Engine;

/// <summary>Where a ray meets simple bodies from outside, in lengths of its direction.</summary>
internal static class Meeting
{
    /// <summary>
    /// A start inside the box gives a negative entry and so counts as no meeting.
    /// </summary>
    public static bool Box(Vector3 from, Vector3 direction, Bounds box, out float at) =>
        CrossBox(from, direction, box, out at, out var leave) && at >= 0 && at <= leave;

    /// <summary>Also when the ray starts inside.</summary>
    public static bool PassesBox(Vector3 from, Vector3 direction, Bounds box) =>
        CrossBox(from, direction, box, out var enter, out var leave) && enter <= leave && leave >= 0;

    /// <summary>An upright capsule around the zero point.</summary>
    /// <param name="half">Half the length of its straight part.</param>
    public static bool Capsule(Vector3 from, Vector3 direction, float radius, float half, out float at)
    {
        at = float.MaxValue;
        var nearest = new Vector3(0, Math.Clamp(from.Y, -half, half), 0);
        // A start inside or on the surface is turned away here, since the far end ball could still
        // be met from within.
        if (Vector3.DistanceSquared(from, nearest) <= radius * radius) return false;

        var flatFrom = new Vector3(from.X, 0, from.Z);
        var flatDirection = direction with { Y = 0 };
        // Flattened, the straight part is a circle, so the height is checked afterwards. With
        // radius and half 0.5, from (-2, 0, 0) along (1, 0, 0), the side is met at 1.5 and the end
        // balls at 2, so 1.5 wins. An upright ray has no flat direction and leaves the answer to
        // the ends.
        if (Round(flatFrom, flatDirection, radius, out var side) && Math.Abs(from.Y + direction.Y * side) <= half) at = side;
        foreach (var end in (ReadOnlySpan<float>)[-half, half])
        {
            if (Round(from - new Vector3(0, end, 0), direction, radius, out var cap)) at = Math.Min(at, cap);
        }
        return at < float.MaxValue;
    }

    /// <summary>The front of a triangle, which shows its corners clockwise.</summary>
    public static bool Triangle(Vector3 from, Vector3 direction, Vector3 a, Vector3 b, Vector3 c, out float at)
    {
        at = 0;
        var (ab, ac) = (b - a, c - a);
        var across = Vector3.Cross(direction, ac);
        var facing = Vector3.Dot(ab, across);
        // The normal must point against the ray; a zero facing would break the divisions below.
        if (Vector3.Dot(Vector3.Cross(ab, ac), direction) >= 0 || facing == 0) return false;

        var toStart = from - a;
        var u = Vector3.Dot(toStart, across) / facing;
        if (u is < 0 or > 1) return false;
        var turned = Vector3.Cross(toStart, ab);
        // u and v are the shares of ab and ac that lead from a to the meeting point; inside,
        // neither is negative and their sum is at most 1.
        var v = Vector3.Dot(direction, turned) / facing;
        if (v < 0 || u + v > 1) return false;
        at = Vector3.Dot(ac, turned) / facing;
        return at >= 0;
    }

    private static bool CrossBox(Vector3 from, Vector3 direction, Bounds box, out float enter, out float leave)
    {
        (enter, leave) = (float.MinValue, float.MaxValue);
        var (min, max) = (box.Min, box.Max);
        for (var axis = 0; axis < 3; axis++)
        {
            // Parallel to these two sides the division would give infinity or NaN, so the start
            // alone decides.
            if (direction[axis] == 0)
            {
                if (from[axis] < min[axis] || from[axis] > max[axis]) return false;
                continue;
            }
            var near = (min[axis] - from[axis]) / direction[axis];
            var far = (max[axis] - from[axis]) / direction[axis];
            // From -3 with direction 2, sides at -1 and 1 are crossed at 1 and 2. A negative
            // direction swaps the two, hence Min and Max.
            enter = Math.Max(enter, Math.Min(near, far));
            leave = Math.Min(leave, Math.Max(near, far));
        }
        return enter <= leave;
    }

    /// <summary>The first meeting with a ball around the zero point.</summary>
    private static bool Round(Vector3 from, Vector3 direction, float radius, out float at)
    {
        at = 0;
        var a = direction.LengthSquared();
        if (a == 0) return false;
        var b = Vector3.Dot(from, direction);
        var inRoot = b * b - a * (from.LengthSquared() - radius * radius);
        if (inRoot < 0) return false;
        // The smaller root is the entry; it is negative when the start lies inside.
        at = (-b - MathF.Sqrt(inRoot)) / a;
        return at >= 0;
    }
}
