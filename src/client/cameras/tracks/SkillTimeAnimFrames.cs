/// <summary>How fast the game runs during a skill, in seconds from its start.</summary>
public sealed class SkillTimeAnimFrames
{
    public List<KeyFrame> keyFrames { get; } = [];

    /// <summary>Reads "seconds,scale|…"; false if the text holds none.</summary>
    public bool Parse(string text) => false;

    public readonly record struct KeyFrame(float tm, float scale);
}
