using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Vertices and triangles on the graphics card. Without a window it only remembers how many there are.</summary>
internal sealed class Geometry(VertexLayout layout) : IDisposable
{
    /// <summary>Two triangles between four corners in the order of the outline.</summary>
    public static readonly int[] Quad = [0, 1, 2, 2, 3, 0];

    private GpuObject? array;
    private GpuObject? vertexBuffer;
    private GpuObject? indexBuffer;

    public VertexLayout Layout => layout;

    public int IndexCount { get; private set; }

    /// <summary>How many indices behind <see cref="IndexCount"/> draw the same roughly; 0 = none.</summary>
    public int RoughCount { get; private set; }

    /// <summary>Whether the card still has it; after another window was opened it must be filled again.</summary>
    public bool IsFilled => IndexCount > 0 && (Gpu.Gl == null || array is { Lives: true });

    /// <summary>Replaces everything.</summary>
    /// <param name="roughCount">How many of the indices, at their end, draw the same roughly.</param>
    public void Fill<T>(ReadOnlySpan<T> vertices, ReadOnlySpan<int> triangles, int roughCount = 0) where T : unmanaged
    {
        (IndexCount, RoughCount) = (triangles.Length - roughCount, roughCount);
        if (Gpu.Gl is not { } gl || triangles.IsEmpty) return;
        if (array is not { Lives: true }) Make(gl);
        gl.BindVertexArray(array!.Name);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer!.Name);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.DynamicDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, triangles, BufferUsageARB.DynamicDraw);
        gl.BindVertexArray(0);
    }

    public void Bind(GL gl) => gl.BindVertexArray(array!.Name);

    public void Dispose()
    {
        array?.Free();
        vertexBuffer?.Free();
        indexBuffer?.Free();
        (array, vertexBuffer, indexBuffer, IndexCount) = (null, null, null, 0);
    }

    private void Make(GL gl)
    {
        array = new GpuObject(GpuKind.VertexArray, gl.GenVertexArray());
        vertexBuffer = new GpuObject(GpuKind.Buffer, gl.GenBuffer());
        indexBuffer = new GpuObject(GpuKind.Buffer, gl.GenBuffer());
        gl.BindVertexArray(array.Name);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer.Name);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer.Name);
        var at = 0;
        const int shares = -1, numbers = -2;
        switch (layout)
        {
            case VertexLayout.Canvas: Describe<CanvasVertex>([3, shares, 4, 4, 4, 2, 4, 4]); break;
            case VertexLayout.Mesh: Describe<MeshVertex>([3, 3, 2, 2, shares]); break;
            case VertexLayout.Skinned: Describe<SkinnedVertex>([3, 3, 2, 2, shares, numbers, shares]); break;
        }

        // Numbers of floats, in the order of the struct's fields, or four bytes: read as shares of 255, like a colour, or as they are.
        void Describe<T>(ReadOnlySpan<int> fields)
        {
            for (var i = 0u; i < fields.Length; i++)
            {
                var field = fields[(int)i];
                gl.EnableVertexAttribArray(i);
                gl.VertexAttribPointer(i, field < 0 ? 4 : field, field < 0 ? VertexAttribPointerType.UnsignedByte : VertexAttribPointerType.Float, field == shares, (uint)Unsafe.SizeOf<T>(), at);
                at += field < 0 ? 4 : field * sizeof(float);
            }
        }
    }
}
