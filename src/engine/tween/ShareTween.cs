namespace Engine;

/// <summary>A tween whose state follows from one number: the share of its change that is done.</summary>
internal abstract class ShareTween(float seconds) : Tween
{
    private protected sealed override double Duration { get; } = seconds > 0 ? seconds : 0;

    /// <param name="share">0 at the start, 1 at the end; eases may pass both.</param>
    private protected abstract void Show(float share);

    private protected sealed override void ShowLap(int lap, double at, bool backAndForth)
    {
        var share = Duration > 0 ? (float)(at / Duration) : 1;
        Show(Pace.At(backAndForth && lap % 2 == 1 ? 1 - share : share));
    }

    private protected sealed override void ShowStart() => Show(Pace.At(0));

    private protected sealed override void ShowEnd(List<Action> calls) => Show(Pace.At(EndsAtStart ? 0 : 1));
}
