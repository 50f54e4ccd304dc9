/*
 * Builds a Sequence from the steps in st to show the object and from those in end to hide it. Each
 * of the two Do methods first kills both earlier sequences, then keeps the new one in its own
 * property. InitTargetMove supplies the two marks for steps of the mode MoveTargetTween.
 */
using System.Numerics;
using Engine;
using zub.util;

namespace uiext;

/// <summary>Shows and hides its object by steps that are written as data.</summary>
[Stored("uiext.UIZintel")]
public sealed class UIZintel : Component
{
    /// <summary>The steps that show it.</summary>
    public SingleTween[] st = [];

    /// <summary>The steps that hide it.</summary>
    public SingleTween[] end = [];

    public float MaxAnimationTime;
    public float MaxShowAnimationTime;
    public RectTransform? moveFromTrans;
    public RectTransform? moveToTrans;
    public bool autoPlayShow = true;
    public bool autoPlayHide = true;

    /// <summary>Shows.</summary>
    internal Sequence? sequence1 { get; private set; }

    /// <summary>Hides.</summary>
    internal Sequence? sequence2 { get; private set; }

    public void DoShowAnimation()
    {
        // Leaves before the kills: without steps or permission, a running sequence goes on.
        if (!PanelMotion.CanTween || st.Length == 0) return;
        sequence2?.Kill(true);
        sequence1?.Kill(true);
        sequence1 = Build(st);
    }

    public void DoHideAnimation()
    {
        if (!PanelMotion.CanTween || end.Length == 0) return;
        sequence1?.Kill(true);
        sequence2?.Kill(true);
        sequence2 = Build(end);
    }

    /// <summary>Finds the marks beside the object between which it moves, or makes them.</summary>
    public void InitTargetMove()
    {
        if (!Array.Exists([.. st, .. end], static step => step.mode == TweenType.MoveTargetTween)) return;
        moveFromTrans = Mark("_MoveFromTrans");
        moveToTrans = Mark("_MoveToTrans");
    }

    /// <summary>
    /// Changes only the first scaling step of st; without one, nothing happens.
    /// </summary>
    public void SetEndScale(Vector3 scale)
    {
        if (Array.Find(st, static step => step.mode == TweenType.ScaleTween) is { } step) step.endScale = new Vector3Object(scale);
    }

    private Sequence Build(SingleTween[] steps)
    {
        var all = new Sequence();
        foreach (var step in steps)
        {
            // A step that lacks data is logged and skipped, so the sequence can hold fewer steps
            // than the array, or none.
            if (!step.IsWhole(withStart: true))
            {
                LoggerHelper.Error($"{Name}: a step of its movement lacks its start or its end", true);
                continue;
            }
            step.Init(Object);
            all.Insert((float)step.startTime, step.BuildTween(Object));
        }
        return all;
    }

    /// <summary>
    /// An object named "Card" gets the sibling "Card_MoveFromTrans". One that exists with a Rect is
    /// reused, so repeated calls add no more. The object must have a parent.
    /// </summary>
    private RectTransform Mark(string ending) =>
        Transform.Parent!.Find(Name + ending)?.Object.Rect ?? new SceneObject(Name + ending, Transform.Parent, rect: true).Rect!;
}
