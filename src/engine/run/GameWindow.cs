using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The program's window: it passes on what the system reports and shows the finished pictures.</summary>
internal static unsafe partial class GameWindow
{
    /// <summary>What a desktop usually takes for a window's title bar.</summary>
    private const int TitleHeight = 40;

    private static SDL_Window* window;
    private static SDL_GLContextState* context;
    private static bool? vSync;
    private static bool neverSleeps;
    private static bool hasNewPicture;

    public static bool IsOpen => window != null;

    /// <summary>Raises when there is no screen or no OpenGL 3.3.</summary>
    public static void Open(int width, int height)
    {
        DriverHeap.KeepSmallPieces();
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // Without this folder there is no Wayland desktop, and asking for one complains before anything else is said.
        if (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null or "") SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        Check(SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO), StartNeed.Screen);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        FitDesktop(ref width, ref height);
        window = SDL_CreateWindow(App.Name, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        Check(window != null, StartNeed.OpenGl);
        context = SDL_GL_CreateContext(window);
        Check(context != null, StartNeed.OpenGl);
        Gpu.Open(name => SDL_GL_GetProcAddress(name));
        (Device.Graphics, Device.GraphicsApi) = (Gpu.Gl!.GetStringS(StringName.Renderer), "OpenGL " + Gpu.Gl.GetStringS(StringName.Version));
        TakeSize();
        SDL_StartTextInput(window);
        App.ReadClipboard = () => SDL_GetClipboardText() ?? "";
        App.WriteClipboard = text => SDL_SetClipboardText(text);
    }

    /// <summary>The cameras have drawn a picture; the graphics card finishes it while the game goes on.</summary>
    public static void TakePicture()
    {
        if (Gpu.Gl is not { } gl) return;
        Draw.ShowScreen(gl);
        gl.Flush();
        hasNewPicture = true;
    }

    /// <summary>Shows the newest picture, if nobody has seen it yet.</summary>
    public static void Present()
    {
        if (!hasNewPicture) return;
        hasNewPicture = false;
        if (vSync != App.VSync) SDL_GL_SetSwapInterval((vSync = App.VSync) == true ? 1 : 0);
        if (neverSleeps != Screen.NeverSleep) _ = (neverSleeps = Screen.NeverSleep) ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>The connection to the desktop stays for the next window.</summary>
    public static void Close()
    {
        if (window == null) return;
        Gpu.Close();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        window = null;
        context = null;
        (vSync, neverSleeps, hasNewPicture) = (null, false, false);
        (App.ReadClipboard, App.WriteClipboard) = (null, null);
    }

    /// <summary>Shows a message in a box of the system, where there is a screen.</summary>
    public static void ShowBox(string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, App.Name, text, null);

    /// <summary>Keeps the window's shape but lets it stand on the desktop with its title.</summary>
    private static void FitDesktop(ref int width, ref int height)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) || room.h <= TitleHeight) return;
        var scale = Math.Min(1, Math.Min(room.w / (float)width, (room.h - TitleHeight) / (float)height));
        (width, height) = ((int)(width * scale), (int)(height * scale));
    }

    private static void TakeSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        (Screen.Width, Screen.Height) = (Math.Max(1, width), Math.Max(1, height));
        density = SDL_GetWindowPixelDensity(window) is > 0 and var known ? known : 1;
    }

    private static void Check(bool worked, StartNeed need)
    {
        if (worked) return;
        var reason = SDL_GetError();
        Close();
        throw new StartFailure(need, reason ?? "");
    }
}
