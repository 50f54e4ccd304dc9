namespace Engine;

/// <summary>How a tween spreads its change over its time: by ease number or by curve.</summary>
internal readonly struct TweenEase
{
    private readonly int number;
    private readonly Curve? curve;

    public TweenEase(int number) => this.number = number;

    public TweenEase(Curve curve) => this.curve = curve;

    public bool IsUnset => number == 0 && curve == null;

    /// <summary>Share of the change after a share of the time; both may pass 1.</summary>
    public float At(float share) => curve?.At(share) ?? Eases.At(number, share, Eases.UsualOvershoot(number));
}
