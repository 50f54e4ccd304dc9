namespace Engine;

/// <summary>A clip that was heard in the last frame.</summary>
/// <param name="Left">Its level on the left side, 0 to 1.</param>
public readonly record struct Mixed(AudioClip Clip, float Left, float Right);
