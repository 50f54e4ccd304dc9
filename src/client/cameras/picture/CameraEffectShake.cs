using Engine;

/// <summary>On a camera: lets its picture tremble for a while.</summary>
public sealed class CameraEffectShake : Component
{
    /// <summary>The share of the picture by which it moves for each step of the level.</summary>
    private const float shakeDelta = 0.005f;

    private static readonly Rect whole = new(0, 0, 1, 1);

    public float shakeLevel = 3;

    /// <summary>Seconds that are left.</summary>
    public float shakeTime;

    /// <summary>Movements a second.</summary>
    public float shakeFps = 45;

    private Camera? selfCamera;
    private float frameTime;

    protected override void WhenEnabled() => selfCamera = Object.Get<Camera>();

    protected override void WhenDisabled()
    {
        if (selfCamera.Alive()) selfCamera.Viewport = whole;
    }

    protected override void EachFrame()
    {
        if (shakeTime <= 0 || !selfCamera.Alive()) return;
        shakeTime -= Clock.Step;
        if (shakeTime <= 0)
        {
            Enabled = false;
            return;
        }
        frameTime += Clock.Step;
        if (frameTime <= 1 / shakeFps) return;
        frameTime = 0;
        selfCamera.Viewport = whole with { X = Offset(), Y = Offset() };
    }

    private float Offset() => shakeDelta * (shakeLevel * Rand.Range(0f, 1f) - 1);
}
