/// <summary>Whether a package goes with its scene.</summary>
public enum ClearOnSceneSwitch
{
    No,
    Yes,
}
