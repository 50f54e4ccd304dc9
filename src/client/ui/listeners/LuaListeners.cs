using Engine;

namespace uiext;

/// <summary>Functions of scripts that hear of one thing. One that fails does not keep the others from hearing.</summary>
internal sealed class LuaListeners
{
    /// <summary>Replaced at every change, so that listeners may come and go while all are called.</summary>
    private LuaFunction[] functions = [];

    public void Add(LuaFunction? function)
    {
        if (function.Alive() && !functions.Contains(function)) functions = [.. functions, function];
    }

    public void Remove(LuaFunction? function)
    {
        var at = Array.IndexOf(functions, function);
        if (at < 0) return;
        functions[at].SafeDispose();
        functions = [.. functions[..at], .. functions[(at + 1)..]];
    }

    public void Clear()
    {
        foreach (var function in functions) function.SafeDispose();
        functions = [];
    }

    public void Tell(params object?[] arguments)
    {
        foreach (var function in functions) function.Run(arguments);
    }
}
