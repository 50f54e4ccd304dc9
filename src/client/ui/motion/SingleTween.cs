using System.Numerics;
using Engine;
using zub;
using zub.util;

namespace uiext;

/// <summary>One step of a movement that is written as data.</summary>
[Stored("uiext.SingleTween")]
public sealed class SingleTween
{
    /// <summary>What fades to nothing stops short of it, so that it keeps being drawn.</summary>
    private const double LeastAlpha = 0.021;

    /// <summary>1: the start value is written first.</summary>
    public int needResetState = 1;
    public TweenType mode;
    public int ease;
    public Vector3Object? startPos;
    public Vector3Object? endPos;
    public Vector3Object? startScale;
    public Vector3Object? endScale;
    public double startAlph;
    public double endAlph;

    /// <summary>In seconds, like all times.</summary>
    public double tweenTime;

    /// <summary>When it begins, from the start of the whole movement.</summary>
    public double startTime;

    public double activeTime;

    /// <summary>Switches the object instead of moving it.</summary>
    public bool isFun;
    public bool active = true;

    /// <summary>Whether it says where it begins and ends, as far as it has to.</summary>
    internal bool IsWhole(bool withStart) => mode switch
    {
        TweenType.MoveTween => endPos != null && (startPos != null || !withStart),
        TweenType.ScaleTween => endScale != null && (startScale != null || !withStart),
        _ => true,
    };

    /// <summary>Puts the object where the step begins.</summary>
    public void Init(SceneObject go)
    {
        switch (mode)
        {
            case TweenType.ImageTween:
                SetAlpha(go.Get<Image>());
                break;
            case TweenType.TextTween:
                SetAlpha(go.Get<UiText>());
                break;
            case TweenType.MoveTween:
                go.Rect!.anchoredPosition = startPos!.ToVector2();
                break;
            case TweenType.ScaleTween:
                go.Transform.LocalScale = startScale!.ToVector3();
                break;
            case TweenType.CanvasTween:
                go.GetOrAddComponent<CanvasGroup>().Alpha = (float)startAlph;
                break;
            case TweenType.MoveTargetTween:
                if (go.Get<UIZintel>()?.moveFromTrans is { } from) go.Rect!.anchoredPosition = from.anchoredPosition;
                break;
            default:
                LoggerHelper.Error("不存在的UI动画类型！", true);
                break;
        }
    }

    /// <summary>The movement itself; null when there is nothing to move.</summary>
    public Tween? BuildTween(SceneObject go)
    {
        startAlph = Math.Max(startAlph, LeastAlpha);
        endAlph = Math.Max(endAlph, LeastAlpha);
        var seconds = (float)tweenTime;
        var tween = mode switch
        {
            TweenType.ImageTween => go.Get<Image>()?.Fade((float)endAlph, seconds),
            TweenType.TextTween => go.Get<UiText>()?.Fade(1, seconds),
            TweenType.MoveTween => go.Rect!.Anchor(endPos!.ToVector2(), seconds),
            TweenType.ScaleTween => go.Transform.Scale(endScale!.ToVector3(), seconds),
            TweenType.CanvasTween => go.GetOrAddComponent<CanvasGroup>().Fade((float)endAlph, seconds),
            TweenType.MoveTargetTween => go.Rect!.Anchor(MoveTarget(go), seconds),
            _ => null,
        };
        return tween?.Ease(ease);
    }

    private Vector2 MoveTarget(SceneObject go) => go.Get<UIZintel>() is { } mover
        ? (mover.moveToTrans ?? go.Rect!).anchoredPosition
        : endPos!.ToVector2();

    private void SetAlpha(Graphic? graphic)
    {
        if (graphic != null) graphic.Color = graphic.Color with { A = (float)startAlph };
    }
}
