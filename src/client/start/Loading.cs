using Engine;

/// <summary>The parts of a loading view.</summary>
[Stored("Loading")]
public sealed class Loading : Component
{
    public Slider foreGround = null!;
    public UiText info = null!;
}
