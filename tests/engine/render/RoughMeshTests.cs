/*
 * Draws one square through a pass marked rough and looks at two pixels to see which of its
 * triangles were used. The square has two triangles, but its rough list holds just the upper left
 * one.
 */
using System.Numerics;
using Gallery;

namespace Engine.Tests.render;

/// <summary>Passes that need only the outline of a mesh.</summary>
[Collection("engine")]
public sealed class RoughMeshTests : IDisposable
{
    [Fact]
    public void A_rough_pass_draws_fewer_triangles_where_the_mesh_has_such()
    {
        Runner.Open(RunMode.Window, 100, 100, "");
        Shapes.Put<Camera>("camera", new Vector3(0, 0, -10)).Orthographic = true;
        var square = new Mesh { Points = [new(-5, -5, 0), new(-5, 5, 0), new(5, 5, 0), new(5, -5, 0)], Triangles = [0, 1, 2, 2, 3, 0], RoughTriangles = [0, 1, 2] };
        square.MakeBounds();
        var renderer = Shapes.Put<MeshRenderer>("square", default);
        renderer.Mesh = square;
        renderer.Shared = new Material(Shader.Make("Test/Rough", "[pass]\nrough\n[fragment]\nvoid main() { result = vec4(1, 0, 0, 1); }\n")!);

        Assert.Equal((true, false), Covered());
        // With an empty rough list the pass falls back to the full triangles, so the lower right
        // half appears too.
        square.RoughTriangles = [];
        Assert.Equal((true, true), Covered());
    }

    public void Dispose() => Runner.Close();

    private static (bool UpperLeft, bool LowerRight) Covered()
    {
        Runner.Tick();
        var picture = Runner.Picture();
        // Rows count from the bottom: (20, 80) is upper left and (80, 20) lower right.
        return (picture.Pixel(20, 80).R > 0.9f, picture.Pixel(80, 20).R > 0.9f);
    }
}
