using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws and copies whole pictures.</summary>
public static class Draw
{
    private static readonly Material plain = new(Shader.Make("Copy", EngineFiles.Text("shaders/Copy.shader"))!);

    /// <summary>What the last frame cost.</summary>
    public static DrawStats Stats { get; private set; }

    /// <summary>Canvases of this frame that made their vertices anew.</summary>
    internal static int CanvasesRebuilt { get; set; }

    /// <summary>Fills the picture that is being drawn with one pass of a material; for <c>BeforeRender</c> and <c>AfterRender</c>.</summary>
    public static void FullScreen(Material m, int pass) => Painter.Fill(m, pass, null);

    /// <summary>Draws a texture over all of a target, null = the screen's picture, plainly or through a material.</summary>
    public static void Copy(Texture from, RenderTexture? to, Material? m = null, int pass = 0)
    {
        var target = to ?? DrawTarget.ScreenPicture;
        using var former = DrawTarget.Use(target, new Rect(0, 0, target.Width, target.Height));
        Painter.Fill(m ?? plain, pass, from);
    }

    /// <summary>Copies the picture that is being drawn.</summary>
    public static void CopyTarget(RenderTexture to)
    {
        if (Gpu.Gl is not { } gl) return;
        var from = DrawTarget.Current;
        var drawn = from.TargetBesideWindow(gl);
        if ((to.Width, to.Height) == (from.Width, from.Height)) drawn.CopyTo(gl, to.Target(gl));
        else Copy(from, to);
    }

    /// <summary>The finished picture of this frame; for routines that waited for the frame's end.</summary>
    public static Texture ReadScreen() => DrawTarget.ScreenPicture.Snapshot();

    /// <summary>Puts the finished picture into the window, unless it was drawn there.</summary>
    internal static void ShowScreen(GL gl)
    {
        var screen = DrawTarget.ScreenPicture;
        if (screen.Target(gl).IsWindow) return;
        screen.Target(gl).Finished(gl);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.Viewport(0, 0, (uint)screen.Width, (uint)screen.Height);
        // Pixel by pixel: it only changes its place.
        screen.Smooth = false;
        Painter.Fill(plain, 0, screen);
        screen.Smooth = true;
        // The next frame's count has begun, and nobody asked for this one.
        Painter.DrawCalls--;
    }

    internal static void CountFrame()
    {
        Stats = new DrawStats(Painter.DrawCalls, CanvasesRebuilt);
        (Painter.DrawCalls, CanvasesRebuilt) = (0, 0);
    }
}
