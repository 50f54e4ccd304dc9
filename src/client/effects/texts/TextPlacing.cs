using System.Numerics;
using Engine;
using zub.config;

namespace zub.anim;

/// <summary>Finds a place for a new text among those that float already, as its style wants it.</summary>
internal static class TextPlacing
{
    private const int Tries = 20;

    private const int Scattered = 1, Replacing = 2, Stacked = 3;
    private const int InRing = 1, InRectangle = 2;

    /// <summary>Banners stand on each other rather than farther apart.</summary>
    private const float LongestBannerStep = 80;

    public static Vector3 Place<T>(NewColorTableConfig style, Vector3 birth, List<T> others, bool isBanner) where T : IPlacedText => style.floatMode switch
    {
        Scattered when style.random == InRing => birth + Ring(style.radius ?? [], birth, others),
        Scattered when style.random == InRectangle => birth + Rectangle(style.length ?? [], style.wide ?? [], birth, others),
        Replacing => Replace(birth, others),
        Stacked => Stack(style.floatVector ?? [], birth, others, isBanner),
        _ => birth,
    };

    /// <summary>0 points right, 90 up.</summary>
    public static Vector3 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector3(cos, sin, 0);
    }

    /// <summary>Moves a text aside until all of it is in the window; over a head at the edge it would be cut off.</summary>
    /// <param name="place">In the units of <paramref name="parent"/>, as <paramref name="width"/> is.</param>
    public static Vector3 InWindow(Transform parent, Vector3 place, float width)
    {
        if (CameraManager.UICamera is not { } ui) return place;
        var left = parent.PointToLocal(ui.ViewportToWorld(Vector3.Zero)).X + width / 2;
        var right = parent.PointToLocal(ui.ViewportToWorld(Vector3.UnitX)).X - width / 2;
        return left < right ? place with { X = Math.Clamp(place.X, left, right) } : place;
    }

    /// <summary>The try that comes nobody near, or the one that keeps most distance.</summary>
    private static Vector3 Ring<T>(float[] radius, Vector3 birth, List<T> others) where T : IPlacedText
    {
        if (radius is not [var outer, var inner, var least, ..]) return Vector3.Zero;
        var (best, most) = (Vector3.Zero, 0f);
        for (var i = 0; i < Tries; i++)
        {
            var candidate = Direction(Rand.Range(0, 360)) * Drawn(inner * 1000, outer * 1000);
            var nearest = least;
            foreach (var other in others) nearest = Math.Min(nearest, Vector3.Distance(birth + candidate, other.showPos));
            if (nearest >= least) return candidate;
            if (nearest > most) (best, most) = (candidate, nearest);
        }
        return best;
    }

    /// <summary>The try that comes nobody near. The first ones are close to the middle, the last ones anywhere.</summary>
    private static Vector3 Rectangle<T>(float[] length, float[] wide, Vector3 birth, List<T> others) where T : IPlacedText
    {
        if (length is not [var widest, var narrowest, var gapX, ..] || wide is not [var highest, var lowest, var gapY, ..]) return Vector3.Zero;
        var candidate = Vector3.Zero;
        for (var i = 1; i <= Tries; i++)
        {
            candidate = new Vector3(Aside(widest, narrowest, i), Aside(highest, lowest, i), 0);
            if (IsFree(birth + candidate, gapX, gapY, others)) break;
        }
        return candidate;
    }

    private static float Aside(float most, float least, int attempt) => Drawn(least * 500, float.Lerp(least, most, (float)attempt / Tries) * 500) * Sign();

    private static bool IsFree<T>(Vector3 place, float gapX, float gapY, List<T> others) where T : IPlacedText
    {
        foreach (var other in others)
        {
            var way = Vector3.Abs(place - other.showPos);
            if (way.X < gapX || way.Y < gapY) return false;
        }
        return true;
    }

    private static Vector3 Replace<T>(Vector3 birth, List<T> others) where T : IPlacedText
    {
        foreach (var other in others)
        {
            if (IsSame(other.showPos, birth)) other.Stop();
        }
        return birth;
    }

    /// <summary>One step beyond the farthest text that began at the same place.</summary>
    private static Vector3 Stack<T>(float[] step, Vector3 birth, List<T> others, bool isBanner) where T : IPlacedText
    {
        if (step is not [var angle, var distance, ..]) return birth;
        var (farthest, place) = (-1f, birth);
        foreach (var other in others)
        {
            var way = Vector3.Distance(other.showPos, other.birthPos);
            if (IsSame(other.birthPos, birth) && way > farthest) (farthest, place) = (way, other.showPos);
        }
        return farthest < 0 || isBanner && distance > LongestBannerStep ? place : place + Direction(angle) * distance;
    }

    private static bool IsSame(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f;

    /// <summary>In whole thousandths.</summary>
    private static float Drawn(float from, float below) => Rand.Range((int)MathF.Round(from), (int)MathF.Round(below)) / 1000f;

    private static int Sign() => Rand.Range(0, 2) == 0 ? -1 : 1;
}
