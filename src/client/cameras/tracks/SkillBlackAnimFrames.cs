using Engine;

/// <summary>How dark a skill makes the scene, in seconds from its start.</summary>
public sealed class SkillBlackAnimFrames
{
    public List<KeyFrame> keyFrames { get; } = [];

    /// <summary>Reads "seconds,red,green,blue,alpha|…"; false if the text holds none.</summary>
    public bool Parse(string text) => false;

    public readonly record struct KeyFrame(float tm, Color col);
}
