using System.Collections;
using System.Numerics;
using Engine;
using zub;

namespace uiext;

/// <summary>
/// Lets a part of the interface come in and go out: each of the two is a list of motions that play one after another.
/// </summary>
[LuaClass("uiext.QuorvinUIAni"), Stored("uiext.QuorvinUIAni")]
public sealed partial class QuorvinUIAni : Component
{
    /// <summary>All but invisible, until the first frame of the way in.</summary>
    private const float WaitingAlpha = 0.002f;

    /// <summary>Whether it may stand in a pose of its motions. A copy that is made then rests where this one does.</summary>
    [Stored] private bool isAway;

    private bool isPlayShowAni;
    private Sequence? mShowSp;

    [Lua, Stored] public List<MotionStep> ShowBehaviors { get; set; } = [];

    [Lua, Stored] public List<MotionStep> HideBehaviors { get; set; } = [];

    /// <summary>Whether it comes in by itself, and together with its panel.</summary>
    [Lua, Stored] public bool IsAutoPlay { get; set; } = true;

    [Lua] public bool IsPlayingShowAni { get; set; }

    [Lua] public bool IsPlayingHideAni { get; set; }

    [Lua] public RectTransform RectTransform => Object.Rect!;

    [Lua] public CanvasGroup CanvasGroup => Object.GetOrAddComponent<CanvasGroup>();

    /// <summary>With which parts of its panel it is on its way; none when that is over, also when it was stopped before.</summary>
    internal MovingParts? Together
    {
        get;
        set
        {
            var before = field;
            field = value;
            value?.Add();
            before?.End();
        }
    }

    private bool ComesByItself => IsAutoPlay && HasShowAni();

    private bool IsMoved => ShowBehaviors.Concat(HideBehaviors).Any(static step => step.Move.Enabled || step.Size.Enabled);

    [Lua] public bool HasShowAni() => ShowBehaviors.Exists(static step => step.HasMotion);

    [Lua] public bool HasHideAni() => HideBehaviors.Exists(static step => step.HasMotion);

    /// <summary>Seconds of the whole way in.</summary>
    [Lua] public float GetShowAniLength() => ShowBehaviors.Sum(GetOneViewBehaviourLength);

    [Lua] public float GetHideAniLength() => HideBehaviors.Sum(GetOneViewBehaviourLength);

    [Lua]
    public void PlayShowAni(Action? finished)
    {
        if (IsPlayingHideAni) StopAni();
        isPlayShowAni = false;
        IsPlayingShowAni = isAway = true;
        if (IsMoved) FindPlace();
        SetShowAniStart();
        PlayOneShowAni(0, () =>
        {
            IsPlayingShowAni = isAway = false;
            Together = null;
            finished?.Invoke();
        });
    }

    /// <summary>A routine that lets it come in with the next frame.</summary>
    public IEnumerator DelayPlayShowAni(Action? finished)
    {
        yield return Wait.FrameEnd;
        SetShowAniStart();
        PlayOneShowAni(0, finished);
    }

    [Lua]
    public void PlayHideAni(Action? finished)
    {
        IsPlayingHideAni = isAway = true;
        if (IsMoved) FindPlace();
        PlayOneHideAni(0, finished);
    }

    /// <summary>Plays the motions from this one on.</summary>
    public void PlayOneShowAni(int index, Action? finished)
    {
        while (index < ShowBehaviors.Count && !ShowBehaviors[index].HasMotion) index++;
        if (index >= ShowBehaviors.Count)
        {
            finished?.Invoke();
            return;
        }
        if (mShowSp != null) Tweens.Kill(Id);
        var step = ShowBehaviors[index];
        mShowSp = Play(step, MoveFrom(step.Move), () =>
        {
            mShowSp = null;
            PlayOneShowAni(index + 1, finished);
        });
    }

    public void PlayOneHideAni(int index, Action? finished)
    {
        while (index < HideBehaviors.Count && !HideBehaviors[index].HasMotion) index++;
        if (index >= HideBehaviors.Count)
        {
            try
            {
                finished?.Invoke();
            }
            finally
            {
                IsPlayingHideAni = false;
                Together = null;
            }
            return;
        }
        Tweens.Kill(Id);
        var step = HideBehaviors[index];
        Play(step, step.Move.From(RectTransform, StartPosition), () => PlayOneHideAni(index + 1, finished));
    }

    /// <summary>A message of the pool: it has another place next time.</summary>
    public void OnDespawn() => isPlaced = false;

    /// <summary>Ends all motion where it is.</summary>
    [Lua]
    public void StopAni()
    {
        IsPlayingShowAni = IsPlayingHideAni = false;
        Tweens.Kill(Id);
        Together = null;
    }

    public static float GetOneViewBehaviourLength(MotionStep step) =>
        Channels(step).Where(static channel => channel.Enabled).Select(static channel => channel.Delay + channel.Duration).DefaultIfEmpty().Max();

    protected override void WhenCreated()
    {
        if (!isAway) UpdateStartValues();
        if (ComesByItself) WaitForTurn();
    }

    protected override void WhenEnabled()
    {
        if (!ComesByItself) return;
        isPlayShowAni = true;
        WaitForTurn();
    }

    protected override void WhenDisabled() => isPlayShowAni = false;

    protected override void EachFrame()
    {
        if (isPlayShowAni && Transform.Parent != null) PlayShowAni(null);
    }

    protected override void WhenDestroyed() => StopAni();

    private void WaitForTurn() => (CanvasGroup.Alpha, isAway) = (WaitingAlpha, true);

    /// <summary>The enabled properties of one step, side by side.</summary>
    private Sequence Play(MotionStep step, Vector3 moveFrom, Action then)
    {
        var (rect, all) = (RectTransform, new Sequence());
        if (step.Move.Enabled) all.Insert(0, MoveTween(rect, step.Move, moveFrom, step.Move.To(rect, StartPosition)));
        if (step.Rotate.Enabled) all.Insert(0, RotateTween(rect, step.Rotate, step.Rotate.From(rect, StartRotation), step.Rotate.To(rect, StartRotation)));
        if (step.Scale.Enabled) all.Insert(0, ScaleTween(rect, step.Scale, step.Scale.From(rect, StartScale), step.Scale.To(rect, StartScale)));
        if (step.Fade.Enabled) all.Insert(0, FadeTween(rect, step.Fade, step.Fade.From(rect, StartAlpha), step.Fade.To(rect, StartAlpha)));
        if (step.Size.Enabled) all.Insert(0, SizeDeltaTween(rect, step.Size, step.Size.From(rect, StartSizeDelta), step.Size.To(rect, StartSizeDelta)));
        // Panels open and close while the game is paused, too.
        all.RealTime().Id(Id).OnDone(then);
        return all;
    }

    private static IEnumerable<MotionChannel> Channels(MotionStep step) => [step.Move, step.Rotate, step.Scale, step.Fade, step.Size];
}
