namespace Engine;

/// <summary>
/// One thing on the graphics card. It is freed when asked or when nothing refers to it any more, always on the main
/// thread, and dies with the window that it was made for.
/// </summary>
internal sealed class GpuObject(GpuKind kind, uint name)
{
    private readonly int window = Gpu.Window;

    ~GpuObject() => Gpu.FreeLater(kind, name, window);

    public uint Name => name;

    public bool Lives => window == Gpu.Window && Gpu.Gl != null;

    public void Free()
    {
        GC.SuppressFinalize(this);
        Gpu.FreeLater(kind, name, window);
    }
}
