using Engine;

namespace zub;

/// <summary>
/// The functions of scripts that listen to one event, each once. While the event is raised, whoever comes still hears it,
/// whoever goes no longer does, and nobody is passed over for that.
/// </summary>
internal sealed class LuaEventListeners
{
    private readonly List<LuaFunction> functions = [];

    /// <summary>Those that went while the event was raised. One that comes back at once has its old place.</summary>
    private readonly HashSet<LuaFunction> gone = [];

    /// <summary>A listener may raise the event again.</summary>
    private int running;

    public void Add(LuaFunction function)
    {
        if (!gone.Remove(function) && !functions.Contains(function)) functions.Add(function);
    }

    public void Remove(LuaFunction function)
    {
        if (running == 0) functions.Remove(function);
        else if (functions.Contains(function)) gone.Add(function);
    }

    /// <summary>Answers with the last result that is not nil.</summary>
    /// <param name="whenFailed">Gets the error of a listener, and the others still hear. Without it the error ends the event.</param>
    public object? Call(object?[] args, Action<Exception>? whenFailed = null)
    {
        object? answer = null;
        running++;
        try
        {
            for (var i = 0; i < functions.Count; i++)
            {
                if (!gone.Contains(functions[i])) answer = Call(functions[i], args, whenFailed) ?? answer;
            }
        }
        finally
        {
            if (--running == 0 && gone.Count > 0)
            {
                functions.RemoveAll(gone.Contains);
                gone.Clear();
            }
        }
        return answer;
    }

    private static object? Call(LuaFunction function, object?[] args, Action<Exception>? whenFailed)
    {
        try
        {
            return function.Call(args);
        }
        catch (Exception failure) when (whenFailed != null)
        {
            whenFailed(failure);
            return null;
        }
    }
}
