namespace Engine;

/// <summary>Reveals a text from its first character to its last, with its tags in place.</summary>
internal sealed class TypeTween(UiText target, string end, float seconds) : ShareTween(seconds)
{
    private GrowingText? typed;
    private int count = -1;

    private protected override void ReadStart() => typed = new GrowingText(end, target);

    private protected override void Show(float share)
    {
        var now = (int)MathF.Round(Math.Clamp(share, 0, 1) * typed!.Plain.Length);
        if (now == count) return;
        count = now;
        target.text = typed.Part(now);
    }
}
