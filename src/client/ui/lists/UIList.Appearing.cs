using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>Entries may appear one after another, each with a small movement.</summary>
public sealed partial class UIList
{
    private int curShowMaxIndex;

    /// <summary>The highest index that had appeared before this frame.</summary>
    private int curFrameMaxIndex;

    private bool backTop = true;
    private ItemTweenType tweenType;
    private float tweenStartValue;
    private float tweenEndValue = 1;
    private float tweenTime;
    private int tweenEase = 1;

    /// <summary>Whether new entries come one after another.</summary>
    [Lua] public bool delayItemShow { get; set; }

    /// <summary>Frames from one entry to the next.</summary>
    [Lua] public int delayNumShow { get; set; } = 1;

    /// <summary>The highest index that has appeared with a movement.</summary>
    [Lua] public int MaxShowIndex => curShowMaxIndex;

    /// <param name="num">Frames from one entry to the next.</param>
    /// <param name="type">0 = it grows, 1 = it fades in.</param>
    /// <param name="startV">Size or alpha at first.</param>
    /// <param name="endV">Size or alpha in the end.</param>
    /// <param name="time">Seconds.</param>
    /// <param name="ease">Number of the ease.</param>
    /// <param name="showtop">Whether a new filling goes back to the first entry.</param>
    [Lua]
    public void SetItemTweenData(int num, int type, float startV, float endV, float time, int ease, bool showtop)
    {
        delayNumShow = num;
        tweenType = (ItemTweenType)type;
        (tweenStartValue, tweenEndValue, tweenTime, tweenEase) = (startV, endV, time, ease);
        backTop = showtop;
        delayItemShow = true;
    }

    private void OnItemShow2(int idx)
    {
        if (Find(idx) is not { } item)
        {
            item = new VisibleItem(idx, idx > curFrameMaxIndex ? delayNumShow * (idx - curFrameMaxIndex) : 0);
            items.Add(item);
        }
        if (item.showCount > item.maxShowCount || item.showCount++ < item.maxShowCount) return;
        if (!OnItemShow(item) || (idx <= curShowMaxIndex && curShowMaxIndex != 0)) return;
        StartTween(item);
        curShowMaxIndex = idx;
        item.lb?.OnAni();
    }

    private void StartTween(VisibleItem item)
    {
        var target = item.trans!;
        if (tweenType == ItemTweenType.FADE)
        {
            var group = target.Object.GetOrAddComponent<CanvasGroup>();
            group.Alpha = tweenStartValue;
            item.tween = Tweens.To(() => group.Alpha, value => group.Alpha = value, tweenEndValue, tweenTime);
        }
        else
        {
            target.LocalScale = new Vector3(tweenStartValue);
            item.tween = target.Scale(new Vector3(tweenEndValue), tweenTime);
        }
        item.tween.Target(target).Ease(tweenEase).RealTime();
    }

    /// <summary>The object may serve another entry, which begins in full view.</summary>
    private static void ResetLook(VisibleItem item)
    {
        item.tween?.Kill();
        item.tween = null;
        if (item.trans.Alive()) ResetAlpha(item.trans.Object);
    }
}
