using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// What the graphics card draws into for a <see cref="RenderTexture"/>: a texture, or the window itself. With several
/// samples a pixel they lie in buffers of their own, which are put together when somebody reads the picture.
/// </summary>
internal sealed class RenderTarget
{
    private readonly uint width;
    private readonly uint height;
    private readonly GpuObject? texture;
    private readonly GpuObject? frame;
    private readonly GpuObject? samples;
    private readonly GpuObject? samplesFrame;
    private readonly uint sampleCount;
    private GpuObject? depth;
    private GpuObject? depthFrame;
    private bool isFinished = true;

    public RenderTarget(GL gl, int width, int height, int sampleCount)
    {
        (this.width, this.height, this.sampleCount) = ((uint)width, (uint)height, sampleCount > 1 ? (uint)sampleCount : 0);
        texture = new GpuObject(GpuKind.Texture, gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2D, texture.Name);
        Texture.MakeRoom(gl, this.width, this.height);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        frame = NewFrame(gl);
        gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture.Name, 0);
        // Otherwise it shows what the memory held before.
        gl.ClearBuffer(BufferKind.Color, 0, [0f, 0f, 0f, 0f]);
        if (sampleCount <= 1) return;
        samplesFrame = NewFrame(gl);
        samples = NewBuffer(gl, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
    }

    /// <summary>The window's own buffer, which needs no copying to be seen.</summary>
    public RenderTarget(int width, int height) => (this.width, this.height) = ((uint)width, (uint)height);

    public bool Lives => texture is not { Lives: false };

    public bool IsWindow => texture == null;

    /// <summary>0 is the window.</summary>
    private uint Frame => frame?.Name ?? 0;

    /// <summary>Lets draw calls go here.</summary>
    public void Bind(GL gl)
    {
        isFinished = samplesFrame == null;
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, samplesFrame?.Name ?? depthFrame?.Name ?? Frame);
    }

    /// <summary>Until the next binding, draw calls go to the same picture without depth, which software renderers fill faster.</summary>
    public void BindWithoutDepth(GL gl)
    {
        if (depthFrame != null) gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, Frame);
    }

    /// <summary>Gives the target that is bound a depth buffer, in which nothing hides anything yet.</summary>
    public void NeedDepth(GL gl)
    {
        if (depth != null) return;
        if (samplesFrame == null)
        {
            depthFrame = NewFrame(gl);
            gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture!.Name, 0);
        }
        depth = NewBuffer(gl, InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        gl.DepthMask(true);
        gl.ClearBuffer(BufferKind.Depth, 0, [1f]);
        Painter.Forget();
    }

    /// <summary>The texture with everything that was drawn.</summary>
    public uint Finished(GL gl)
    {
        if (!isFinished)
        {
            isFinished = true;
            Copy(gl, samplesFrame!.Name, Frame);
            DrawTarget.Bind(gl);
        }
        return texture?.Name ?? 0;
    }

    /// <summary>Copies the picture into a target of the same size.</summary>
    public void CopyTo(GL gl, RenderTarget to)
    {
        Finished(gl);
        Copy(gl, Frame, to.Frame);
        DrawTarget.Bind(gl);
    }

    public void Read(GL gl, Span<byte> pixels)
    {
        Finished(gl);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Frame);
        gl.ReadPixels(0, 0, width, height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
    }

    public void Free()
    {
        texture?.Free();
        frame?.Free();
        samples?.Free();
        samplesFrame?.Free();
        depth?.Free();
        depthFrame?.Free();
    }

    private static GpuObject NewFrame(GL gl)
    {
        var name = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, name);
        return new GpuObject(GpuKind.FrameBuffer, name);
    }

    private GpuObject NewBuffer(GL gl, InternalFormat format, FramebufferAttachment use)
    {
        var name = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, name);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, sampleCount, format, width, height);
        gl.FramebufferRenderbuffer(FramebufferTarget.DrawFramebuffer, use, RenderbufferTarget.Renderbuffer, name);
        return new GpuObject(GpuKind.RenderBuffer, name);
    }

    private void Copy(GL gl, uint from, uint to)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        gl.Disable(EnableCap.ScissorTest);
        gl.BlitFramebuffer(0, 0, (int)width, (int)height, 0, 0, (int)width, (int)height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }
}
