using static Engine.LuaApi;

namespace Engine;

/// <summary>The functions that native code holds as callbacks: one handle for each as long as any delegate uses it.</summary>
public sealed partial class LuaState
{
    private readonly Dictionary<nint, WeakReference<LuaFunction>> callbacks = [];
    private int mostCallbacks = 256;

    internal LuaFunction Callback(int at)
    {
        var place = lua_topointer(L, at);
        if (callbacks.TryGetValue(place, out var known) && known.TryGetTarget(out var function) && function.IsLive) return function;

        if (callbacks.Count >= mostCallbacks) ForgetUnused();
        function = new LuaFunction(this, at);
        callbacks[place] = new(function);
        return function;
    }

    private void ForgetUnused()
    {
        foreach (var (place, callback) in callbacks)
        {
            if (!callback.TryGetTarget(out _)) callbacks.Remove(place);
        }
        mostCallbacks = Math.Max(256, callbacks.Count * 2);
    }
}
