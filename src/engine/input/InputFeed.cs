using System.Numerics;

namespace Engine;

/// <summary>
/// The one entrance for input: the window's events and injected ones wait here in their order until the next frame takes
/// them. Places are pixels from the bottom left.
/// </summary>
internal static class InputFeed
{
    private static readonly Queue<InputEvent> waiting = new();

    /// <summary>The input of the running frame.</summary>
    public static InputState State { get; private set; } = new();

    /// <summary>Where the pointer is by now; the frame may not know yet.</summary>
    public static Vector2 NewestPointer { get; private set; }

    public static void KeyDown(Key key, bool repeated = false) => Add(new InputEvent(repeated ? InputKind.KeyRepeated : InputKind.KeyDown, (int)key));

    public static void KeyUp(Key key) => Add(new InputEvent(InputKind.KeyUp, (int)key));

    public static void PointerAt(float x, float y)
    {
        NewestPointer = new Vector2(x, y);
        Add(new InputEvent(InputKind.PointerAt, At: NewestPointer));
    }

    public static void ButtonDown(int button) => Add(new InputEvent(InputKind.ButtonDown, button));

    public static void ButtonUp(int button) => Add(new InputEvent(InputKind.ButtonUp, button));

    public static void Wheel(float notches) => Add(new InputEvent(InputKind.Wheel, At: new Vector2(0, notches)));

    /// <param name="finger">Any number that stays the same from touching to lifting.</param>
    public static void Touch(long finger, TouchPhase phase, float x, float y) => Add(new InputEvent(InputKind.Touch, finger, new Vector2(x, y), phase));

    public static void Typed(string text) => Add(new InputEvent(InputKind.Typed, Text: text));

    /// <summary>The window no longer hears of releases: everything held counts as released.</summary>
    public static void ReleaseAll() => Add(new InputEvent(InputKind.ReleaseAll));

    /// <summary>
    /// Begins the input of a frame. An event that the frame cannot show beside an earlier one, such as a move after a
    /// press, waits for the next frame together with all that follow.
    /// </summary>
    public static void TakeFrame()
    {
        State.BeginFrame();
        while (waiting.TryPeek(out var next) && State.TryApply(next)) waiting.Dequeue();
    }

    public static void Reset()
    {
        waiting.Clear();
        NewestPointer = Vector2.Zero;
        State = new InputState();
    }

    private static void Add(in InputEvent what) => waiting.Enqueue(what);
}
