/*
 * Holds the callbacks that scripts add for each frame and passes timers on to the component's
 * delayed calls. Setting State drops the callbacks and timers of the previous interpreter before
 * the script "frames" runs with this looper.
 */
namespace Engine;

/// <summary>Runs the scripts' frame callbacks and timers.</summary>
public sealed class LuaLooper : Component
{
    private readonly List<Action?> calls = [];

    public LuaState? State
    {
        get;
        set
        {
            if (field == value) return;
            calls.Clear();
            CancelLater();
            field = value;
            value?.RunOwn("frames", this);
        }
    }

    [Lua]
    internal void AddCall(Action call) => calls.Add(call);

    /// <summary>Leaves a gap, since this may happen inside of the calls.</summary>
    [Lua]
    internal void RemoveCall(Action call)
    {
        var at = calls.IndexOf(call);
        if (at >= 0) calls[at] = null;
    }

    [Lua]
    internal void Ring(Action call, float seconds) => Later(call, seconds, Math.Max(seconds, 0.001f));

    [Lua]
    internal void StopRinging(Action call) => CancelLater(call);

    protected override void EachFrame()
    {
        // Gaps are closed only here, before the loop, so that no index shifts during the calls.
        calls.RemoveAll(static call => call == null);
        var count = calls.Count;
        // A call added meanwhile waits for the next frame: with 3 at the start, a fourth is not
        // reached. The smaller count also ends the loop when a call sets State and so empties the
        // list.
        for (var i = 0; i < Math.Min(count, calls.Count); i++) calls[i]?.Invoke();
    }
}
