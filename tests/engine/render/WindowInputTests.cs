/*
 * Pushes made-up SDL events into the queue of a real window and checks what the game sees after
 * the next tick. The constructor opens a window of 300 by 200, and the expected positions follow
 * from that size. Report only queues an event; it takes a tick, or the loop, to act on it.
 */
using System.Numerics;
using Gallery;
using SDL;
using static SDL.SDL3;

namespace Engine.Tests.render;

/// <summary>What the system reports of the real window reaches the game's input in pixels from the bottom left.</summary>
[Collection("engine")]
public sealed class WindowInputTests : IDisposable
{
    public WindowInputTests()
    {
        Runner.Open(RunMode.Window, 300, 200, "");
        Runner.Ticks(2);
    }

    [Fact]
    public void Keys_pointer_and_fingers_arrive()
    {
        Report(new SDL_Event { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = 40, y = 50 } });
        Report(new SDL_Event { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = 40, y = 50 } });
        Report(new SDL_Event { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_W, down = true } });
        Runner.Tick();
        // SDL counts y from the top, so 50 becomes 200 - 50 = 150.
        Assert.Equal(new Vector3(40, 150, 0), Input.Pointer);
        Assert.True(Input.Down(0));
        Assert.True(Input.Down(Key.W));

        Report(new SDL_Event { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, x = 0.5f, y = 0.25f } });
        Runner.Tick();
        // Finger positions are fractions of the window: 0.5 * 300 = 150 across and (1 - 0.25) *
        // 200 = 150 up.
        Assert.Equal(new Vector2(150, 150), Assert.Single(Input.Touches).Position);
    }

    [Fact]
    public void A_minimised_window_pauses_the_game_and_draws_nothing()
    {
        Report(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
        Runner.Tick();
        Shapes.PutSprite(Shapes.Square, Shapes.Gold, new Vector3(0, 0, 5), 1);
        Shapes.Put<Camera>("camera", default);
        // There is a camera and a sprite before it by now, so a count of 0 comes from the
        // minimised window and not from an empty scene.
        Runner.Tick();
        Assert.Equal(0, Draw.Stats.DrawCalls);

        Report(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
        Runner.Tick();
        Assert.Equal(1, Draw.Stats.DrawCalls);
    }

    [Fact]
    public void Closing_the_window_ends_the_loop()
    {
        Report(new SDL_Event { quit = new() { type = SDL_EventType.SDL_EVENT_QUIT } });
        var before = Clock.Frame;
        Runner.Loop();
        // The frame that meets the quit event is still finished, and then Loop returns.
        Assert.Equal(before + 1, Clock.Frame);
    }

    [Fact]
    public void A_resized_window_gets_a_picture_of_its_size()
    {
        unsafe
        {
            SDL_SetWindowSize(SDL_GetWindows()![0], 420, 260);
        }
        // The window system may apply the new size some time later, so the test ticks until the
        // engine has noticed it.
        Patience.Until(static () => Screen.Width == 420, static () => Runner.Tick());

        Runner.Tick();
        Assert.Equal((420, 260), (Runner.Picture().Width, Runner.Picture().Height));
    }

    public void Dispose() => Runner.Close();

    /// <summary>
    /// SDL copies the event into its queue, so the pointer to this parameter need not outlive the
    /// call.
    /// </summary>
    private static unsafe void Report(SDL_Event e) => SDL_PushEvent(&e);
}
