/// <summary>What an injected mouse event does.</summary>
[Flags]
public enum MouseEventFlag : uint
{
    Move = 1,
    LeftDown = 2,
    LeftUp = 4,
    RightDown = 8,
    RightUp = 16,
    MiddleDown = 32,
    MiddleUp = 64,
    XDown = 128,
    XUp = 256,

    /// <summary>The move gives a place.</summary>
    Absolute = 32768,
}
