namespace Engine;

/// <summary>What a <see cref="GpuObject"/> is.</summary>
internal enum GpuKind
{
    Texture,
    Buffer,
    VertexArray,
    FrameBuffer,
    RenderBuffer,
    Program,
}
