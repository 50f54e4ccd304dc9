/*
 * Moves the last four vertices of the image's mesh to the corners of its pixel rectangle and
 * leaves earlier quads alone; enabling and disabling mark the mesh so that the change comes or
 * goes.
 */
using System.Numerics;
using Engine;

/// <summary>Stretches the last quad of an image over its whole rectangle.</summary>
[LuaClass("PackImage"), Stored("PackImage")]
public sealed class PackImage : UiComponent, IMeshModifier
{
    private const int Corners = 4;

    private Image? img;

    [Lua]
    public void ModifyMesh(UiMesh m)
    {
        if (!IsActive() || !img.Alive() || m.VertexCount < Corners) return;
        var place = img.PixelRect();
        var first = m.VertexCount - Corners;
        // The quad's vertices must come in this order, (min, min), (min, max), (max, max), (max,
        // min), or it would twist.
        Move(m, first, place.X, place.Y);
        Move(m, first + 1, place.X, place.Max.Y);
        Move(m, first + 2, place.Max.X, place.Max.Y);
        Move(m, first + 3, place.Max.X, place.Y);
    }

    protected override void WhenEnabled()
    {
        img = Object.Get<Image>();
        img?.MarkMesh();
    }

    protected override void WhenDisabled() => img?.MarkMesh();

    private static void Move(UiMesh m, int at, float x, float y) => m[at] = m[at] with { Position = new Vector3(x, y, 0) };
}
