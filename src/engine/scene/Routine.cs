using System.Collections;

namespace Engine;

/// <summary>A method that runs in steps, frame by frame, as long as its component is on.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> calls = new();
    private readonly int activation;
    private object? wait;
    private int waitsSince;
    private double dueAt;
    private bool isStepping;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        activation = owner.Activation;
        calls.Push(steps);
    }

    public bool Done { get; private set; }

    /// <summary>What ended it, if it did not end well.</summary>
    public Exception? Failure { get; private set; }

    internal Component Owner { get; }

    internal bool WaitsForFrameEnd => wait == Wait.FrameEnd;

    internal bool IsReady => wait switch
    {
        null => waitsSince < Clock.Frame,
        Wait.Pause => waitsSince < Clock.Frame && Clock.HasPassed(dueAt, real: false),
        IRequest request => request.Done,
        Routine other => other.Done,
        _ => false,
    };

    internal bool BelongsTo(Component owner, int upTo) => Owner == owner && activation <= upTo;

    /// <summary>Runs to the next wait that is not over yet.</summary>
    internal void Step()
    {
        isStepping = true;
        var waits = false;
        try
        {
            while (!waits && !Done && calls.TryPeek(out var steps))
            {
                if (!steps.MoveNext()) (calls.Pop() as IDisposable)?.Dispose();
                else if (steps.Current is IEnumerator inner) calls.Push(inner);
                else waits = Begin(steps.Current);
            }
        }
        catch (Exception failure)
        {
            Failure = failure;
            Log.Exception(failure);
        }
        isStepping = false;
        if (!waits || Done) Finish();
    }

    /// <summary>Steps once for every fixed step that passed since the frame in which it began to wait.</summary>
    internal void StepFixed()
    {
        if (waitsSince == Clock.Frame) return;
        for (var i = 0; i < Clock.FixedSteps && wait == Wait.FixedStep && !Done && Owner.IsRunning; i++) Step();
    }

    /// <summary>Ends early; from within its own step it finishes that step first.</summary>
    internal void End()
    {
        if (Done) return;
        Done = true;
        if (!isStepping) Finish();
    }

    /// <summary>False when the wait is over already, so that the routine goes on at once.</summary>
    private bool Begin(object? what)
    {
        waitsSince = Clock.Frame;
        wait = what is Wait.Pause or IRequest or Routine || what == Wait.FrameEnd || what == Wait.FixedStep ? what : null;
        if (what is Wait.Pause pause) dueAt = Clock.Exact(real: false) + pause.Seconds;
        return what is not (IRequest or Routine) || !IsReady;
    }

    /// <summary>Runs the finally blocks that are still open, the innermost first.</summary>
    private void Finish()
    {
        Done = true;
        Owner.PendingCount--;
        while (calls.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
    }
}
