using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Tells what exists, and ends it.</summary>
public static class Life
{
    /// <summary>The one test for "exists": set, and not destroyed or released.</summary>
    public static bool Alive([NotNullWhen(true)] this object? o) => o is IMortal mortal ? mortal.Exists : o != null;

    /// <summary>Ends an object with this frame, or after some seconds of game time. What is destroyed already stays so.</summary>
    public static void Destroy(EngineObject? o, float delay = 0)
    {
        if (o == null || o.IsDestroyed) return;
        if (delay > 0) DelayedCalls.Add(null, () => Destroy(o), delay, every: 0, realTime: false);
        else Destruction.Begin(o, now: false);
    }

    /// <summary>Ends an object inside this call.</summary>
    public static void DestroyNow(EngineObject? o)
    {
        if (o != null && !o.IsDestroyed) Destruction.Begin(o, now: true);
    }
}
