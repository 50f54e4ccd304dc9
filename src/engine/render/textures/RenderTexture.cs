using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A texture that cameras draw into.</summary>
public sealed class RenderTexture : Texture
{
    /// <summary>Frames that a texture given back waits for its next use.</summary>
    private const int KeptFrames = 10;

    private static readonly List<RenderTexture> pool = [];

    private RenderTarget? target;
    private bool isTaken;
    private int releasedIn;
    private int leftWindowIn;

    public RenderTexture(int w, int h, int depthBits = 0) : base(Math.Max(1, w), Math.Max(1, h)) => DepthBits = depthBits;

    /// <summary>Samples a pixel; 0 and 1 = no smoothing of edges. Counts from the next time the texture is made.</summary>
    public int Samples { get; set; }

    /// <summary>Whether cameras draw straight into the window, as long as its bare colours are enough for them.</summary>
    internal bool IsForWindow { get; init; }

    /// <summary>Only keeps its value: a camera's target gets a depth buffer in any case.</summary>
    public int DepthBits { get; set; }

    internal override ReadOnlySpan<byte> Pixels => Read();

    /// <summary>A texture for a short while, from a pool; <see cref="Release"/> gives it back. It may still show an old picture.</summary>
    public static RenderTexture Take(int w, int h, int depthBits = 0)
    {
        var at = pool.FindIndex(t => t.Width == w && t.Height == h && t.DepthBits == depthBits);
        if (at < 0) return new RenderTexture(w, h, depthBits) { isTaken = true };
        var texture = pool[at];
        pool.RemoveAt(at);
        (texture.isTaken, texture.Smooth) = (true, true);
        return texture;
    }

    /// <summary>Begins a new picture of this size; cameras and images that have the texture keep it.</summary>
    public void Resize(int w, int h)
    {
        (Width, Height) = (Math.Max(1, w), Math.Max(1, h));
        GiveBack();
    }

    /// <summary>What it shows now, and nothing of it transparent.</summary>
    public Texture Snapshot()
    {
        var pixels = Read();
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return new Texture(Width, Height, pixels);
    }

    /// <summary>Gives back what the picture occupies; drawing into the texture takes it anew.</summary>
    public void Release()
    {
        if (!isTaken)
        {
            GiveBack();
            return;
        }
        (isTaken, releasedIn) = (false, Clock.Frame);
        pool.Add(this);
    }

    /// <summary>Frees what was given back and not asked for again.</summary>
    internal static void FreeUnused()
    {
        for (var i = pool.Count - 1; i >= 0; i--)
        {
            if (Clock.Frame - pool[i].releasedIn is >= 0 and <= KeptFrames) continue;
            pool[i].GiveBack();
            pool.RemoveAt(i);
        }
    }

    internal override uint Store(GL gl, bool smallCopies) => Target(gl).Finished(gl);

    /// <summary>Where to draw, ready for use.</summary>
    internal RenderTarget Target(GL gl)
    {
        if (target is { Lives: true }) return target;
        target = IsForWindow && Samples <= 1 ? new RenderTarget(Width, Height) : new RenderTarget(gl, Width, Height, Samples);
        if (!DrawTarget.Is(this)) DrawTarget.Bind(gl);
        return target;
    }

    /// <summary>
    /// Where to draw things that hide others, and what to copy: never the window itself, which software renderers fill much
    /// faster without depth. What it shows so far comes along.
    /// </summary>
    internal RenderTarget TargetBesideWindow(GL gl)
    {
        leftWindowIn = Clock.Frame;
        var former = Target(gl);
        if (!former.IsWindow) return former;
        target = new RenderTarget(gl, Width, Height, Samples);
        former.CopyTo(gl, target);
        return target;
    }

    /// <summary>Begins a new picture, in the window if the last ones needed nothing else.</summary>
    internal void Begin()
    {
        if (IsForWindow && target is { IsWindow: false } && Clock.Frame - leftWindowIn is < 0 or > KeptFrames) GiveBack();
    }

    internal byte[] Read()
    {
        var pixels = new byte[Width * Height * 4];
        if (Gpu.Gl is { } gl) Target(gl).Read(gl, pixels);
        return pixels;
    }

    protected override void WhenFreed() => GiveBack();

    private void GiveBack()
    {
        target?.Free();
        target = null;
    }
}
