/// <summary>How fast the game runs during a skill, in seconds from its start.</summary>
public sealed class SkillTimeAnimFrames
{
    public List<KeyFrame> keyFrames { get; } = [];

    /// <summary>Reads "seconds,scale|…"; false if a key is not complete.</summary>
    public bool Parse(string text)
    {
        keyFrames.Clear();
        return KeyFrameText.Read(text, 2, key => keyFrames.Add(new KeyFrame(key[0], key[1])));
    }

    public readonly record struct KeyFrame(float tm, float scale);
}
