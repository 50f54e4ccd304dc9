/*
 * Scrolls Content within Viewport along one axis. Play notes the time and puts the content at its
 * start; EachFrame waits out Duration, then adds to _distance each frame and places the content by
 * the share covered. On arrival it rests for Duration again and calls Play, which closes the loop.
 */
using System.Numerics;
using Engine;

namespace Model;

/// <summary>Runs content that is larger than its view from one end to the other, rests, and begins again.</summary>
[Stored("Model.UIMarqueue")]
public sealed class UIMarqueue : Component
{
    private const float UnitsPerSecond = 20;

    private float _playTime;
    private float _curTime;
    private float _distance;
    private bool _isPlay;

    public enum Direction
    {
        Horizontal,
        Vertical,
    }

    [Stored] public float Speed { get; set; } = 1;

    /// <summary>Seconds of rest at each end.</summary>
    [Stored] public float Duration { get; set; }

    [Stored] public Direction Orientation { get; set; }

    [Stored] public RectTransform? Content { get; set; }

    [Stored] public RectTransform? Viewport { get; set; }

    public void Play()
    {
        (_playTime, _distance, _isPlay) = (Clock.Now, 0, true);
        if (Content.Alive()) Content.anchoredPosition = Vector2.Zero;
    }

    protected override void WhenStarted()
    {
        if (Content.Alive()) Content.pivot = Content.anchorMin = Content.anchorMax = new Vector2(0, 1);
        Play();
    }

    protected override void EachFrame()
    {
        if (!_isPlay || Clock.Now - _playTime < Duration || !Content.Alive() || !Viewport.Alive()) return;
        // Measured anew each frame, so a change of size counts at once; an axis where the content
        // fits gives 0, not a negative way.
        var overflow = Vector2.Max(Content.Rect.Size - Viewport.Rect.Size, Vector2.Zero);
        var target = Orientation == Direction.Horizontal ? new Vector2(-overflow.X, 0) : new Vector2(0, overflow.Y);
        var length = target.Length();
        if (length == 0)
        {
            Content.anchoredPosition = Vector2.Zero;
            return;
        }
        if (_distance >= length)
        {
            if (Clock.Now - _curTime >= Duration) Play();
            return;
        }
        // At Speed 1, content 300 wide in a view of 200 covers its 100 units in 5 seconds.
        _distance += Speed * UnitsPerSecond * Clock.Step;
        Content.anchoredPosition = target * Math.Clamp(_distance / length, 0, 1);
        // Renewed while moving, so after the last move it holds the time of arrival, from which
        // the rest is counted.
        _curTime = Clock.Now;
    }
}
