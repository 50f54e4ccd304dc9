using Engine;

namespace uiext;

/// <summary>A picture inside a text.</summary>
internal interface IInlinePicture
{
    Image? img { get; }

    /// <summary>The character of the shown text at which its tag begins.</summary>
    int Tag { get; }

    /// <summary>What the image showed when it got its place.</summary>
    Sprite? Placed { get; set; }
}
