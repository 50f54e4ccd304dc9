/*
 * Computes points on straight lines and Bézier curves from a share t, where 0 gives the start and
 * 1 the end. The point methods hold the formulas; the array methods hand them to one shared
 * sampler, and the length is summed from the same two-control formula. Nothing is kept between
 * calls, and t is not clamped, so values outside 0 to 1 run past the ends.
 */
using System.Numerics;

/// <summary>Curves between two points that others pull aside.</summary>
public static class BezierUtils
{
    public static Vector3 CalculateLineBezierPoint(float t, Vector3 p0, Vector3 p1) => (1 - t) * p0 + t * p1;

    /// <summary>One point pulls the curve.</summary>
    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2) =>
        (1 - t) * (1 - t) * p0 + 2 * (1 - t) * t * p1 + t * t * p2;

    /// <summary>Two points pull the curve.</summary>
    public static Vector3 CalculateThreePowerBezierPoint(float t, Vector3 startPoint, Vector3 controlPoint1, Vector3 controlPoint2, Vector3 endPoint)
    {
        var rest = 1 - t;
        // The four weights add up to 1; at t = 0.5 they are 1/8, 3/8, 3/8 and 1/8.
        return rest * rest * rest * startPoint + 3 * rest * rest * t * controlPoint1 + 3 * rest * t * t * controlPoint2 + t * t * t * endPoint;
    }

    /// <summary>The length of the curve as a line of straight pieces; 0 with fewer than two.</summary>
    public static float BezierLength(Vector3 startPoint, Vector3 controlPoint1, Vector3 controlPoint2, Vector3 endPoint, int pointCount)
    {
        if (pointCount < 2) return 0;
        var length = 0f;
        var before = startPoint;
        for (var k = 1; k <= pointCount; k++)
        {
            // Without the cast, integer division would give 0 for each k below pointCount.
            var next = CalculateThreePowerBezierPoint((float)k / pointCount, startPoint, controlPoint1, controlPoint2, endPoint);
            length += Vector3.Distance(before, next);
            before = next;
        }
        return length;
    }

    /// <summary>So many points at even shares of a line, without its start.</summary>
    public static Vector3[] GetLineBeizerList(Vector3 startPoint, Vector3 endPoint, int segmentNum) =>
        List(segmentNum, t => CalculateLineBezierPoint(t, startPoint, endPoint));

    /// <summary>
    /// Despite its name the curve is quadratic, with a single control point.
    /// </summary>
    public static Vector3[] GetCubicBeizerList(Vector3 startPoint, Vector3 controlPoint, Vector3 endPoint, int segmentNum) =>
        List(segmentNum, t => CalculateCubicBezierPoint(t, startPoint, controlPoint, endPoint));

    public static Vector3[] GetThreePowerBeizerList(Vector3 startPoint, Vector3 controlPoint1, Vector3 controlPoint2, Vector3 endPoint, int segmentNum) =>
        List(segmentNum, t => CalculateThreePowerBezierPoint(t, startPoint, controlPoint1, controlPoint2, endPoint));

    /// <summary>
    /// With count 4, t is 0.25, 0.5, 0.75 and 1, so the last point is the end; a count of 0 gives
    /// an empty array. Equal steps of t are not equal distances on a bent curve.
    /// </summary>
    private static Vector3[] List(int count, Func<float, Vector3> pointAt)
    {
        var points = new Vector3[count];
        for (var i = 0; i < count; i++) points[i] = pointAt((i + 1f) / count);
        return points;
    }
}
