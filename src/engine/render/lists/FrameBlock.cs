/*
 * Gathers the camera's matrices, the target's size, light and fog into one struct, which Use
 * copies whole into a uniform buffer. All instances share that one buffer, so the latest Use
 * decides what later draw calls read.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What every program knows of the camera and its scene; laid out like the block in <c>shaders/Frame.glsl</c>.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct FrameBlock
{
    public const uint Binding = 0;

    private static GpuObject? stored;

    /// <summary>
    /// The fields are whole groups of four floats, so no padding comes between them: 224 bytes.
    /// </summary>
    private readonly Matrix4x4 toCamera;
    private readonly Matrix4x4 toPicture;
    private readonly Vector4 eye;
    private readonly Vector4 pixels;
    private readonly Vector4 lightWay;
    private readonly Vector4 lightColor;
    private readonly Vector4 fogColor;
    private readonly Vector4 fogReach;

    public FrameBlock(in Matrix4x4 toCamera, in Matrix4x4 toPicture, Vector3 eye, Texture target, Camera? camera)
    {
        (this.toCamera, this.toPicture, this.eye) = (toCamera, toPicture, new Vector4(eye, 1));
        pixels = new Vector4(target.Width, target.Height, 1f / target.Width, 1f / target.Height);
        (var way, lightColor) = Light.For(camera);
        lightWay = new Vector4(way, 0);
        var fog = SceneLook.FogColor;
        // Fog that is turned off is passed on as an alpha of 0.
        fogColor = new Vector4(fog.R, fog.G, fog.B, SceneLook.Fog ? fog.A : 0);
        // One over the length: 10 to 60 gives 0.02, and the floor of 0.001 prevents a division by
        // zero when both ends meet.
        fogReach = new Vector4(SceneLook.FogStart, 1 / MathF.Max(0.001f, SceneLook.FogEnd - SceneLook.FogStart), 0, 0);
    }

    public unsafe void Use()
    {
        if (Gpu.Gl is not { } gl) return;
        if (stored is not { Lives: true }) stored = new GpuObject(GpuKind.Buffer, gl.GenBuffer());
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, Binding, stored.Name);
        fixed (FrameBlock* first = &this) gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameBlock), first, BufferUsageARB.StreamDraw);
    }
}
