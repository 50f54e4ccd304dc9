namespace uiext;

/// <summary>What a <see cref="SingleTween"/> changes.</summary>
public enum TweenType
{
    ImageTween,
    TextTween,
    MoveTween,
    ScaleTween,
    CanvasTween,
    MoveTargetTween,
}
