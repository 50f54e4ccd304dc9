namespace Engine;

/// <summary>A picture that a clip shows from a time on.</summary>
[Stored]
public sealed class ClipSprite
{
    /// <summary>In seconds from the clip's start.</summary>
    public float Time;

    public Sprite? Sprite;
}
