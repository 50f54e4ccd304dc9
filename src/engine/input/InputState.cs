/*
 * Holds the input that one frame shows and decides which waiting events still fit into it.
 * InputFeed.TakeFrame calls BeginFrame, which drops what counts for one frame only, and then
 * TryApply for one event after another until it returns false. The refused event stays first in
 * the queue and is tried again in the next frame, so a refusal must leave the state unchanged.
 * What is held, the pointer and the unfinished touches carry over.
 */
using System.Numerics;

namespace Engine;

/// <summary>Everything that <see cref="Input"/> answers in one frame.</summary>
internal sealed class InputState
{
    /// <summary>
    /// Indices 0 to 4; the extra buttons of Injector take 3 and 4.
    /// </summary>
    private const int ButtonCount = 5;

    /// <summary>
    /// Entry i here and in fingers is the same finger, so both lists must grow and shrink together.
    /// </summary>
    private readonly List<Touch> touches = [];

    /// <summary>The system's number of each finger in <see cref="touches"/>.</summary>
    private readonly List<long> fingers = [];

    /// <summary>Keys that change a text. One frame shows them or written characters, so that their order counts.</summary>
    private static readonly Key[] editing = [Key.Backspace, Key.Delete, Key.Left, Key.Right, Key.Home, Key.End, Key.Enter];

    public PressState[] Keys { get; } = new PressState[Enum.GetValues<Key>().Length];

    public PressState[] Buttons { get; } = new PressState[ButtonCount];

    public Vector2 Pointer { get; private set; }

    public float Wheel { get; private set; }

    public string Typed { get; private set; } = "";

    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Two fingers were down at once since the screen was last free.</summary>
    public bool HadSeveralFingers { get; private set; }

    public void BeginFrame()
    {
        foreach (ref var key in Keys.AsSpan()) key &= PressState.Held;
        foreach (ref var button in Buttons.AsSpan()) button &= PressState.Held;
        (Wheel, Typed) = (0, "");
        // Backwards, so that a removal does not shift entries still to be visited.
        for (var i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].Phase is TouchPhase.Ended or TouchPhase.Cancelled)
            {
                touches.RemoveAt(i);
                fingers.RemoveAt(i);
            }
            else touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };
        }
        // Ended touches stay for one frame, so the flag outlasts the last lift and Input.Tapped
        // can still ask for it.
        HadSeveralFingers &= touches.Count > 0;
    }

    /// <summary>False when this frame cannot show the event beside what it shows already.</summary>
    public bool TryApply(in InputEvent what)
    {
        switch (what.Kind)
        {
            case InputKind.KeyDown:
                return !WaitsForText(what.Code) && TryPress(ref Keys[what.Code]);
            case InputKind.KeyRepeated:
                if (WaitsForText(what.Code)) return false;
                Keys[what.Code] |= PressState.Repeated;
                return true;
            case InputKind.KeyUp:
                return !EndsShortcut(what.Code) && TryRelease(ref Keys[what.Code]);
            case InputKind.ButtonDown:
                return TryPress(ref Buttons[what.Code]);
            case InputKind.ButtonUp:
                return TryRelease(ref Buttons[what.Code]);
            case InputKind.PointerAt:
                return TryMove(what.At);
            case InputKind.Wheel:
                Wheel += what.At.Y;
                return true;
            case InputKind.Touch:
                return TryTouch(what);
            case InputKind.Typed:
                foreach (var key in editing)
                {
                    if ((Keys[(int)key] & (PressState.Down | PressState.Repeated)) != 0) return false;
                }
                Typed += what.Text;
                return true;
            default:
                ReleaseAll();
                return true;
        }
    }

    private bool WaitsForText(long key) => Typed.Length > 0 && Array.IndexOf(editing, (Key)key) >= 0;

    /// <summary>Whether keys were pressed together with it in this frame: they shall find it held.</summary>
    private bool EndsShortcut(long key)
    {
        // When Shift down, A down and Shift up arrive together, the last waits a frame, so that A
        // is seen with Shift held.
        if ((Key)key is not (Key.LeftControl or Key.RightControl or Key.LeftShift or Key.RightShift)) return false;
        for (var i = 0; i < Keys.Length; i++)
        {
            if (i != key && (Keys[i] & (PressState.Down | PressState.Repeated)) != 0) return true;
        }
        return false;
    }

    private static bool TryPress(ref PressState state)
    {
        if (state.HasFlag(PressState.Held)) return true;
        // Released in this frame already: down, up, down shows the first two now and the third in
        // the next frame.
        if (state != 0) return false;
        state = PressState.Down | PressState.Held;
        return true;
    }

    private static bool TryRelease(ref PressState state)
    {
        // Down stays beside Up after a quick press; a release of something not held changes
        // nothing, yet counts as applied.
        if (state.HasFlag(PressState.Held)) state = state & ~PressState.Held | PressState.Up;
        return true;
    }

    /// <summary>A press belongs to the place where it happened.</summary>
    private bool TryMove(Vector2 to)
    {
        if (to == Pointer) return true;
        foreach (var button in Buttons)
        {
            if ((button & (PressState.Down | PressState.Up)) != 0) return false;
        }
        Pointer = to;
        return true;
    }

    private bool TryTouch(in InputEvent what)
    {
        var i = fingers.IndexOf(what.Code);
        if (i < 0)
        {
            // A move or end without a beginning is swallowed, as a refusal would hold up the
            // queue.
            if (what.Phase != TouchPhase.Began) return true;
            HadSeveralFingers |= touches.Exists(static other => other.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled));
            touches.Add(new Touch(FreeNumber(), TouchPhase.Began, what.At, Vector2.Zero));
            fingers.Add(what.Code);
            return true;
        }
        var touch = touches[i];
        // A beginning or an end fills the frame for its finger; only moves add up.
        if (touch.Phase is not (TouchPhase.Stationary or TouchPhase.Moved)) return false;
        // From 10, moves to 14 and 20 give a delta of 4, then 4 + 20 - 14 = 10.
        touches[i] = touch with { Phase = what.Phase, Position = what.At, Delta = touch.Delta + what.At - touch.Position };
        return true;
    }

    private int FreeNumber()
    {
        // The lowest number not in use: beside 0 and 2 a new finger becomes 1.
        var number = 0;
        while (touches.Exists(touch => touch.Finger == number)) number++;
        return number;
    }

    private void ReleaseAll()
    {
        foreach (ref var key in Keys.AsSpan()) TryRelease(ref key);
        foreach (ref var button in Buttons.AsSpan())
        {
            // Lost keeps Input.Tapped from taking this release for a tap.
            if (button.HasFlag(PressState.Held)) button = button & ~PressState.Held | PressState.Up | PressState.Lost;
        }
        for (var i = 0; i < touches.Count; i++)
        {
            // A finger lifted earlier in this frame keeps its real end.
            if (touches[i].Phase != TouchPhase.Ended) touches[i] = touches[i] with { Phase = TouchPhase.Cancelled };
        }
    }
}
