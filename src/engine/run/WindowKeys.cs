/*
 * Maps SDL key codes to the engine's keys through one table, filled partly by its initializer and
 * partly by the static constructor. GameWindow asks Of for each key event, and TypesDollar for
 * whether the same key also counts as Dollar.
 */
using SDL;

namespace Engine;

/// <summary>Translates the system's keys, which go by what is printed on them.</summary>
internal static class WindowKeys
{
    private static readonly Dictionary<SDL_Keycode, Key> keys = new()
    {
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_INSERT] = Key.Insert,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_LSHIFT] = Key.LeftShift,
        [SDL_Keycode.SDLK_RSHIFT] = Key.RightShift,
        [SDL_Keycode.SDLK_LCTRL] = Key.LeftControl,
        [SDL_Keycode.SDLK_RCTRL] = Key.RightControl,
        [SDL_Keycode.SDLK_LALT] = Key.LeftAlt,
        [SDL_Keycode.SDLK_RALT] = Key.RightAlt,
        [SDL_Keycode.SDLK_GRAVE] = Key.Backquote,
        [SDL_Keycode.SDLK_DOLLAR] = Key.Dollar,
    };

    /// <summary>
    /// Runs after the initializer of the table, which therefore exists when the rows are added.
    /// </summary>
    static WindowKeys()
    {
        AddRow(SDL_Keycode.SDLK_A, Key.A, 26);
        AddRow(SDL_Keycode.SDLK_0, Key.Digit0, 10);
        AddRow(SDL_Keycode.SDLK_F1, Key.F1, 12);
    }

    /// <summary>
    /// Null for a key outside the table, which makes the caller's pattern fail and the event pass
    /// by.
    /// </summary>
    public static Key? Of(SDL_Keycode code) => keys.TryGetValue(code, out var key) ? key : null;

    /// <summary>Whether the key types "$" with those held beside it. Few keyboards have a key for it alone.</summary>
    public static bool TypesDollar(SDL_Scancode key, SDL_Keymod held) => SDL3.SDL_GetKeyFromScancode(key, held, false) == SDL_Keycode.SDLK_DOLLAR;

    /// <summary>
    /// Needs both enums to number the row without gaps and in the same order: SDLK_A + 2 is C and
    /// must meet Key.A + 2.
    /// </summary>
    private static void AddRow(SDL_Keycode code, Key key, int count)
    {
        for (var i = 0; i < count; i++) keys[code + (uint)i] = key + i;
    }
}
