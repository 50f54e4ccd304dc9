/*
 * Checks waiting and delayed calls of TaskHelper and the job queue of RunOnThread, with frames
 * that the test drives itself. Clock.Scale is static, so Dispose sets it back to 1 before the
 * engine goes.
 */
using Client.Tests.res;
using Engine;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class TaskTests : IDisposable
{
    private readonly Headless frames = new();

    public void Dispose()
    {
        Clock.Scale = 1;
        frames.Dispose();
    }

    [Fact]
    public void Waiting_ends_in_the_frame_in_which_the_condition_holds()
    {
        var isReady = false;
        var ready = TaskHelper.WaitForTask(() => isReady);
        // A condition that throws makes its own task fail and leaves the frames and the other wait
        // alone.
        var failed = TaskHelper.WaitForTask(() => throw new InvalidOperationException());
        var called = 0;
        TaskHelper.CallSecond(0.5f, () => called++);
        Runner.Ticks(2, 0.1f);
        Assert.False(ready.IsCompleted);
        Assert.True(failed.IsFaulted);
        isReady = true;
        // With scale 0 frames still run, so the condition is noticed, but the delayed call stays
        // at 0.2 of its 0.5 seconds.
        Clock.Scale = 0;
        Runner.Ticks(10, 0.1f);
        Assert.Equal((true, 0), (ready.IsCompleted, called));
        Clock.Scale = 1;
        // Another 0.5 scaled seconds bring the delay to 0.7, past its end.
        Runner.Ticks(5, 0.1f);
        Assert.Equal(1, called);
    }

    [Fact]
    public void Jobs_run_one_after_the_other_first_on_a_thread_then_in_a_frame()
    {
        var log = new List<string>();
        var main = Environment.CurrentManagedThreadId;
        var runner = new SceneObject().Add<RunOnThread>();
        foreach (var name in (string[])["a", "b", "c"])
        {
            runner.Add(_ => Work(name), _ => log.Add($"{name} {Environment.CurrentManagedThreadId == main}"), name);
        }
        // Two entries per job. Job b throws after its first entry, yet its second step and job c
        // must still follow.
        Store.Until(() => log.Count == 6);
        Assert.Equal(["a False", "a True", "b False", "b True", "c False", "c True"], log);

        void Work(string name)
        {
            log.Add($"{name} {Environment.CurrentManagedThreadId == main}");
            if (name == "b") throw new InvalidOperationException();
        }
    }
}
