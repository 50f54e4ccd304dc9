using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The way to the graphics card, open while there is a window.</summary>
internal static class Gpu
{
    private static readonly ConcurrentQueue<(GpuKind Kind, uint Name, int Window)> unused = new();

    /// <summary>OpenGL; null without a window.</summary>
    public static GL? Gl { get; private set; }

    /// <summary>Counts the windows, since nothing outlives the one it was made for.</summary>
    public static int Window { get; private set; }

    public static void Open(Func<string, nint> functionOf)
    {
        Window++;
        Gl = GL.GetApi(functionOf);
    }

    public static void Close()
    {
        FreeUnused();
        Gl = null;
        Window++;
    }

    /// <summary>Any thread.</summary>
    public static void FreeLater(GpuKind kind, uint name, int window) => unused.Enqueue((kind, name, window));

    public static void FreeUnused()
    {
        while (unused.TryDequeue(out var thing))
        {
            if (thing.Window == Window && Gl != null) Free(Gl, thing.Kind, thing.Name);
        }
    }

    private static void Free(GL gl, GpuKind kind, uint name)
    {
        switch (kind)
        {
            case GpuKind.Texture: gl.DeleteTexture(name); break;
            case GpuKind.Buffer: gl.DeleteBuffer(name); break;
            case GpuKind.VertexArray: gl.DeleteVertexArray(name); break;
            case GpuKind.FrameBuffer: gl.DeleteFramebuffer(name); break;
            case GpuKind.RenderBuffer: gl.DeleteRenderbuffer(name); break;
            case GpuKind.Program: gl.DeleteProgram(name); break;
        }
    }
}
