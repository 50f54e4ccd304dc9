/*
 * Tweens a camera's opening angle by reading and writing its FieldOfView in degrees.
 */
namespace Engine;

/// <summary>Short forms for cameras.</summary>
public static class CameraTweens
{
    public static Tween FieldOfView(this Camera c, float end, float seconds) =>
        Tweens.To(() => c.FieldOfView, v => c.FieldOfView = v, end, seconds).Target(c);
}
