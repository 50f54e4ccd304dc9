using System.Collections;

namespace Engine;

/// <summary>Runs the scripts' steps as routines of a component.</summary>
internal sealed class LuaSteps(Component host)
{
    [Lua]
    public void Run(Func<object?> step) => host.Run(Steps(step));

    /// <summary>A step gives what it waits for: seconds, a request, or nothing for the next frame; at the end, false.</summary>
    private static IEnumerator Steps(Func<object?> step)
    {
        while (true)
        {
            var wait = step();
            if (wait is false) yield break;
            yield return wait is double seconds ? Wait.Seconds((float)seconds) : wait;
        }
    }
}
