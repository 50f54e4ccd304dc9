namespace Model;

/// <summary>The field of view at a place of a path, as its text has it.</summary>
public sealed class TrackFovSaveNode
{
    public float Percent;
    public float Fov;
}
