using System.Numerics;

/// <summary>Curves between two points that others pull aside.</summary>
public static class BezierUtils
{
    public static Vector3 CalculateThreePowerBezierPoint(float t, Vector3 startPoint, Vector3 controlPoint1, Vector3 controlPoint2, Vector3 endPoint)
    {
        var rest = 1 - t;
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
            var next = CalculateThreePowerBezierPoint((float)k / pointCount, startPoint, controlPoint1, controlPoint2, endPoint);
            length += Vector3.Distance(before, next);
            before = next;
        }
        return length;
    }
}
