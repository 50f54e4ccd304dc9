/*
 * Blends the orthographic size of the camera on the same object, which is looked up at each
 * access.
 */
using Engine;

/// <summary>Changes how much a camera without perspective shows.</summary>
[Stored("MTweenOrthoSize")]
public sealed class MTweenOrthoSize : MTweener
{
    [Stored] public float from { get; set; } = 1;

    [Stored] public float to { get; set; } = 1;

    public Camera? cachedCamera => Object.Get<Camera>();

    public float value
    {
        // Without a camera this reads 0 and the setter does nothing, so a tweener started then
        // takes 0 as its start.
        get => cachedCamera?.OrthoSize ?? 0;
        set => cachedCamera?.OrthoSize = value;
    }

    public float orthoSize { get => value; set => this.value = value; }

    public static MTweenOrthoSize Begin(SceneObject go, float duration, float to) =>
        Begin<MTweenOrthoSize>(go, duration, tweener => (tweener.from, tweener.to) = (tweener.value, to));

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    /// <summary>
    /// The factor is not clamped here, so a curve that rises above 1 carries the size past its end
    /// for a while.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => value = (1 - factor) * from + factor * to;
}
