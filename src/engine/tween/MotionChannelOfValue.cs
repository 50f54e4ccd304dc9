namespace Engine;

/// <summary>A <see cref="MotionChannel"/> with its values.</summary>
public abstract class MotionChannel<T> : MotionChannel
{
    /// <summary>A show starts away and ends at rest; a hide goes back.</summary>
    public T From(RectTransform rect, T rest) => Hides ? rest : AwayFrom(rect, rest);

    public T To(RectTransform rect, T rest) => Hides ? AwayFrom(rect, rest) : rest;

    private protected abstract T AwayFrom(RectTransform rect, T rest);
}
