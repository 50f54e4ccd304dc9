namespace zub.Story;

/// <summary>How the words of a talk bubble appear.</summary>
public enum WordType
{
    Directly = 1,
    Fade = 2,
    WordByWord = 3,
}
