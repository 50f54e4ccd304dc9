namespace Engine;

/// <summary>Whether there is a picture to look at.</summary>
public enum RunMode
{
    Window,
    NoWindow,
}
