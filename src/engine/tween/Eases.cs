namespace Engine;

/// <summary>
/// The curves of all eases. Each family is one curve that starts slowly; its second form is the same backwards, its third both halves
/// in a row.
/// </summary>
internal static class Eases
{
    private const int FirstFamily = (int)EaseKind.InSine;
    private const int Flashes = (int)EaseKind.Flash;
    private const int Back = ((int)EaseKind.InBack - FirstFamily) / 3;

    /// <summary>Goes a tenth too far.</summary>
    private const float BackOvershoot = 1.70158f;

    private enum Form
    {
        In,
        Out,
        InOut,
    }

    public static float UsualOvershoot(int ease) => (ease - FirstFamily) / 3 == Back ? BackOvershoot : 1;

    /// <param name="ease">The number of an <see cref="EaseKind"/>.</param>
    /// <param name="t">Share of the time.</param>
    /// <param name="overshoot">Of "back"; the height of "elastic"; the number of swings of "flash".</param>
    /// <param name="period">Length of a swing of "elastic", 0 = 0.3; how "flash" fades: 1 away, -1 in.</param>
    public static float At(int ease, float t, float overshoot, float period = 0)
    {
        t = Math.Clamp(t, 0, 1);
        if (ease == (int)EaseKind.Linear) return t;
        if (ease is < FirstFamily or > (int)EaseKind.InOutFlash) ease = (int)EaseKind.OutQuad;
        if (ease >= Flashes) return FlashAt(ease - Flashes, t, overshoot, period);

        var family = (ease - FirstFamily) / 3;
        switch ((Form)((ease - FirstFamily) % 3))
        {
            case Form.In:
                return SlowStart(family, t, overshoot, period, isHalf: false);
            case Form.Out:
                return 1 - SlowStart(family, 1 - t, overshoot, period, isHalf: false);
            default:
                return t < 0.5f
                    ? SlowStart(family, 2 * t, overshoot, period, isHalf: true) / 2
                    : 1 - SlowStart(family, 2 - 2 * t, overshoot, period, isHalf: true) / 2;
        }
    }

    private static float SlowStart(int family, float t, float overshoot, float period, bool isHalf) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => Elastic(t, overshoot, period > 0 ? period : isHalf ? 0.45f : 0.3f),
        Back => t * t * ((BackReach(overshoot, isHalf) + 1) * t - BackReach(overshoot, isHalf)),
        _ => 1 - Bounce(1 - t),
    };

    private static float BackReach(float overshoot, bool isHalf) => isHalf ? overshoot * 1.525f : overshoot;

    private static float Elastic(float t, float height, float period)
    {
        if (t is <= 0 or >= 1) return t;
        height = Math.Max(height, 1);
        var shift = period / MathF.Tau * MathF.Asin(1 / height);
        return -height * MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - shift) * MathF.Tau / period);
    }

    /// <summary>Falls and jumps up three times, each time lower.</summary>
    private static float Bounce(float t)
    {
        const float gravity = 7.5625f;
        const float fall = 1 / 2.75f;
        if (t < fall) return gravity * t * t;
        if (t < 2 * fall) return gravity * (t - 1.5f * fall) * (t - 1.5f * fall) + 0.75f;
        if (t < 2.5f * fall) return gravity * (t - 2.25f * fall) * (t - 2.25f * fall) + 0.9375f;
        return gravity * (t - 2.625f * fall) * (t - 2.625f * fall) + 0.984375f;
    }

    /// <summary>Swings to the end value and back. Its forms: even, and each swing like the quadratic eases.</summary>
    private static float FlashAt(int form, float t, float swings, float fading)
    {
        swings = Math.Max(swings, 1);
        var swing = Math.Max((int)MathF.Ceiling(t * swings), 1);
        var share = t * swings - (swing - 1);
        if (swing % 2 == 0) share = 1 - share;
        if (form > 0) share = At((int)EaseKind.InQuad - 1 + form, share, 1);
        var strength = fading > 0 ? 1 - fading * t : 1 + fading * (1 - t);
        return share * strength;
    }
}
