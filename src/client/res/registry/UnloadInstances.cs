/// <summary>Whether what was taken from a package ends with it.</summary>
public enum UnloadInstances
{
    No,
    Yes,
}
