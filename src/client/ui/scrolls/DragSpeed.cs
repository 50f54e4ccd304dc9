using Engine;

namespace uiext;

/// <summary>Follows a finger, and tells how fast it was when it let go.</summary>
internal struct DragSpeed
{
    /// <summary>A finger that has rested for so many seconds throws nothing.</summary>
    private const float Rest = 0.05f;

    private float place;
    private float movedAt;
    private float speed;

    public static DragSpeed From(float place) => new() { place = place, movedAt = Clock.Now };

    /// <summary>Takes the next place, and the way that leads there.</summary>
    public void Move(float to, float way)
    {
        var seconds = Clock.Now - movedAt;
        if (way != 0 && seconds > 0) (speed, movedAt) = (way / seconds, Clock.Now);
        place = to;
    }

    public readonly float Place => place;

    /// <summary>A second of game time.</summary>
    public readonly float AtRelease => Clock.Now - movedAt <= Rest ? speed : 0;
}
