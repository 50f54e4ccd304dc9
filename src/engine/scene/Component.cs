using System.Collections;

namespace Engine;

/// <summary>Gives a scene object its looks and behaviour.</summary>
public abstract class Component : EngineObject
{
    private bool enabled = true;
    private bool created;
    private bool started;
    private int firstEnabledFrame;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>The name of its object.</summary>
    public override string Name
    {
        get => Object?.Name ?? "";
        set => Object.Name = value;
    }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Object != null && !IsGone) Refresh(false);
        }
    }

    /// <summary>Counts the times this component was switched on; frame lists know by it which of their entries hold.</summary>
    internal int Activation { get; private set; }

    /// <summary>Whether its frame callbacks and routines run.</summary>
    internal bool IsRunning { get; private set; }

    /// <summary>Whether <see cref="WhenEnabled"/> ran last, and not <see cref="WhenDisabled"/>.</summary>
    internal bool IsOn { get; private set; }

    internal bool IsDueToStart => !started && firstEnabledFrame < Clock.Frame;

    internal bool HasStarted => started;

    /// <summary>Enabled, not destroyed, and its object active in the tree.</summary>
    public virtual bool IsActive() => enabled && !IsGone && Object.ActiveInTree;

    /// <summary>
    /// Runs a routine up to its first wait and then on, frame by frame, until it ends or this component is switched off.
    /// </summary>
    public Routine? Run(IEnumerator steps)
    {
        if (IsRunning || IsInCreation && IsActive()) return Routines.Start(this, steps);
        Log.Warn($"A routine was not started: {Name} ({GetType().Name}) is not active.");
        return null;
    }

    public void Stop(Routine? r)
    {
        if (r?.Owner == this) r.End();
    }

    public void StopAll() => Routines.EndAll(this);

    /// <summary>
    /// Calls after some seconds of game time, and again in an interval if one is given; also while the object is
    /// inactive, until it is cancelled or this component destroyed.
    /// </summary>
    public void Later(Action call, float seconds, float every = 0, bool realTime = false) =>
        DelayedCalls.Add(this, call, seconds, every, realTime);

    public void CancelLater(Action? call = null) => DelayedCalls.Cancel(this, call);

    protected virtual void WhenCreated()
    {
    }

    protected virtual void WhenEnabled()
    {
    }

    protected virtual void WhenStarted()
    {
    }

    protected virtual void EachFrame()
    {
    }

    protected virtual void EachLateFrame()
    {
    }

    protected virtual void WhenDisabled()
    {
    }

    protected virtual void WhenDestroyed()
    {
    }

    protected virtual void WhenPaused(bool paused)
    {
    }

    protected virtual void WhenGui()
    {
    }

    protected virtual void BeforeCull()
    {
    }

    protected virtual void BeforeRender()
    {
    }

    protected virtual void AfterRender()
    {
    }

    private bool IsInCreation { get; set; }

    internal void Attach(SceneObject to) => Object = to;

    internal void RunFrame() => EachFrame();

    internal void RunLateFrame() => EachLateFrame();

    internal void RunGui() => WhenGui();

    internal void RunPaused(bool paused) => WhenPaused(paused);

    internal void RunBeforeCull() => BeforeCull();

    internal void RunBeforeRender() => BeforeRender();

    internal void RunAfterRender() => AfterRender();

    internal void RunStarted()
    {
        started = true;
        WhenStarted();
    }

    /// <summary>Runs <see cref="WhenCreated"/> if it has not run; an error reaches only a caller that asks for it.</summary>
    internal void Create(bool raise)
    {
        if (created || !Object.ActiveInTree || IsGone) return;
        created = true;
        IsInCreation = true;
        try
        {
            WhenCreated();
        }
        catch (Exception failure) when (!raise)
        {
            Log.Exception(failure);
        }
        finally
        {
            IsInCreation = false;
        }
    }

    /// <summary>Switches on or off what its own flag and its object's activity ask for.</summary>
    internal void Refresh(bool raise)
    {
        if (Object.IsTemplate) return;
        var on = IsActiveInTree;
        if (on && !created) Create(raise);
        if (on == IsOn || on != IsActiveInTree) return;
        if (on) SwitchOn();
        else SwitchOff();
    }

    /// <summary>Ends frame callbacks and routine steps while the tree waits for its end, without a callback.</summary>
    internal void Suspend() => IsRunning = false;

    internal void Resume()
    {
        if (IsOn && !IsRunning && !IsGone) Enter();
    }

    /// <summary>The immediate half of the destruction of a component alone.</summary>
    internal void Leave()
    {
        Object.Remove(this);
        IsGone = true;
        IsRunning = false;
    }

    /// <summary>The first half of the last callbacks. While they run, the component exists.</summary>
    internal void EndActivity()
    {
        IsGone = false;
        if (IsOn) SwitchOff();
    }

    /// <summary>The second half.</summary>
    internal void End()
    {
        EndActivity();
        StopAll();
        DelayedCalls.Cancel(this, null);
        if (created)
        {
            created = false;
            try
            {
                WhenDestroyed();
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
        IsGone = true;
    }

    private bool IsActiveInTree => enabled && !IsGone && Object.ActiveInTree;

    private void SwitchOn()
    {
        IsOn = true;
        if (firstEnabledFrame == 0 && !started) firstEnabledFrame = Clock.Frame;
        Enter();
        try
        {
            WhenEnabled();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }

    private void Enter()
    {
        IsRunning = true;
        Activation++;
        FrameSteps.Enter(this);
    }

    private void SwitchOff()
    {
        IsOn = false;
        IsRunning = false;
        try
        {
            WhenDisabled();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
        if (!IsOn) StopAll();
    }
}
