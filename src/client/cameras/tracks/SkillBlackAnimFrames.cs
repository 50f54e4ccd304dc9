using Engine;

/// <summary>How dark a skill makes the scene, in seconds from its start.</summary>
[LuaClass("SkillBlackAnimFrames")]
public sealed class SkillBlackAnimFrames
{
    [Lua]
    public SkillBlackAnimFrames()
    {
    }

    public List<KeyFrame> keyFrames { get; } = [];

    /// <summary>Reads "seconds,red,green,blue,alpha|…"; false if a key is not complete. The darkness is black, whatever its colour.</summary>
    [Lua]
    public bool Parse(string text)
    {
        keyFrames.Clear();
        return KeyFrameText.Read(text, 5, key => keyFrames.Add(new KeyFrame(key[0], new Color(key[1], key[2], key[3], key[4]))));
    }

    public readonly record struct KeyFrame(float tm, Color col);
}
