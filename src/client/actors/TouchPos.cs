using Engine;

/// <summary>Picks the models of the line-up scene that the player touches.</summary>
[Stored("TouchPos")]
public sealed class TouchPos : Component
{
    public bool pause;
}
