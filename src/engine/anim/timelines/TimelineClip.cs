namespace Engine;

/// <summary>When something happens in a timeline, in seconds.</summary>
[Stored]
public sealed class TimelineClip
{
    public float Start;
    public float Duration;
    public ClipAsset? Clip;
}
