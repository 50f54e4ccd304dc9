using static Engine.LuaApi;

namespace Engine;

/// <summary>Keeps a value of the scripts for native code until it is released. Live handles of one value are equal.</summary>
public abstract class LuaHandle : IDisposable, IMortal
{
    private readonly nint value;
    private bool released;

    /// <summary>Keeps what lies at that place of the stack.</summary>
    internal LuaHandle(LuaState state, int at)
    {
        State = state;
        value = lua_topointer(state.L, at);
        lua_pushvalue(state.L, at);
        Reference = luaL_ref(state.L, LUA_REGISTRYINDEX);
    }

    /// <summary>A handle of nothing, released from the start.</summary>
    internal LuaHandle(LuaState state)
    {
        State = state;
        released = true;
    }

    ~LuaHandle() => MainThread.Post(Dispose);

    /// <summary>Takes handles that are released later, in one go; null when no script runs any more.</summary>
    public static Action<LuaHandle>? ReleaseQueue { get; set; }

    bool IMortal.Exists => IsLive;

    internal LuaState State { get; }

    /// <summary>The value's place in the interpreter's registry.</summary>
    internal int Reference { get; }

    internal bool IsLive => !released && State.IsOpen;

    /// <summary>Releases at once.</summary>
    public void Dispose()
    {
        GC.SuppressFinalize(this);
        if (!IsLive) return;
        released = true;
        luaL_unref(State.L, LUA_REGISTRYINDEX, Reference);
    }

    /// <summary>Leaves the release to <see cref="ReleaseQueue"/>.</summary>
    public void SafeDispose() => ReleaseQueue?.Invoke(this);

    public override bool Equals(object? obj) =>
        ReferenceEquals(this, obj) || obj is LuaHandle other && other.value == value && other.State == State && IsLive && other.IsLive;

    public override int GetHashCode() => value.GetHashCode();

    /// <summary>Puts the value on the stack of its interpreter; nil when it is released.</summary>
    internal void Push(LuaState state)
    {
        if (!IsLive) lua_pushnil(state.L);
        else if (State == state) lua_rawgeti(state.L, LUA_REGISTRYINDEX, Reference);
        else throw new InvalidOperationException("A value of one interpreter cannot go to another.");
    }
}
