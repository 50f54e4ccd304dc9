/*
 * Turns the living particles into quads in world space each time the renderer is asked to draw.
 * Fill takes the places and sizes that Arrange left in the particles, adds turn, tile and colour
 * for the present age, and writes the corners anew. MakeRoom writes the triangles, which depend
 * only on a quad's number and so outlast many frames.
 */
using System.Numerics;

namespace Engine;

// Four corners a particle, in the order of births: one draw call for each material.
public sealed partial class ParticleSystem
{
    private readonly Geometry geometry = new(VertexLayout.Mesh);
    private MeshVertex[] corners = [];
    private int[] triangles = [];

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        if (count == 0) return false;
        if (corners.Length < count * 4) MakeRoom();

        var view = list.Camera!.View;
        var (right, up) = (new Vector3(view.M11, view.M21, view.M31), new Vector3(view.M12, view.M22, view.M32));
        var toWorld = Transform.ToWorld;
        if (Lies) (right, up) = (Transform.Right, Transform.Forward);
        // StartSize already holds GrownBy, so it is divided out lest growth count twice; the 2
        // makes it half a size, measured from the middle. Right (1, 0, 0) and up (0, 1, 0) give
        // the front (0, 0, -1).
        var (front, scale) = (Vector3.Cross(up, right), Scale / GrownBy / 2);
        // What faces the camera stands for something round, whose front a body at the same place doesn't hide.
        var ahead = Lies ? default : front;
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            // Move and Bear keep no particle whose age has reached its life, so this stays below
            // 1.
            var share = particle.Age / particle.Life;
            var (sin, cos) = MathF.SinCos(particle.Turn + particle.Spin * particle.Age);
            var half = particle.Size * scale;
            var place = InWorld ? particle.Place : Vector3.Transform(particle.Place, toWorld);
            place += ahead * half;
            // Turned by 90 degrees, across points along up and along points against right.
            var (across, along) = ((right * cos + up * sin) * (half * Width), (up * cos - right * sin) * half);
            var (low, size) = TileAt(share);
            Color32 color = particle.StartColor * ColorAt(share);

            var four = corners.AsSpan(i * 4, 4);
            four[0] = new MeshVertex { Position = place - across - along, Normal = front, Uv = low, Color = color };
            four[1] = new MeshVertex { Position = place - across + along, Normal = front, Uv = low + size * Vector2.UnitY, Color = color };
            four[2] = new MeshVertex { Position = place + across + along, Normal = front, Uv = low + size, Color = color };
            four[3] = new MeshVertex { Position = place + across - along, Normal = front, Uv = low + size * Vector2.UnitX, Color = color };
        }
        // The arrays may be longer than needed, with old corners at their end.
        geometry.Fill<MeshVertex>(corners.AsSpan(0, count * 4), triangles.AsSpan(0, count * 6));
        (item.ToWorld, item.Geometry, item.IndexCount) = (Matrix4x4.Identity, geometry, geometry.IndexCount);
        return true;
    }

    /// <summary>
    /// Sized by the room in particles, not by count, so that a few more births need no new arrays.
    /// Quad 1 gets the indices 4, 5, 6, 6, 7, 4.
    /// </summary>
    private void MakeRoom()
    {
        corners = new MeshVertex[particles.Length * 4];
        triangles = new int[particles.Length * 6];
        for (var i = 0; i < particles.Length; i++)
        {
            var first = i * 4;
            ((ReadOnlySpan<int>)[first, first + 1, first + 2, first + 2, first + 3, first]).CopyTo(triangles.AsSpan(i * 6));
        }
    }

    /// <summary>Bottom left and size of the tile that a particle shows; tiles go from the top left to the right, row by row.</summary>
    private (Vector2 Low, Vector2 Size) TileAt(float share)
    {
        var tiles = SheetColumns * SheetRows;
        if (tiles <= 1) return (Vector2.Zero, Vector2.One);
        var at = SheetAt ?? MathX.Repeat(share * SheetRounds, 1);
        // With 4 columns and 2 rows, 0.7 gives tile 5: column 1 of the lower row, low at (0.25,
        // 0). The clamp keeps a SheetAt of 1 on the last tile.
        var tile = Math.Clamp((int)(at * tiles), 0, tiles - 1);
        var size = new Vector2(1f / SheetColumns, 1f / SheetRows);
        return (new Vector2(tile % SheetColumns, SheetRows - 1 - tile / SheetColumns) * size, size);
    }

    /// <summary>
    /// Relies on keys in order of time: former is then at or before share and later truly after it,
    /// so the blend never divides by zero.
    /// </summary>
    private Color ColorAt(float share)
    {
        var next = 0;
        while (next < ColorOverLife.Length && ColorOverLife[next].Time <= share) next++;
        if (ColorOverLife.Length == 0) return new Color(1, 1, 1, 1);
        if (next == 0) return ColorOverLife[0].Color;
        var former = ColorOverLife[next - 1];
        if (next == ColorOverLife.Length) return former.Color;
        var later = ColorOverLife[next];
        return Vector4.Lerp(former.Color, later.Color, (share - former.Time) / (later.Time - former.Time));
    }
}
