using System.Numerics;

namespace Engine;

/// <summary>
/// Plays the player for automated tests: its events take the same road as real ones and count in the next frame. Places
/// are pixels from the top left, as the system's own calls have them. The real cursor never moves.
/// </summary>
public static class Injector
{
    private const int Move = 1;
    private const int ExtraDown = 128;
    private const int ExtraUp = 256;
    private const int Absolute = 32768;

    /// <summary>Size of the screen in the units of an absolute move.</summary>
    private const int AbsoluteSize = 65536;

    /// <summary>A finger number that no real finger has.</summary>
    private const long InjectedFinger = -1;

    private const int ExtraButton = 3;

    private static readonly int[] downFlags = [2, 8, 32];
    private static readonly int[] upFlags = [4, 16, 64];

    /// <param name="action">0 down, 1 up, 2 move.</param>
    public static void Touch(int action, float x, float y)
    {
        var phase = action switch
        {
            0 => TouchPhase.Began,
            1 => TouchPhase.Ended,
            2 => TouchPhase.Moved,
            _ => throw new ArgumentOutOfRangeException(nameof(action), action, "A touch is 0 down, 1 up or 2 move."),
        };
        InputFeed.Touch(InjectedFinger, phase, x, Screen.Height - y);
    }

    /// <param name="flags">
    /// Bits: 1 move; down and up of the buttons: 2 and 4 left, 8 and 16 right, 32 and 64 middle, 128 and 256 the extra ones;
    /// 32768 the move gives a place, in 1/65536 of the screen.
    /// </param>
    /// <param name="x">Way of the move in pixels.</param>
    /// <param name="y">Way of the move in pixels, downwards.</param>
    /// <param name="data">1 or 2: which extra button.</param>
    public static void Mouse(int flags, int x, int y, int data)
    {
        if (Has(Move))
        {
            var cursor = GetCursor();
            if (Has(Absolute)) SetCursor((int)((long)x * Screen.Width / AbsoluteSize), (int)((long)y * Screen.Height / AbsoluteSize));
            else SetCursor((int)cursor.X + x, (int)cursor.Y + y);
        }
        for (var button = 0; button < downFlags.Length; button++)
        {
            if (Has(downFlags[button])) InputFeed.ButtonDown(button);
            if (Has(upFlags[button])) InputFeed.ButtonUp(button);
        }
        if (data is not (1 or 2)) return;
        if (Has(ExtraDown)) InputFeed.ButtonDown(ExtraButton + data - 1);
        if (Has(ExtraUp)) InputFeed.ButtonUp(ExtraButton + data - 1);

        bool Has(int flag) => (flags & flag) != 0;
    }

    public static void SetCursor(int x, int y) => InputFeed.PointerAt(x, Screen.Height - y);

    public static Vector2 GetCursor() => InputFeed.NewestPointer with { Y = Screen.Height - InputFeed.NewestPointer.Y };

    /// <summary>Presses a key and lets it go.</summary>
    public static void Press(Key key)
    {
        InputFeed.KeyDown(key);
        InputFeed.KeyUp(key);
    }
}
