using Engine;

namespace zub.ui.ext;

/// <summary>A plain picture in a bar; its template tells the bar's slider.</summary>
[Stored("zub.ui.ext.BloodImage")]
public sealed class BloodImage : RawImage
{
    public Slider? _BloodSlider;
}
