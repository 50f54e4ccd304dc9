using Engine;

/// <summary>Parts of an area's sign on a map, as templates name them.</summary>
[Stored("AreaNum")]
public sealed class AreaNum : Component
{
    public UiText? msg;
    public Toggle? itemToggle;
}
