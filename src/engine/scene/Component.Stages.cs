namespace Engine;

/// <summary>How the engine leads a component through its life.</summary>
public abstract partial class Component
{
    private bool isCreated;
    private int firstOnFrame = -1;

    internal ComponentKind ComponentKind { get; private set; } = null!;

    /// <summary>Whether <see cref="WhenEnabled"/> ran last, and not <see cref="WhenDisabled"/>.</summary>
    internal bool IsOn { get; private set; }

    /// <summary>Whether it is on and no part of a destroyed tree: it gets frames, routine steps and input, and is drawn.</summary>
    internal bool IsRunning { get; private set; }

    /// <summary>Counts how often it began to run; frame lists know by it which of their entries hold.</summary>
    internal int Activation { get; private set; }

    internal bool HasStarted { get; private set; }

    internal bool IsDueToStart => !HasStarted && firstOnFrame < Clock.Frame;

    /// <summary>The running routines and waiting calls, so that a component without any ends quickly.</summary>
    internal int PendingCount { get; set; }

    internal void RunStarted()
    {
        HasStarted = true;
        WhenStarted();
    }

    internal void RunFrame() => EachFrame();

    internal void RunGuidance() => EachGuidance();

    internal void RunMovement() => EachMovement();

    internal void RunCorrection() => EachCorrection();

    internal void RunLateFrame() => EachLateFrame();

    internal void RunEmission() => EachEmission();

    internal void RunGui() => WhenGui();

    internal void RunPaused(bool paused) => WhenPaused(paused);

    internal void RunBeforeCull() => BeforeCull();

    internal void RunBeforeRender() => BeforeRender();

    internal void RunAfterRender() => AfterRender();

    internal void Attach(SceneObject to)
    {
        Object = to;
        ComponentKind = ComponentKind.Of(GetType());
    }

    /// <summary>Runs <see cref="WhenCreated"/> once its object is active; an error reaches only a caller that asks for it.</summary>
    internal void Create(bool raise)
    {
        if (isCreated || IsDestroyed || !Object.ActiveInTree) return;
        isCreated = true;
        try
        {
            WhenCreated();
        }
        catch (Exception failure) when (!raise || failure is NullReferenceException)
        {
            if (raise) throw Explained(failure);
            LogFailure(failure);
        }
    }

    /// <summary>Logs an error of one of its callbacks.</summary>
    internal void LogFailure(Exception failure) => Log.Exception(Explained(failure));

    /// <summary>Switches on or off as its own flag and its object's activity ask for.</summary>
    internal void FollowActivity()
    {
        if (!isCreated || IsDestroyed) return;
        var on = enabled && Object.ActiveInTree;
        if (on && !IsOn) SwitchOn();
        else if (!on && IsOn) SwitchOff();
        else if (!on) StopAll();
    }

    /// <summary>Follows its object into a destroyed tree, which runs no more, or out of it in time.</summary>
    internal void FollowSuspension()
    {
        if (Object.IsSuspended) IsRunning = false;
        else if (IsOn && !IsRunning) BeginToRun();
    }

    /// <summary>The immediate half of the destruction of a component alone.</summary>
    internal void Leave()
    {
        Stage = LifeStage.Destroyed;
        IsRunning = false;
        Object.Remove(this);
    }

    internal void End()
    {
        Stage = LifeStage.Ending;
        EndActivity();
        EndLife();
        Stage = LifeStage.Ended;
    }

    internal void EndActivity()
    {
        if (IsOn) SwitchOff();
    }

    internal void EndLife()
    {
        StopAll();
        CancelLater();
        if (!isCreated) return;
        try
        {
            WhenDestroyed();
        }
        catch (Exception failure)
        {
            LogFailure(failure);
        }
    }

    /// <summary>A bare null reference says nothing to authors of templates: mostly their object has not all that a component needs.</summary>
    private Exception Explained(Exception failure)
    {
        if (failure is not NullReferenceException) return failure;
        var path = "";
        for (var at = Transform; at != null; at = at.Parent) path = "/" + at.Object.Name + path;
        return new InvalidOperationException($"{GetType().Name} misses something at {path}: another component, a part or a reference", failure);
    }

    private void SwitchOn()
    {
        IsOn = true;
        if (firstOnFrame < 0) firstOnFrame = Clock.Frame;
        if (!Object.IsSuspended) BeginToRun();
        try
        {
            WhenEnabled();
        }
        catch (Exception failure)
        {
            LogFailure(failure);
        }
    }

    private void BeginToRun()
    {
        IsRunning = true;
        Activation++;
        FrameSteps.Enter(this);
    }

    private void SwitchOff()
    {
        IsOn = IsRunning = false;
        var ended = Activation;
        try
        {
            WhenDisabled();
        }
        catch (Exception failure)
        {
            LogFailure(failure);
        }
        Routines.EndAll(this, ended);
    }
}
