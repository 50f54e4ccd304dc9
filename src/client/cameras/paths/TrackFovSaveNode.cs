namespace Model;

public sealed class TrackFovSaveNode
{
    public float Percent;
    public float Fov;
}
