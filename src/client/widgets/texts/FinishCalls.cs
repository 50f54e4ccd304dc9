using Engine;
using zub.util;

/// <summary>The functions of scripts that hear when a text is all there.</summary>
internal sealed class FinishCalls
{
    private readonly List<LuaFunction> functions = [];

    public void Add(LuaFunction func)
    {
        if (!functions.Contains(func)) functions.Add(func);
    }

    public void Remove(LuaFunction func)
    {
        var at = functions.IndexOf(func);
        if (at < 0) return;
        functions[at].SafeDispose();
        functions.RemoveAt(at);
    }

    public void Clear()
    {
        foreach (var function in functions) function.SafeDispose();
        functions.Clear();
    }

    /// <summary>Tells the template's listeners, too. Whoever hears may take itself off the list, or begin the next text.</summary>
    public void Tell(UiEvent listeners)
    {
        listeners.Invoke();
        foreach (var function in functions.ToArray())
        {
            try
            {
                function.Run();
            }
            catch (LuaError failure)
            {
                LoggerHelper.Error("the end of a text: " + failure.Message, true);
            }
        }
    }
}
