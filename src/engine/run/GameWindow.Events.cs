using SDL;
using static SDL.SDL3;

namespace Engine;

// What the system reports, once a frame.
internal static unsafe partial class GameWindow
{
    public static void Pump()
    {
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
        }
    }
}
