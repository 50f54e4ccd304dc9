namespace Engine;

/// <summary>A call at a moment of a sequence. Completing the sequence early leaves it out.</summary>
internal sealed class CallTween(Action call) : Tween
{
    private protected override double Duration => 0;

    private protected override void ShowLap(int lap, double at, bool backAndForth) => Run(call);

    private protected override void ShowStart()
    {
    }

    private protected override void ShowEnd(List<Action> calls)
    {
    }
}
