namespace Engine;

/// <summary>What a camera wipes from its picture before it draws.</summary>
public enum ClearMode
{
    /// <summary>Colour and depth.</summary>
    All,

    /// <summary>Depth only, so that the new picture lies over the old one.</summary>
    Depth,

    Nothing,
}
