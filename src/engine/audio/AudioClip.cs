namespace Engine;

/// <summary>A sound, decoded as a whole.</summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>Seconds.</summary>
    public float Length => throw new NotImplementedException();

    public LoadState State => throw new NotImplementedException();
}
