using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The picture that draw calls go to now, and the part of it that they fill.</summary>
internal static class DrawTarget
{
    private static RenderTexture? screen;
    private static RenderTexture? texture;
    private static Rect pixels;

    /// <summary>The picture that all cameras without a target share and that the window shows in the end.</summary>
    public static RenderTexture ScreenPicture
    {
        get
        {
            var isRight = screen.Alive() && screen.Width == Math.Max(1, Screen.Width) && screen.Height == Math.Max(1, Screen.Height) && screen.Samples == SceneLook.Samples;
            if (isRight) return screen!;
            screen?.Release();
            return screen = new RenderTexture(Screen.Width, Screen.Height, 24) { Samples = SceneLook.Samples, IsForWindow = true };
        }
    }

    public static RenderTexture Current => texture.Alive() ? texture : ScreenPicture;

    public static bool Is(RenderTexture other) => texture == other;

    /// <summary>Draws there until the returned value is disposed.</summary>
    public static Former Use(RenderTexture target, Rect part)
    {
        var former = new Former(texture, pixels);
        Set(target, part);
        return former;
    }

    /// <summary>Lets draw calls go to the current picture again after something else was bound.</summary>
    public static void Bind(GL gl)
    {
        if (!texture.Alive()) return;
        texture.Target(gl).Bind(gl);
        gl.Viewport((int)pixels.X, (int)pixels.Y, (uint)pixels.Width, (uint)pixels.Height);
    }

    public static void Clear(GL gl, Color color, ClearMode mode)
    {
        if (mode == ClearMode.Nothing) return;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor((int)pixels.X, (int)pixels.Y, (uint)pixels.Width, (uint)pixels.Height);
        gl.DepthMask(true);
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(mode == ClearMode.All ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit : ClearBufferMask.DepthBufferBit);
        gl.Disable(EnableCap.ScissorTest);
        Painter.Forget();
    }

    private static void Set(RenderTexture? target, Rect part)
    {
        (texture, pixels) = (target, part);
        if (Gpu.Gl is { } gl) Bind(gl);
    }

    /// <summary>What was drawn to before.</summary>
    public readonly struct Former(RenderTexture? texture, Rect part) : IDisposable
    {
        public void Dispose() => Set(texture, part);
    }
}
