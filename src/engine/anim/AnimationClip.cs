namespace Engine;

/// <summary>Values over time for parts of a tree, and messages at certain times.</summary>
[Stored]
public sealed class AnimationClip
{
    public string Name = "";

    /// <summary>In seconds.</summary>
    public float Length;

    public List<ClipTrack> Tracks = [];
    public List<ClipEvent> Events = [];
}
