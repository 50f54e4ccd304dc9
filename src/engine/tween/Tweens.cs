namespace Engine;

/// <summary>Makes tweens, moves them each frame, older ones first, and ends them by target or id.</summary>
public static class Tweens
{
    private static readonly List<Tween> running = [];

    internal static int Count => running.Count;

    internal static IReadOnlyList<Tween> Running => running;

    /// <summary>Changes a value of type float, Vector2, Vector3, Color or Quaternion. It is read when the tween first moves.</summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T end, float seconds) => Add(new ValueTween<T>(get, set, end, seconds));

    /// <summary>Ends the tweens of a target or with an id, also those inside sequences.</summary>
    public static void Kill(object targetOrId, bool complete = false)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (!running[i].IsPart) running[i].KillMatching(targetOrId, complete);
        }
    }

    /// <summary>Whether something is on its way to another pose. What moves for ever is not.</summary>
    public static bool IsOnItsWay(object target)
    {
        foreach (var tween in running)
        {
            if (!tween.IsPart && tween.Brings(target)) return true;
        }
        return false;
    }

    /// <summary>
    /// Ends the tweens of an object and of all that lies below it, without a call. They leave what they show at their end,
    /// and those that go on for ever what was there at their start.
    /// </summary>
    public static void Settle(SceneObject tree)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].IsPart) continue;
            try
            {
                running[i].SettleIn(tree.Transform);
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
                running[i].Kill();
            }
        }
    }

    /// <summary>The share of the change after <paramref name="t"/> seconds of <paramref name="duration"/>.</summary>
    public static float Ease(int ease, float t, float duration, float overshoot = 1, float period = 0) =>
        Eases.At(ease, duration > 0 ? t / duration : 1, overshoot, duration > 0 ? period / duration : 0);

    internal static T Add<T>(T tween)
        where T : Tween
    {
        running.Add(tween);
        return tween;
    }

    internal static void Step()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].IsPart) continue;
            try
            {
                running[i].Step();
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
                running[i].Kill();
            }
        }
        running.RemoveAll(static tween => tween.IsOver || tween.IsPart);
    }

    internal static void Reset() => running.Clear();
}
