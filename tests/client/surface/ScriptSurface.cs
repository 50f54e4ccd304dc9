using Engine;
using Teskor;
using zub;
using zub.util;

namespace Client.Tests.surface;

/// <summary>The client's interpreter with <c>U</c> for <see cref="LuaUtil"/>, and <c>line(...)</c>, which writes values in one line,
/// numbers with two decimal places.</summary>
[Collection("engine")]
public abstract class ScriptSurface : IDisposable
{
    private protected ScriptSurface()
    {
        State = new SceneObject("scripts").Add<LuaManager>().luaState!;
        State.DoString("""
            U = Teskor.LuaUtil
            log = {}
            function add(...) log[#log + 1] = line(...) end
            function line(...)
                local texts = {}
                for i = 1, select('#', ...) do
                    local value = select(i, ...)
                    if type(value) == 'number' then value = math.floor(value * 100 + 0.5) / 100 end
                    texts[i] = tostring(value)
                end
                return table.concat(texts, ' ')
            end
            """);
    }

    private protected Headless Frames { get; } = new();

    private protected LuaState State { get; }

    /// <summary>What the scripts have noted with <c>add(...)</c>.</summary>
    private protected string Log => Run("table.concat(log, ', ')");

    public virtual void Dispose()
    {
        LuaMessenger.Cleanup();
        Messenger.Cleanup();
        TimerManager2.Reset();
        Frames.Dispose();
    }

    private protected string Run(string expression) => (string)State.DoString($"return line({expression})")[0]!;

    /// <summary>What stays when a call fails: the message without its place.</summary>
    private protected string Failure(string call) =>
        (string)State.DoString($"local fine, message = pcall(function() return {call} end)  return fine and 'no error' or tostring(message)")[0]!;
}
