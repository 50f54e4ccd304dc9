/*
 * Draws numbers and points from the runtime's shared generator, without a seed.
 */
using System.Numerics;

namespace Engine;

/// <summary>Chance.</summary>
public static class Rand
{
    public static int Range(int from, int below) => below > from ? Random.Shared.Next(from, below) : from;

    public static float Range(float from, float to) => from + (to - from) * Random.Shared.NextSingle();

    public static Vector3 InSphere()
    {
        Vector3 point;
        // Points of the cube outside the unit ball are drawn again, which keeps the rest evenly
        // spread.
        do point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
        while (point.LengthSquared() > 1);
        return point;
    }
}
