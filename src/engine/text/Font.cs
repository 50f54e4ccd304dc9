namespace Engine;

/// <summary>A font for texts. Characters that it lacks come from one that holds Chinese.</summary>
public sealed class Font : EngineObject
{
    /// <summary>Prepares characters, so that the first text with them does not have to.</summary>
    public void Request(string text, int size, TextStyle s) => throw new NotImplementedException();

    /// <summary>Way to the next character in pixels; false when no font has it.</summary>
    public bool TryAdvance(char c, int size, TextStyle s, out float advance) => throw new NotImplementedException();
}
