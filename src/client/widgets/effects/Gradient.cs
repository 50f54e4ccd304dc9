/*
 * Recolours an interface mesh between two colours along one axis. ModifyMesh first measures how
 * far the vertices reach, then blends each by its place; a property changed while active marks the
 * mesh for another pass.
 */
using System.Numerics;
using Engine;

/// <summary>Colours a part of the interface from one side to the other.</summary>
[LuaClass("Gradient"), Stored("Gradient")]
public sealed class Gradient : UiComponent, IMeshModifier
{
    private static readonly List<UiVertex> vertices = [];

    [Lua, Stored] public bool IsHorizontal { get; set => Change(ref field, value); }

    /// <summary>At the right end, when it is horizontal.</summary>
    [Lua, Stored] public Color topColor { get; set => Change(ref field, value); } = Color.White;

    [Lua, Stored] public Color bottomColor { get; set => Change(ref field, value); } = new(0, 0, 0, 1);

    [Lua]
    public void ModifyMesh(UiMesh m)
    {
        if (!IsActive() || m.VertexCount == 0) return;
        m.GetTriangles(vertices);
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var vertex in vertices) (low, high) = (Math.Min(low, At(vertex)), Math.Max(high, At(vertex)));

        for (var i = 0; i < vertices.Count; i++)
        {
            // With low 0 and high 200, a vertex at 50 gets 0.25, a quarter of the way to topColor;
            // without extent it gets 1, as the division would be by zero.
            var share = high > low ? (At(vertices[i]) - low) / (high - low) : 1;
            // The vertex's own colour is replaced, its alpha too.
            vertices[i] = vertices[i] with { Color = (Color)Vector4.Lerp(bottomColor, topColor, share) };
        }
        m.SetTriangles(vertices);
        vertices.Clear();
    }

    private float At(in UiVertex vertex) => IsHorizontal ? vertex.Position.X : vertex.Position.Y;

    private void Change<T>(ref T field, T value)
    {
        field = value;
        if (IsActive()) Object.Get<Graphic>()?.MarkMesh();
    }
}
