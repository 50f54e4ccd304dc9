using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Where the bones of one renderer are, as the block in <c>shaders/Mesh.glsl</c> holds them.</summary>
internal sealed class BoneBlock
{
    public const uint Binding = 1;

    private readonly Place[] places = new Place[Mesh.MaxBones];
    private GpuObject? stored;
    private bool isChanged = true;

    /// <param name="place">From the resting mesh to the world.</param>
    public void Set(int bone, in Matrix4x4 place)
    {
        var rows = new Place(place);
        if (places[bone] == rows) return;
        places[bone] = rows;
        isChanged = true;
    }

    public void Use(GL gl)
    {
        if (stored is not { Lives: true }) (stored, isChanged) = (new GpuObject(GpuKind.Buffer, gl.GenBuffer()), true);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, Binding, stored.Name);
        if (!isChanged) return;
        isChanged = false;
        gl.BufferData<Place>(BufferTargetARB.UniformBuffer, places, BufferUsageARB.StreamDraw);
    }

    public void Free()
    {
        stored?.Free();
        stored = null;
    }

    /// <summary>What gives x, y and z of a point in the world.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Place(Vector4 X, Vector4 Y, Vector4 Z)
    {
        public Place(in Matrix4x4 m)
            : this(new(m.M11, m.M21, m.M31, m.M41), new(m.M12, m.M22, m.M32, m.M42), new(m.M13, m.M23, m.M33, m.M43))
        {
        }
    }
}
