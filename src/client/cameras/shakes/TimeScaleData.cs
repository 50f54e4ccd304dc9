using Engine;

namespace zub.model;

/// <summary>A speed of the game between two frames of an effect, of which there are 30 a second.</summary>
[Stored]
public sealed class TimeScaleData
{
    public int beginFrame;
    public int endFrame;
    public float scale;
}
