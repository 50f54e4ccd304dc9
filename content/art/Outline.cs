using System.Numerics;

namespace Content.Art;

/// <summary>Finds few triangles whose shadow looks like that of a whole body.</summary>
internal static class Outline
{
    /// <summary>Points of a form that are this close become one if they lie on the same side of it, so that thin limbs stay round.</summary>
    private const float Near = 0.3f;

    /// <summary>Eyes and buttons throw no shadow of their own.</summary>
    private const float Smallest = 0.2f;

    public static int[] Of(Vector3[] points, List<int> triangles)
    {
        var fronts = Fronts(points, triangles);
        var forms = Forms(points, triangles);
        var standIns = new int[points.Length];
        foreach (var form in Enumerable.Range(0, standIns.Length).GroupBy(corner => forms[points[corner]]))
        {
            // Its corners all keep the first stand-in, so nothing is left of its triangles.
            if (WidthOf(form.Select(corner => points[corner])) < Smallest) continue;
            foreach (var region in form.GroupBy(RegionOf))
            {
                // Whatever lies farthest out stands for all corners near it.
                var standIn = region.MaxBy(corner => Vector3.Dot(points[corner], region.Key.Side));
                foreach (var corner in region) standIns[corner] = standIn;
            }
        }
        return
        [
            .. triangles.Select(corner => standIns[corner]).Chunk(3)
                .Where(static t => t[0] != t[1] && t[1] != t[2] && t[2] != t[0])
                .DistinctBy(static t => (t.Min(), t.Max(), t.Sum()))
                .SelectMany(static t => t),
        ];

        (Vector3 Cell, Vector3 Side) RegionOf(int corner)
        {
            var (at, front) = (points[corner] / Near, fronts[points[corner]]);
            return (new(MathF.Floor(at.X), MathF.Floor(at.Y), MathF.Floor(at.Z)), new(front.X < 0 ? -1 : 1, front.Y < 0 ? -1 : 1, front.Z < 0 ? -1 : 1));
        }
    }

    /// <summary>Where the surface faces at each point, whatever colours and edges meet there.</summary>
    private static Dictionary<Vector3, Vector3> Fronts(Vector3[] points, List<int> triangles)
    {
        var fronts = points.Distinct().ToDictionary(static point => point, static _ => Vector3.Zero);
        foreach (var (a, b, c) in TrianglesOf(points, triangles))
        {
            foreach (var point in (Vector3[])[a, b, c]) fronts[point] += Vector3.Cross(b - a, c - a);
        }
        return fronts;
    }

    /// <summary>A number for each point, the same for all that hang together.</summary>
    private static Dictionary<Vector3, int> Forms(Vector3[] points, List<int> triangles)
    {
        var forms = points.Distinct().Select(static (point, number) => (point, number)).ToDictionary();
        for (var isChanged = true; isChanged;)
        {
            isChanged = false;
            foreach (var (a, b, c) in TrianglesOf(points, triangles))
            {
                var first = Math.Min(forms[a], Math.Min(forms[b], forms[c]));
                isChanged |= forms[a] + forms[b] + forms[c] != 3 * first;
                forms[a] = forms[b] = forms[c] = first;
            }
        }
        return forms;
    }

    private static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> TrianglesOf(Vector3[] points, List<int> triangles) =>
        triangles.Chunk(3).Select(t => (points[t[0]], points[t[1]], points[t[2]]));

    private static float WidthOf(IEnumerable<Vector3> points) =>
        (points.Aggregate(Vector3.Max) - points.Aggregate(Vector3.Min)).Length();
}
