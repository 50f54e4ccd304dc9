/*
 * Blends the volume of the AudioSource on the same object and switches the source on or off to
 * match. Without a source, the value reads as 0 and the first write logs an error and disables the
 * tweener.
 */
using Engine;
using zub.util;

/// <summary>Fades a sound. A silent source is switched off.</summary>
[Stored("MTweenVolume")]
public sealed class MTweenVolume : MTweener
{
    private const float Silent = 0.01f;

    [Stored] public float from { get; set; } = 1;

    [Stored] public float to { get; set; } = 1;

    public AudioSource? audioSource => Object.Get<AudioSource>();

    public float value
    {
        get => audioSource?.Volume ?? 0;
        set
        {
            if (audioSource is { } source)
            {
                source.Volume = value;
                return;
            }
            LoggerHelper.Error("TweenVolume needs an AudioSource to work with", true);
            // Ends the calls from each frame, which would otherwise log the error again and again.
            Enabled = false;
        }
    }

    public float volume { get => value; set => this.value = value; }

    public static MTweenVolume Begin(SceneObject go, float duration, float targetVolume) =>
        Begin<MTweenVolume>(go, duration, tweener => (tweener.from, tweener.to) = (tweener.value, targetVolume));

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    protected override void OnUpdate(float factor, bool isFinished)
    {
        value = (1 - factor) * from + factor * to;
        // Decided at each step, so a source also comes back on when its volume rises. Fading from
        // 1 to 0, a factor of 0.995 leaves 0.005 and turns it off.
        if (audioSource is { } source) source.Enabled = source.Volume > Silent;
    }
}
