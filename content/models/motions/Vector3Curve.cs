using System.Numerics;
using Engine;

namespace Content.Models.Motions;

/// <summary>A soft way through points: it never swings beyond them, and rests for a moment where it turns back.</summary>
internal sealed class Vector3Curve
{
    private readonly Curve[] parts;

    /// <param name="round">Length of a loop, after which it begins again; 0 = it ends with its last point.</param>
    public Vector3Curve(IReadOnlyList<(float Time, Vector3 Value)> points, float round) =>
        parts = [Part(points, round, v => v.X), Part(points, round, v => v.Y), Part(points, round, v => v.Z)];

    public Vector3Curve(Vector3 always) : this([(0, always)], 0)
    {
    }

    public bool IsStill => Array.TrueForAll(parts, part => part.Count == 1);

    public bool IsZero => Array.TrueForAll(parts, IsAlwaysZero);

    public Vector3 At(float time) => new(parts[0].At(time), parts[1].At(time), parts[2].At(time));

    /// <param name="digits">How exactly values are kept.</param>
    public ClipTrack Track(string path, string field, Vector3 from, int digits) => new()
    {
        Path = path,
        Field = field,
        Curves = field == "rotation" && IsAlwaysZero(parts[1]) && IsAlwaysZero(parts[2])
            ? [Rounded(parts[0], from.X, digits)]
            : [Rounded(parts[0], from.X, digits), Rounded(parts[1], from.Y, digits), Rounded(parts[2], from.Z, digits)],
    };

    private static bool IsAlwaysZero(Curve part) => part.Count == 1 && part[0].Value == 0;

    private static Curve Part(IReadOnlyList<(float Time, Vector3 Value)> points, float round, Func<Vector3, float> valueOf)
    {
        var keys = points.Select(point => (point.Time, Value: valueOf(point.Value))).ToList();
        if (keys.TrueForAll(key => MathF.Abs(key.Value - keys[0].Value) < 1e-4f)) return new Curve(new CurveKey(0, keys[0].Value));
        if (round > 0 && keys[^1].Time < round) keys.Add((round, keys[0].Value));
        var slopes = new float[keys.Count];
        for (var i = 0; i < keys.Count; i++)
        {
            var isEnd = i == 0 || i == keys.Count - 1;
            if (isEnd && round == 0) continue;
            var before = isEnd ? Slope(keys[^2], keys[^1]) : Slope(keys[i - 1], keys[i]);
            var after = isEnd ? Slope(keys[0], keys[1]) : Slope(keys[i], keys[i + 1]);
            if (before * after > 0) slopes[i] = 2 * before * after / (before + after);
        }
        return new Curve([.. keys.Select((key, i) => new CurveKey(key.Time, key.Value, slopes[i], slopes[i]))]);

        static float Slope((float Time, float Value) from, (float Time, float Value) to) => (to.Value - from.Value) / (to.Time - from.Time);
    }

    private static Curve Rounded(Curve part, float from, int digits) => new([.. Enumerable.Range(0, part.Count).Select(i =>
        new CurveKey(MathF.Round(part[i].Time, 3), MathF.Round(part[i].Value + from, digits), MathF.Round(part[i].In, digits), MathF.Round(part[i].Out, digits)))]);
}
