namespace Engine;

/// <summary>Short forms for colours, fading, filling and typing. They end with the object that they change.</summary>
public static class GraphicTweens
{
    public static Tween Color(this Graphic g, Color end, float seconds) =>
        Tweens.To(() => g.Color, v => g.Color = v, end, seconds).Target(g);

    public static Tween Fade(this Graphic g, float end, float seconds) =>
        Tweens.To(() => g.Color.A, v => g.Color = g.Color with { A = v }, end, seconds).Target(g);

    public static Tween Fade(this CanvasGroup g, float end, float seconds) =>
        Tweens.To(() => g.Alpha, v => g.Alpha = v, end, seconds).Target(g);

    public static Tween Fill(this Image i, float end, float seconds) =>
        Tweens.To(() => i.FillAmount, v => i.FillAmount = v, end, seconds).Target(i);

    /// <summary>Writes a text character by character; its tags work from the first one on.</summary>
    public static Tween Type(this UiText t, string? end, float seconds) =>
        Tweens.Add(new TypeTween(t, end ?? "", seconds)).Ease(EaseKind.Linear).Target(t);
}
