using System.Numerics;
using Engine;

namespace zub;

/// <summary>How far a shaking thing is off its place, from the start (0) to the end (1) of the shake.</summary>
public static class ShakeHelper
{
    public static Vector3 GetPos(float percent, Vector3 positionShake, bool noise, int cycleCount, float decay) =>
        noise ? CalNoise(positionShake, percent, cycleCount, decay) : Cal(positionShake, percent, cycleCount, decay);

    public static Vector3 GetRot(float percent, Vector3 angleShake, bool noise, int cycleCount, float decay) =>
        GetPos(percent, angleShake, noise, cycleCount, decay);

    /// <summary>Swings out and back, each time to the other side and weaker by the share <paramref name="decay"/>.</summary>
    public static Vector3 Cal(Vector3 point, float percent, int cycleCount, float decay)
    {
        var (swing, share) = SwingAt(percent, cycleCount);
        return swing >= cycleCount ? Vector3.Zero : point * Strength(swing, decay) * (1 - MathF.Abs(2 * share - 1));
    }

    /// <summary>Like <see cref="Cal"/>, but each axis trembles along a noise of its own.</summary>
    public static Vector3 CalNoise(Vector3 point, float percent, int cycleCount, float decay)
    {
        if (percent >= 1) return Vector3.Zero;
        var (swing, share) = SwingAt(percent, cycleCount);
        var at = swing + share;
        return point * Strength(swing, decay) * new Vector3(getNoise(at, 0), getNoise(0, at), getNoise(at, at));
    }

    /// <summary>From -1 to 1.</summary>
    public static float getNoise(float x, float y) => (MathX.Noise(x, y) - 0.5f) * 2;

    private static (int Swing, float Share) SwingAt(float percent, int cycleCount)
    {
        var at = Math.Max(percent, 0) * cycleCount;
        return ((int)at, at - (int)at);
    }

    private static float Strength(int swing, float decay) => MathF.Pow(1 - decay, swing) * (swing % 2 == 0 ? 1 : -1);
}
