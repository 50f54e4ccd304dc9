/*
 * Empties SDL's event queue and hands each event to InputFeed, Runner, App or TakeSize.
 * Runner.Tick calls Pump before InputFeed.TakeFrame, so what the system reported by then is fed in
 * ahead of that step. Events are taken in their order, so a size change sets Screen and density
 * before later pointer places are converted with them.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

// What the system reports, once a frame.
internal static unsafe partial class GameWindow
{
    /// <summary>Pixels a unit of the system's places; more than one on fine screens.</summary>
    private static float density = 1;

    public static void Pump()
    {
        // Tick pumps in a run without a window too; then no event is polled.
        if (window == null) return;
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
    }

    private static void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: App.Quit(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: TakeSize(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Runner.Minimise(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: Runner.Minimise(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: InputFeed.ReleaseAll(); break;
            // A key that WindowKeys doesn't know matches no case and is dropped; its text still
            // comes as a separate text event.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when WindowKeys.Of(e.key.key) is { } key: KeyDown(key, e.key); break;
            case SDL_EventType.SDL_EVENT_KEY_UP when WindowKeys.Of(e.key.key) is { } key: KeyUp(key, e.key); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: InputFeed.Typed(e.text.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: PointerAt(e.motion.x, e.motion.y); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: TakeButton(e.button); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: InputFeed.Wheel(e.wheel.y); break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: Touch(e.tfinger, TouchPhase.Began); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Touch(e.tfinger, TouchPhase.Moved); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: Touch(e.tfinger, TouchPhase.Ended); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Touch(e.tfinger, TouchPhase.Cancelled); break;
        }
    }

    private static void KeyDown(Key key, in SDL_KeyboardEvent e)
    {
        InputFeed.KeyDown(key, e.repeat);
        // On a US layout, Shift+4 presses Digit4 and then Dollar as well. The first test keeps a
        // key that is Dollar itself from being reported twice.
        if (key != Key.Dollar && WindowKeys.TypesDollar(e.scancode, e.mod)) InputFeed.KeyDown(Key.Dollar, e.repeat);
    }

    /// <summary>Shift may have been released before.</summary>
    private static void KeyUp(Key key, in SDL_KeyboardEvent e)
    {
        InputFeed.KeyUp(key);
        // Asks as if Shift were held, not by e.mod: otherwise letting go of Shift before the 4
        // would leave Dollar down.
        if (key != Key.Dollar && WindowKeys.TypesDollar(e.scancode, SDL_Keymod.SDL_KMOD_SHIFT)) InputFeed.KeyUp(Key.Dollar);
    }

    private static void TakeButton(in SDL_MouseButtonEvent e)
    {
        var button = e.Button switch { SDLButton.SDL_BUTTON_LEFT => 0, SDLButton.SDL_BUTTON_RIGHT => 1, SDLButton.SDL_BUTTON_MIDDLE => 2, _ => -1 };
        if (button < 0) return;
        // Moves the pointer first, so that the press or release counts at its own place.
        PointerAt(e.x, e.y);
        if (e.down) InputFeed.ButtonDown(button);
        else InputFeed.ButtonUp(button);
    }

    /// <summary>The system counts from the top left.</summary>
    private static void PointerAt(float x, float y) => InputFeed.PointerAt(x * density, Screen.Height - y * density);

    /// <summary>
    /// Fingers come as fractions of the window, so density plays no part: y 0.25 in a height of 800
    /// becomes 600 from the bottom.
    /// </summary>
    private static void Touch(in SDL_TouchFingerEvent e, TouchPhase phase) =>
        InputFeed.Touch((long)e.fingerID, phase, e.x * Screen.Width, (1 - e.y) * Screen.Height);
}
