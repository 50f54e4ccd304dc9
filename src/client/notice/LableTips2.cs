using Engine;

/// <summary>A label that others fill.</summary>
[Stored("LableTips2")]
public sealed class LableTips2 : Component
{
    public UiText txt = null!;
}
