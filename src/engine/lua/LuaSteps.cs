using System.Collections;

namespace Engine;

/// <summary>Runs the scripts' steps as routines of a component.</summary>
internal sealed class LuaSteps(Component host)
{
    [Lua]
    public void Run(Func<object?> step) => host.Run(Steps(step));

    /// <summary>What a task has found; null for a request, and for a task without a result.</summary>
    [Lua]
    public object? ResultOf(object? request)
    {
        if (request is not Task task) return null;
        task.GetAwaiter().GetResult();
        return task.GetType().GetProperty(nameof(Task<>.Result))?.GetValue(task) is { } result && result.GetType().IsPublic ? result : null;
    }

    /// <summary>A step gives what it waits for: seconds, a request, a task, or nothing for the next frame; at the end, false.</summary>
    private static IEnumerator Steps(Func<object?> step)
    {
        while (true)
        {
            var wait = step();
            if (wait is false) yield break;
            while (wait is Task { IsCompleted: false }) yield return null;
            if (wait is Task) continue;
            yield return wait is double seconds ? Wait.Seconds((float)seconds) : wait;
        }
    }
}
