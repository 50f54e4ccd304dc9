/*
 * Turns a share of the time into a share of the distance, so that widely spaced points don't speed
 * up the motion. ReadStart measures the curve in small straight steps, and Show looks up the step
 * for a distance and sets the point there; it needs the measured table first.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves at an even pace along a smooth line from the present place through all given points.</summary>
internal sealed class PathTween(Func<Vector3> get, Action<Vector3> set, Vector3[] points, float seconds, int resolution) : ShareTween(seconds)
{
    private const int MostSteps = 1000;

    /// <summary>
    /// The first corner is a placeholder until ReadStart puts the present place there.
    /// </summary>
    private readonly Vector3[] corners = [default, .. points];

    /// <summary>The way from the start to each of the small steps into which the line is cut.</summary>
    private readonly float[] ways = new float[points.Length * Math.Clamp(resolution, 1, MostSteps) + 1];

    private protected override void ReadStart()
    {
        corners[0] = get();
        var last = corners[0];
        for (var i = 1; i < ways.Length; i++)
        {
            var next = PointAt((float)i / (ways.Length - 1));
            ways[i] = ways[i - 1] + Vector3.Distance(last, next);
            last = next;
        }
    }

    private protected override void Show(float share)
    {
        // Shares beyond 0 to 1 stop at the ends of the path.
        var way = Math.Clamp(share, 0, 1) * ways[^1];
        var step = 1;
        while (step < ways.Length - 1 && ways[step] < way) step++;
        if (ways.Length == 1) return;
        var length = ways[step] - ways[step - 1];
        // With ways 0, 10, 40 and share 0.5, way 20 lies a third into step 2. A step without
        // length counts as done, which avoids dividing by zero.
        var within = length > 0 ? (way - ways[step - 1]) / length : 1;
        set(PointAt((step - 1 + within) / (ways.Length - 1)));
    }

    /// <summary>
    /// A Catmull-Rom spline, which passes through its corners; at both ends the missing neighbour
    /// is mirrored.
    /// </summary>
    private Vector3 PointAt(float share)
    {
        var place = share * (corners.Length - 1);
        // Keeps share 1 in the last piece, with t = 1.
        var i = Math.Min((int)place, corners.Length - 2);
        var t = place - i;
        var (a, b) = (corners[i], corners[i + 1]);
        var before = i > 0 ? corners[i - 1] : a + a - b;
        var after = i + 2 < corners.Length ? corners[i + 2] : b + b - a;
        return 0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t + (3 * a - before - 3 * b + after) * t * t * t);
    }
}
