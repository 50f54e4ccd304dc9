using Engine;

namespace zub.ui.ext;

/// <summary>The filled part of a slider, which cuts its texture off at the slider's value instead of squeezing it.</summary>
[Stored("zub.ui.ext.HpBarImage")]
public sealed class HpBarImage : RawImage
{
    private Slider? _BloodSlider;

    protected override void WhenResized()
    {
        base.WhenResized();
        CutTexture();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        CutTexture();
    }

    private void CutTexture()
    {
        if (!_BloodSlider.Alive()) _BloodSlider = Transform.Parent?.Parent?.Object.Get<Slider>();
        if (_BloodSlider != null) UvRect = new Rect(0, 0, _BloodSlider.Value, 1);
    }
}
