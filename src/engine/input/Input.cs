using System.Numerics;

namespace Engine;

/// <summary>
/// What the player does in this frame. "Down" and "up" hold for one frame; when both hold, the down came first.
/// Buttons: 0 the first finger on the screen or, without any, the left mouse button; 1 right, 2 middle.
/// </summary>
public static class Input
{
    /// <summary>The first finger or, without any, the mouse, in pixels from the bottom left; z is 0.</summary>
    public static Vector3 Pointer => new(Touches is [var first, ..] ? first.Position : InputFeed.State.Pointer, 0);

    /// <summary>Notches that the wheel turned, away from the player is positive.</summary>
    public static float Wheel => InputFeed.State.Wheel;

    public static IReadOnlyList<Touch> Touches => InputFeed.State.Touches;

    /// <summary>The characters entered in this frame.</summary>
    public static string Typed => InputFeed.State.Typed;

    public static bool Down(Key key) => (InputFeed.State.Keys[(int)key] & PressState.Down) != 0;

    public static bool Held(Key key) => (InputFeed.State.Keys[(int)key] & PressState.Held) != 0;

    public static bool Up(Key key) => (InputFeed.State.Keys[(int)key] & PressState.Up) != 0;

    public static bool Down(int button) => (StateOf(button) & PressState.Down) != 0;

    public static bool Held(int button) => (StateOf(button) & PressState.Held) != 0;

    public static bool Up(int button) => (StateOf(button) & PressState.Up) != 0;

    /// <summary>
    /// Whether the player lets go of something in this frame that only one finger, or the mouse, held. What several fingers did
    /// chooses nothing until all are up, nor does a press that the system took away.
    /// </summary>
    public static bool Tapped => Touches is [var first, ..]
        ? first.Phase == TouchPhase.Ended && !InputFeed.State.HadSeveralFingers
        : Up(0) && !Lost(0);

    /// <summary>Like <see cref="Down(Key)"/>, and again and again while the key is held: for writing.</summary>
    internal static bool DownOrRepeated(Key key) => (InputFeed.State.Keys[(int)key] & (PressState.Down | PressState.Repeated)) != 0;

    /// <summary>Whether a button of the mouse is up only because the window lost the focus.</summary>
    internal static bool Lost(int button) => (InputFeed.State.Buttons[button] & PressState.Lost) != 0;

    private static PressState StateOf(int button) => button != 0 || Touches is not [var first, ..] ? InputFeed.State.Buttons[button] : first.Phase switch
    {
        TouchPhase.Began => PressState.Down | PressState.Held,
        TouchPhase.Ended or TouchPhase.Cancelled => PressState.Up,
        _ => PressState.Held,
    };
}
