using System.Collections;
using System.Numerics;
using Engine;

namespace Model;

/// <summary>
/// Shows whoever lays out scenes and camera paths where things are. Each call is seen in the current frame only.
/// Rectangles lie flat on the ground: their second axis is the depth.
/// </summary>
public static class GizmosHelper
{
    private const float LineWidth = 0.03f;
    private const float BoxHeight = 0.01f;

    private static readonly int tint = Shader.PropertyId("_Color");

    private static readonly Material paint = new(Shader.Find("Sprites/Default")!);

    /// <summary>One unit wide. It has no underside, which would shine through a pale top.</summary>
    private static readonly Mesh box = new()
    {
        Points =
        [
            new(-0.5f, -0.5f, -0.5f), new(0.5f, -0.5f, -0.5f), new(0.5f, -0.5f, 0.5f), new(-0.5f, -0.5f, 0.5f),
            new(-0.5f, 0.5f, -0.5f), new(0.5f, 0.5f, -0.5f), new(0.5f, 0.5f, 0.5f), new(-0.5f, 0.5f, 0.5f),
        ],
        Triangles = [4, 7, 6, 6, 5, 4, 0, 4, 5, 5, 1, 0, 1, 5, 6, 6, 2, 1, 2, 6, 7, 7, 3, 2, 3, 7, 4, 4, 0, 3],
        Bounds = new Bounds(Vector3.Zero, Vector3.One),
    };

    public static void DrawLine(Vector3 start, Vector3 to, Color color)
    {
        var line = Put<LineRenderer>(color);
        // Above the boxes, wherever they are.
        (line.Points, line.Width, line.SortingOrder) = ([start, to], LineWidth, 1);
    }

    /// <summary>The outline of a rectangle.</summary>
    public static void DrawRect(Rect rect, Color color, float height)
    {
        Vector3[] corners = [At(rect.Min.X, rect.Min.Y), At(rect.Max.X, rect.Min.Y), At(rect.Max.X, rect.Max.Y), At(rect.Min.X, rect.Max.Y)];
        for (var i = 0; i < corners.Length; i++) DrawLine(corners[i], corners[(i + 1) % corners.Length], color);

        Vector3 At(float x, float z) => new(x, height, z);
    }

    /// <summary>A filled rectangle on the ground.</summary>
    public static void Draw2DCube(Rect rect, Color color)
    {
        var body = Put<MeshRenderer>(color);
        (body.Mesh, body.Shared) = (box, paint);
        body.Transform.Position = new Vector3(rect.Center.X, 0, rect.Center.Y);
        body.Transform.LocalScale = new Vector3(rect.Width, BoxHeight, rect.Height);
    }

    private static T Put<T>(Color color) where T : Renderer
    {
        var shape = new SceneObject("outline") { HiddenInTools = true }.Add<T>();
        shape.Values.Set(tint, color);
        shape.Run(EndWithFrame(shape.Object));
        return shape;
    }

    private static IEnumerator EndWithFrame(SceneObject shape)
    {
        yield return Wait.FrameEnd;
        Life.Destroy(shape);
    }
}
