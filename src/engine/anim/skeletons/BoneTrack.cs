namespace Engine;

/// <summary>How an animation moves a bone, by seconds. A missing curve leaves its value as it is at rest.</summary>
[Stored]
public sealed class BoneTrack
{
    public string Bone = "";
    public Curve? X;
    public Curve? Y;

    /// <summary>In degrees.</summary>
    public Curve? Turn;

    public Curve? Width;
    public Curve? Height;
}
