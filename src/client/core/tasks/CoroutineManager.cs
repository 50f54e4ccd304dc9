using System.Collections;
using Async;
using Engine;

/// <summary>
/// Runs step routines for code that has no component of its own, and ends the tasks of what is waited for. It outlives
/// scenes and restarts.
/// </summary>
public sealed class CoroutineManager : Component
{
    private static CoroutineManager? instance;

    private readonly List<ITaskOperation> _operations = [];
    private readonly List<ITaskOperation> _callList = [];

    public static CoroutineManager Instance
    {
        get
        {
            if (instance.Alive()) return instance;
            var holder = new SceneObject("__CoroutineManager");
            holder.KeepAcrossScenes();
            return instance = holder.Add<CoroutineManager>();
        }
    }

    public Routine? CreateCoroutine(IEnumerator routine) => Run(routine);

    /// <summary>Gives the operation a task, which ends in the first frame in which the operation answers true.</summary>
    public void AddTask(ITaskOperation operation)
    {
        if (_operations.Contains(operation)) throw new ArgumentException("The operation is already waited for.");
        operation.TCS = new TaskCompletionSource<bool>();
        _operations.Add(operation);
    }

    protected override void EachFrame()
    {
        for (var i = 0; i < _operations.Count; i++)
        {
            if (IsDone(_operations[i])) _callList.Add(_operations[i]);
        }
        foreach (var done in _callList) _operations.Remove(done);
        foreach (var done in _callList) done.TCS!.TrySetResult(true);
        _callList.Clear();
    }

    /// <summary>A condition that fails is over, and its task tells why.</summary>
    private static bool IsDone(ITaskOperation operation)
    {
        try
        {
            return operation.Call();
        }
        catch (Exception error)
        {
            operation.TCS!.TrySetException(error);
            return true;
        }
    }
}
