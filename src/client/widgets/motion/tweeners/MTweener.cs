using Engine;
using zub;

/// <summary>
/// Moves one value of its object from a start to an end. Templates set it up, and it runs while it is enabled; the
/// Begin functions start it from code.
/// </summary>
public abstract partial class MTweener : Component
{
    private bool mStarted;
    private float mStartTime;
    private float mDuration;

    /// <summary>Progress a second; below 0 on the way back.</summary>
    private float mAmountPerDelta = 1000;

    /// <summary>From 0, the start, to 1, the end.</summary>
    private float mFactor;

    public enum Style
    {
        Once,
        Loop,
        PingPong,
    }

    public enum Space
    {
        Anchor,
        Local,
        World,
    }

    /// <summary>The one whose end is being told at this moment.</summary>
    public static MTweener? current { get; private set; }

    [Stored] public Style style { get; set; }

    /// <summary>Whether it goes on while the game is paused or fast.</summary>
    [Stored] public bool ignoreTimeScale { get; set; } = true;

    /// <summary>Seconds before the value begins to move.</summary>
    [Stored] public float delay { get; set; }

    /// <summary>Seconds.</summary>
    [Stored] public float duration { get; set; } = 1;

    /// <summary>The Begin functions leave tweeners of other groups than 0 alone.</summary>
    [Stored] public int tweenGroup { get; set; }

    public Callback<object?>? onFinished { get; set; }

    public object? argument { get; set; }

    /// <summary>The object whose components get the message <see cref="callWhenFinished"/>.</summary>
    [Stored] public SceneObject? eventReceiver { get; set; }

    [Stored] public string? callWhenFinished { get; set; }

    public float amountPerDelta
    {
        get
        {
            if (mDuration == duration) return mAmountPerDelta;
            mDuration = duration;
            mAmountPerDelta = MathF.CopySign(duration > 0 ? 1 / duration : 1000, mAmountPerDelta);
            return mAmountPerDelta;
        }
    }

    /// <summary>Shows from the next frame on.</summary>
    public float tweenFactor { get => mFactor; set => mFactor = Math.Clamp(value, 0, 1); }

    /// <summary>Starts a tweener of the object forwards; one that is there is taken again.</summary>
    public static T Begin<T>(SceneObject go, float duration) where T : MTweener => Begin<T>(go, duration, static _ => { });

    public void Play() => Play(true);

    public void PlayForward() => Play(true);

    public void PlayReverse() => Play(false);

    public void Play(bool forward)
    {
        mAmountPerDelta = MathF.CopySign(amountPerDelta, forward ? 1 : -1);
        Enabled = true;
        Step();
    }

    /// <summary>Turns round, or begins.</summary>
    public void Toggle()
    {
        mAmountPerDelta = mFactor > 0 ? -amountPerDelta : MathF.Abs(amountPerDelta);
        Enabled = true;
    }

    public void ResetToBeginning()
    {
        mStarted = false;
        mFactor = amountPerDelta < 0 ? 1 : 0;
        Sample(mFactor, false);
    }

    public void SetFinished(Callback<object?>? finished, object? obj) => (onFinished, argument) = (finished, obj);

    public void RemoveOnFinished() => SetFinished(null, null);

    /// <summary>Begins from now on with the present value, or ends with it: each tweener knows its own.</summary>
    public virtual void SetStartToCurrentValue()
    {
    }

    public virtual void SetEndToCurrentValue()
    {
    }

    /// <param name="aim">Sets start and end, before anything moves.</param>
    protected static T Begin<T>(SceneObject go, float duration, Action<T> aim) where T : MTweener
    {
        var present = new List<T>();
        go.GetAll(present);
        var tweener = present.Find(static one => one.tweenGroup == 0) ?? go.Add<T>();
        tweener.duration = duration;
        (tweener.mStarted, tweener.mFactor, tweener.mAmountPerDelta) = (false, 0, MathF.Abs(tweener.amountPerDelta));
        (tweener.style, tweener.animationCurve) = (Style.Once, new Curve());
        (tweener.eventReceiver, tweener.callWhenFinished) = (null, null);
        aim(tweener);
        tweener.Enabled = duration > 0;
        if (duration <= 0) tweener.Sample(1, true);
        return tweener;
    }

    /// <param name="isFinished">Whether a run ends with this.</param>
    protected abstract void OnUpdate(float factor, bool isFinished);

    protected override void WhenStarted() => Step();

    protected override void EachFrame() => Step();

    protected override void WhenDisabled() => mStarted = false;

    private void Step()
    {
        var (step, now) = ignoreTimeScale ? (Clock.RealStep, Clock.RealNow) : (Clock.Step, Clock.Now);
        if (!mStarted) (mStarted, mStartTime) = (true, now + delay);
        if (now < mStartTime) return;

        mFactor += amountPerDelta * step;
        if (style == Style.Once && (duration == 0 || mFactor is < 0 or > 1))
        {
            Finish();
            return;
        }
        if (style == Style.Loop && mFactor > 1) mFactor -= MathF.Floor(mFactor);
        if (style == Style.PingPong && mFactor is < 0 or > 1) TurnRound();
        Sample(mFactor, false);
    }

    private void TurnRound()
    {
        mFactor = mFactor > 1 ? 1 - (mFactor - MathF.Floor(mFactor)) : -mFactor - MathF.Floor(-mFactor);
        mAmountPerDelta = -mAmountPerDelta;
    }

    private void Finish()
    {
        mFactor = Math.Clamp(mFactor, 0, 1);
        Sample(mFactor, true);
        if (duration == 0 || mFactor == (mAmountPerDelta > 0 ? 1 : 0)) Enabled = false;
        if (current != null) return;
        current = this;
        try
        {
            onFinished?.Invoke(argument);
            if (eventReceiver.Alive() && !string.IsNullOrEmpty(callWhenFinished)) eventReceiver.Send(callWhenFinished, this);
        }
        finally
        {
            current = null;
        }
    }
}
