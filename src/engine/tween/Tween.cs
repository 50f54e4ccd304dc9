using System.Numerics;

namespace Engine;

/// <summary>
/// A change that plays by itself from the frame after its making on. Every call on a tween that is over does nothing.
/// </summary>
public abstract class Tween
{
    /// <summary>So much of the first frame counts at most, so that a long load does not swallow the movement.</summary>
    private const float LongestFirstStep = 1 / 30f;

    private readonly int madeIn = Clock.Frame;

    private double elapsed;
    private float delay;
    private int loops = 1;
    private bool backAndForth;
    private bool realTime;
    private bool hasMoved;
    private bool isPaused;
    private object? id;
    private EngineObject? target;
    private Action? started;
    private Action? updated;
    private Action? done;

    public bool IsRunning => !IsOver && !isPaused;

    /// <summary>Finished, killed, or its target is gone.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Set once a sequence plays this tween.</summary>
    internal bool IsPart { get; set; }

    /// <summary>Seconds with the delay and all laps.</summary>
    internal double Length => loops < 0 ? double.PositiveInfinity : delay + Duration * loops;

    /// <summary>Whether it has been told to begin: its start value is known.</summary>
    internal bool HasBegun { get; private set; }

    /// <summary>For parts of sequences: the playing head has passed the end.</summary>
    internal bool IsBehind { get; private set; }

    /// <summary>Seconds of one lap.</summary>
    private protected abstract double Duration { get; }

    private protected TweenEase Pace { get; private set; }

    /// <summary>The end pose is the start pose: it went back as often as forth.</summary>
    private protected bool EndsAtStart => backAndForth && loops > 0 && loops % 2 == 0;

    /// <summary>Takes the number of an <see cref="EaseKind"/>; unknown ones mean a quadratic slow-down.</summary>
    public Tween Ease(int e)
    {
        if (!IsOver) Pace = new TweenEase(e);
        return this;
    }

    public Tween Ease(EaseKind e) => Ease((int)e);

    public Tween Ease(Curve e)
    {
        if (!IsOver) Pace = new TweenEase(e);
        return this;
    }

    public Tween Delay(float s)
    {
        delay = s > 0 ? s : 0;
        return this;
    }

    /// <summary>Plays several times; a negative number never ends.</summary>
    public Tween Loops(int n, bool backAndForth = false)
    {
        loops = n == 0 ? 1 : n;
        this.backAndForth = backAndForth;
        return this;
    }

    /// <summary>Goes on while game time stands still.</summary>
    public Tween RealTime()
    {
        realTime = true;
        return this;
    }

    public Tween Id(object id)
    {
        this.id = id;
        return this;
    }

    /// <summary>The tween ends when this object does.</summary>
    public Tween Target(EngineObject t)
    {
        if (t == null)
        {
            Kill();
            throw new ArgumentNullException(nameof(t));
        }
        target = t;
        return this;
    }

    public Tween OnStart(Action a)
    {
        started += a;
        return this;
    }

    public Tween OnUpdate(Action a)
    {
        updated += a;
        return this;
    }

    /// <summary>Called once, at the very end.</summary>
    public Tween OnDone(Action a)
    {
        done += a;
        return this;
    }

    public void Play() => isPaused = false;

    public void Pause() => isPaused = true;

    /// <summary>Ends it with what was there at its start, and calls nothing.</summary>
    public void Undo()
    {
        if (IsOver) return;
        Rewind();
        IsOver = true;
    }

    /// <summary>Ends it where it is and calls nothing, or at its end values with the calls of <see cref="OnDone"/>.</summary>
    public void Kill(bool complete = false)
    {
        if (IsOver) return;
        if (!complete || IsOrphaned())
        {
            IsOver = true;
            return;
        }
        var calls = new List<Action>();
        Complete(calls);
        IsOver = true;
        foreach (var call in calls) Run(call);
    }

    /// <summary>Whether it brings its target to some end.</summary>
    internal virtual bool Brings(object what) => IsRunning && !IsBehind && double.IsFinite(Length) && target == what;

    /// <summary>Where a value rests that is being shaken, be it by this tween or a part of it.</summary>
    internal virtual Vector3? RestOf(Transform what, Func<Transform, Vector3> value) => null;

    internal bool Belongs(object targetOrId) => target == targetOrId || id != null && id.Equals(targetOrId);

    /// <summary>Kills what belongs to a target or id, be it this tween or a part of it.</summary>
    internal virtual void KillMatching(object targetOrId, bool complete)
    {
        if (Belongs(targetOrId)) Kill(complete);
    }

    /// <summary>Ends what belongs to a tree, be it this tween or a part of it.</summary>
    internal virtual void SettleIn(Transform tree)
    {
        if (IsOrphaned() || !tree.Holds((target as Component)?.Transform ?? (target as SceneObject)?.Transform)) return;
        if (loops < 0) Rewind();
        else if (!IsBehind) Complete([]);
        IsOver = true;
    }

    /// <summary>One frame of a tween that is not part of another.</summary>
    internal void Step()
    {
        if (IsOrphaned() || isPaused || madeIn == Clock.Frame) return;
        var step = realTime ? Clock.RealStep : Clock.Step;
        if (!hasMoved) step = Math.Min(step, LongestFirstStep);
        hasMoved = true;
        elapsed += step;
        MoveTo(elapsed);
    }

    /// <summary>Shows the state so many seconds after the beginning, delay included.</summary>
    internal void MoveTo(double time)
    {
        if (IsOrphaned() || time < delay && !HasBegun) return;
        if (!HasBegun)
        {
            Run(started);
            if (IsOver) return;
            Begin();
        }
        var played = Math.Clamp(time - delay, 0, Length - delay);
        var lap = LapAt(played);
        ShowLap(lap, lap == 0 ? played : Math.Clamp(played - lap * Duration, 0, Duration), backAndForth);
        if (IsOver) return;
        Run(updated);
        if (IsOver) return;
        var wasBehind = IsBehind;
        IsBehind = time >= Length;
        if (!IsBehind || wasBehind) return;
        IsOver = !IsPart;
        Run(done);
    }

    /// <summary>The playing head went back past the beginning.</summary>
    internal void PutAhead() => IsBehind = false;

    /// <summary>Back to the first moment, without a call, to be played once more.</summary>
    internal void Rewind()
    {
        PutAhead();
        if (HasBegun && !IsOrphaned()) ShowStart();
    }

    /// <summary>Writes the end values and gives the calls that are due then.</summary>
    internal void Complete(List<Action> calls)
    {
        if (IsOrphaned()) return;
        if (!HasBegun) Begin();
        ShowEnd(calls);
        if (done != null && !IsBehind) calls.Add(done);
        IsBehind = true;
    }

    private protected static void Run(Action? call)
    {
        try
        {
            call?.Invoke();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }

    /// <summary>Reads the start value.</summary>
    private protected virtual void ReadStart()
    {
    }

    private protected abstract void ShowLap(int lap, double at, bool backAndForth);

    private protected abstract void ShowStart();

    private protected abstract void ShowEnd(List<Action> calls);

    private void Begin()
    {
        HasBegun = true;
        ReadStart();
    }

    private int LapAt(double played)
    {
        if (Duration <= 0) return loops < 0 ? 0 : loops - 1;
        var lap = (int)(played / Duration);
        return loops < 0 ? lap : Math.Min(lap, loops - 1);
    }

    private bool IsOrphaned()
    {
        if (target != null && !target.Alive()) IsOver = true;
        return IsOver;
    }
}
