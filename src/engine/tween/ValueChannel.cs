namespace Engine;

/// <summary>A channel with a fixed value away from rest.</summary>
public sealed class ValueChannel<T> : MotionChannel<T>
{
    public T Away = default!;

    private protected override T AwayFrom(RectTransform rect, T rest) => Away;
}
