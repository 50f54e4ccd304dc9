using Engine;

namespace zub;

/// <summary>One item of a camera animation: when it begins, how long it takes and at what pace. Times are seconds.</summary>
public abstract class CameraAnimationDataBase : Component
{
    /// <summary>Its pace follows <see cref="Curve"/> instead of <see cref="tweenEase"/>.</summary>
    public bool CustomCurve;

    public Curve Curve = new();

    /// <summary>The number of an ease.</summary>
    public int tweenEase = 1;

    public CameraActionTriggerType triggerType;

    /// <summary>For whoever edits the animation.</summary>
    public string label = "";

    /// <summary>Counts from its trigger.</summary>
    public float start;

    public bool disabled;

    public float length;

    public virtual float Length
    {
        get => length;
        set => length = value;
    }

    /// <summary>How far it has come; both kinds of pace may pass 1. What takes no time has come to its end.</summary>
    public float ProgressAt(float seconds, float length)
    {
        var share = length > 0 ? Math.Clamp(seconds / length, 0, 1) : 1;
        return CustomCurve ? Curve.At(share) : Tweens.Ease(tweenEase, share, 1);
    }
}
