/*
 * Builds tweens from a getter and a setter that work on the live object, so each step writes
 * straight to the camera, sprite or material that was passed in.
 */
namespace Engine;

/// <summary>Short forms for changing how things and cameras look. They end with what they change.</summary>
public static class RenderTweens
{
    public static Tween FieldOfView(this Camera c, float end, float seconds) =>
        Tweens.To(() => c.FieldOfView, v => c.FieldOfView = v, end, seconds).Target(c);

    public static Tween Color(this SpriteRenderer r, Color end, float seconds) =>
        Tweens.To(() => r.Color, v => r.Color = v, end, seconds).Target(r);

    /// <summary>
    /// Each step reads the colour anew and replaces its alpha alone, so changes made meanwhile to
    /// red, green and blue survive.
    /// </summary>
    public static Tween Fade(this SpriteRenderer r, float end, float seconds) =>
        Tweens.To(() => r.Color.A, v => r.Color = r.Color with { A = v }, end, seconds).Target(r);

    public static Tween Color(this Material m, Color end, float seconds) =>
        Tweens.To(() => m.Color, v => m.Color = v, end, seconds).Target(m);

    public static Tween Fade(this Material m, float end, float seconds) =>
        Tweens.To(() => m.Color.A, v => m.Color = m.Color with { A = v }, end, seconds).Target(m);
}
