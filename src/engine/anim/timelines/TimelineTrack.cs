namespace Engine;

/// <summary>Clips of a timeline that belong together; later tracks act after earlier ones.</summary>
[Stored]
public sealed class TimelineTrack
{
    public TimelineClip[] Clips = [];
}
