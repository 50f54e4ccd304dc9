using System.Numerics;

namespace Engine;

/// <summary>What the screen has shown in the time that a hand takes, so that a press counts for what it was meant for.</summary>
internal sealed class Glances
{
    /// <summary>The oldest first, which is the one that the next press goes by.</summary>
    private readonly List<Glance> glances = [];

    /// <summary>Until then the oldest one stays: further taps of a hasty hand go by what the first one went by.</summary>
    private double keptUntil;

    private static double Now => Clock.Exact(real: true);

    /// <summary>Notes what the screen shows now.</summary>
    public void Take(float handSeconds)
    {
        var first = Now < keptUntil ? 1 : 0;
        Glance? free = null;
        while (glances.Count > first + 1 && Now - glances[first + 1].At >= handSeconds)
        {
            free = glances[first];
            glances.RemoveAt(first);
        }
        free ??= new Glance();
        free.At = Now;
        free.Parts.Clear();
        foreach (var canvas in Canvas.InUse) canvas.Look(free.Parts);
        glances.Add(free);
    }

    /// <summary>What a press was meant for that falls on this place, where <paramref name="top"/> lies by now.</summary>
    public Aim AimAt(Vector2 place, SceneObject? top, float handSeconds)
    {
        if (Then(handSeconds) is not { } then) return default;
        var way = PlaceOf(top, then) - PlaceOf(top, glances[^1].Parts) ?? default;
        return new Aim(TopAt(place, then), TopAt(place + way, then));
    }

    public bool Show(SceneObject part, float handSeconds) => Then(handSeconds) is { } then && PlaceOf(part, then) != null;

    public void Clear() => glances.Clear();

    /// <summary>A tap was refused. It keeps the oldest glance once, so that nobody who taps on and on waits for long.</summary>
    public void Keep(float handSeconds)
    {
        if (Now >= keptUntil) keptUntil = Now + handSeconds;
    }

    /// <summary>What could be pressed when the player decided; null when nothing was there to be seen.</summary>
    private List<SeenPart>? Then(float handSeconds) => glances.Count > 0 && Now - glances[0].At >= handSeconds ? glances[0].Parts : null;

    private static Vector2? PlaceOf(SceneObject? part, List<SeenPart> parts)
    {
        foreach (var seen in parts)
        {
            if (seen.Hit.Object == part) return seen.Area.Center;
        }
        return null;
    }

    private static SceneObject? TopAt(Vector2 place, List<SeenPart> parts)
    {
        if (!new Rect(0, 0, Screen.Width, Screen.Height).Contains(place)) return null;
        HitRecord top = default;
        foreach (var seen in parts)
        {
            if (seen.Area.Contains(place) && (top.Object == null || EventSystem.Compare(seen.Hit, top) < 0) && seen.Takes(place)) top = seen.Hit;
        }
        return top.Object;
    }

    private sealed class Glance
    {
        public double At { get; set; }

        public List<SeenPart> Parts { get; } = [];
    }
}
