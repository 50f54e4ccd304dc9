using System.Collections;

namespace Engine;

/// <summary>Gives a scene object its looks and behaviour.</summary>
public abstract partial class Component : EngineObject
{
    private bool enabled = true;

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
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            if (Object != null) FollowActivity();
        }
    }

    /// <summary>Enabled, not destroyed, and its object active in the tree.</summary>
    public virtual bool IsActive() => enabled && !IsGone && Object.ActiveInTree;

    /// <summary>
    /// Whether routines and sounds may begin here: it is active and not about to end. Others may ask for them before it
    /// has heard itself that it is enabled.
    /// </summary>
    internal bool MayBegin => enabled && !IsDestroyed && Object is { IsTemplate: false, ActiveInTree: true };

    /// <summary>
    /// Runs a routine up to its first wait and then on, frame by frame, until it ends or this component is switched off.
    /// </summary>
    public Routine? Run(IEnumerator steps)
    {
        if (MayBegin) return Routines.Start(this, steps);
        Log.Warn($"A routine was not started: {Name} ({GetType().Name}) is not active.");
        return null;
    }

    public void Stop(Routine? r)
    {
        if (r?.Owner == this) r.End();
    }

    public void StopAll() => Routines.EndAll(this, Activation);

    /// <summary>
    /// Calls after some seconds of game time, and again in an interval if one is given; also while the object is
    /// inactive, until it is cancelled or this component destroyed.
    /// </summary>
    public void Later(Action call, float seconds, float every = 0, bool realTime = false)
    {
        if (!IsDestroyed) DelayedCalls.Add(this, call, seconds, every, realTime);
    }

    /// <summary>Cancels one delayed call, or all of this component.</summary>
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

    /// <summary>
    /// After all frame callbacks, routines and tweens, before <see cref="EachMovement"/>: for what says how others move,
    /// and for corrections to take back what they did to the last pose.
    /// </summary>
    private protected virtual void EachGuidance()
    {
    }

    /// <summary>For what the engine itself moves.</summary>
    private protected virtual void EachMovement()
    {
    }

    /// <summary>For what corrects or follows a pose that is finished otherwise.</summary>
    private protected virtual void EachCorrection()
    {
    }

    protected virtual void EachLateFrame()
    {
    }

    /// <summary>After the interface's layout, when everything is where this frame shows it: for particles.</summary>
    private protected virtual void EachEmission()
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
}
