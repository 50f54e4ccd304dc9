namespace Engine;

/// <summary>A message that a clip sends to the animator's object.</summary>
[Stored]
public sealed class ClipEvent
{
    /// <summary>In seconds from the clip's start.</summary>
    public float Time;

    /// <summary>The method to call.</summary>
    public string Message = "";
}
