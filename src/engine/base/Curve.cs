namespace Engine;

/// <summary>A line through keys, bent between them by their slopes.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    /// <summary>The straight line from 0 to 1.</summary>
    public Curve() : this(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1))
    {
    }

    public Curve(params CurveKey[] keys) => this.keys = [.. keys.OrderBy(key => key.Time)];

    public int Count => keys.Length;

    /// <summary>Whether it starts again after its last key, instead of keeping the end values.</summary>
    public bool Repeats { get; set; }

    public CurveKey this[int i] => keys[i];

    public float At(float x)
    {
        if (keys.Length == 0) return 0;
        var (first, last) = (keys[0], keys[^1]);
        if (Repeats && last.Time > first.Time)
        {
            var length = last.Time - first.Time;
            x = first.Time + MathX.Repeat(x - first.Time, length);
        }
        if (!(x > first.Time)) return first.Value;
        if (!(x < last.Time)) return last.Value;

        var next = 1;
        while (keys[next].Time <= x) next++;
        return Between(keys[next - 1], keys[next], x);
    }

    private static float Between(CurveKey a, CurveKey b, float x)
    {
        var span = b.Time - a.Time;
        var t = (x - a.Time) / span;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.Out
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.In;
    }
}
