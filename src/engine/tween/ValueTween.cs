namespace Engine;

/// <summary>Changes one value from what it is at the start to an end value.</summary>
internal sealed class ValueTween<T>(Func<T> get, Action<T> set, T end, float seconds) : ShareTween(seconds)
{
    private T start = default!;

    private protected override void ReadStart() => start = get();

    private protected override void Show(float share) => set(Blend<T>.Mix(start, end, share));
}
