namespace Engine;

/// <summary>Reveals a text from its first character to its last, with its tags in place.</summary>
internal sealed class TypeTween(UiText target, string end, float seconds) : ShareTween(seconds)
{
    private GrowingText? typed;
    private int count = -1;

    private protected override void ReadStart()
    {
        typed = new GrowingText(end, target);
        target.Typist = this;
    }

    private protected override void Show(float share)
    {
        var now = (int)MathF.Round(Math.Clamp(share, 0, 1) * typed!.Plain.Length);
        if (now == count) return;
        if (now < count) target.Typist = this;
        count = now;
        if (target.Typist == this) target.text = typed.Part(now);
    }
}
