using Async;

/// <summary>Lets code on the main thread wait for a condition or for some seconds of game time.</summary>
public static class TaskHelper
{
    public static Task WaitForTask(Func<bool> doFunc) => Wait(new XTaskOperation { Func = doFunc });

    public static Task WaitForSecond(float second) => Wait(new XTaskWaitTime { Delay = second });

    public static async void CallSecond(float second, Action? action)
    {
        await WaitForSecond(second);
        action?.Invoke();
    }

    private static Task Wait(ITaskOperation operation)
    {
        CoroutineManager.Instance.AddTask(operation);
        return operation.TCS!.Task;
    }
}
