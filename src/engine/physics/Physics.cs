using System.Numerics;

namespace Engine;

/// <summary>Finds what a ray meets among the active colliders.</summary>
public static class Physics
{
    private static readonly Hit[] one = new Hit[1];

    /// <summary>The nearest meeting.</summary>
    /// <param name="mask">One bit for each layer that counts.</param>
    public static bool Ray(Vector3 from, Vector3 dir, out Hit hit, float length = float.MaxValue, int mask = -1)
    {
        var met = RayAll(from, dir, one, length, mask) > 0;
        hit = met ? one[0] : default;
        one[0] = default;
        return met;
    }

    /// <summary>The nearest meetings, as many as there is room for, nearest first.</summary>
    /// <returns>How many were written.</returns>
    public static int RayAll(Vector3 from, Vector3 dir, Hit[] into, float length = float.MaxValue, int mask = -1)
    {
        var direction = MathX.Normalize(dir);
        var count = 0;
        if (direction == Vector3.Zero) return 0;
        foreach (var collider in Collider.Active)
        {
            if (!collider.IsRunning || (mask & 1 << collider.Object.Layer) == 0) continue;
            if (!collider.Meets(from, direction, out var at) || at > length) continue;

            var place = count;
            while (place > 0 && into[place - 1].Distance > at) place--;
            if (place == into.Length) continue;
            count = Math.Min(count + 1, into.Length);
            for (var i = count - 1; i > place; i--) into[i] = into[i - 1];
            into[place] = new Hit(collider, from + direction * at, at);
        }
        return count;
    }
}
