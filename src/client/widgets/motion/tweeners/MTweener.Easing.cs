/*
 * Turns linear progress into the factor that a tweener shows: Sample clamps it, Eased shapes it by
 * method, the curve bends it, and OnUpdate receives it.
 */
using Engine;

/// <summary>How the way from start to end is shaped.</summary>
public abstract partial class MTweener
{
    public enum Method
    {
        Linear,
        EaseIn,
        EaseOut,
        EaseInOut,
        BounceIn,
        BounceOut,
    }

    [Stored] public Method method { get; set; }

    /// <summary>Bends the eased way once more.</summary>
    [Stored] public Curve? animationCurve { get; set; } = new();

    /// <summary>Whether the eases in and out are stronger.</summary>
    [Stored] public bool steeperCurves { get; set; }

    /// <summary>Shows a moment of the way, from 0 to 1.</summary>
    public void Sample(float factor, bool isFinished)
    {
        var eased = Eased(Math.Clamp(factor, 0, 1));
        // Only the input is clamped; what the curve gives goes on as it is. Without a curve the
        // eased value is used.
        OnUpdate(animationCurve?.At(eased) ?? eased, isFinished);
    }

    private float Eased(float x)
    {
        switch (method)
        {
            case Method.EaseIn:
                // Slow at first: 0.5 gives about 0.29, and about 0.09 when steeper.
                x = 1 - MathF.Sin((1 - x) * MathF.PI / 2);
                return steeperCurves ? x * x : x;
            case Method.EaseOut:
                x = MathF.Sin(x * MathF.PI / 2);
                return steeperCurves ? 1 - (1 - x) * (1 - x) : x;
            case Method.EaseInOut:
                // Slow at both ends: 0.25 gives about 0.09. The steeper form squares the distance
                // to the nearer end, giving about 0.017.
                x -= MathF.Sin(x * MathF.Tau) / MathF.Tau;
                if (!steeperCurves) return x;
                var rest = 1 - MathF.Abs(2 * x - 1);
                return MathF.Sign(2 * x - 1) * (1 - rest * rest) * 0.5f + 0.5f;
            case Method.BounceIn:
                // Touches 1 at about 0.36 already, then falls back in ever smaller dips; BounceOut
                // is the same way mirrored.
                return Bounce(x);
            case Method.BounceOut:
                return 1 - Bounce(1 - x);
            default:
                return x;
        }
    }

    private static float Bounce(float x)
    {
        var (middle, height) = x switch
        {
            < 0.363636f => (0, 0),
            < 0.727272f => (0.545454f, 0.75f),
            < 0.90909f => (0.818181f, 0.9375f),
            _ => (0.9545454f, 0.984375f),
        };
        // Parabolas that meet at 1, each with its lowest point at middle: 0.5 lies in the second
        // and gives about 0.766.
        return 7.5625f * (x - middle) * (x - middle) + height;
    }
}
