/*
 * Lays out a map of 16 by 26 cells as flat cubes seen from straight above, draws an edge around
 * each territory and covers the map with fog. Both the cell colours and the holes in the fog come
 * from the same list of territories. The fog is set up first, then its blocks are shown and units
 * added, and one update at the end applies them.
 */
using System.Numerics;
using zub.ui.view;

namespace Gallery.Actors;

/// <summary>A hexagonal map with two territories, one cut off by the map's edge, and fog where no ship has been.</summary>
internal static class SeaChart
{
    private const int Width = 16, Height = 26;

    /// <summary>
    /// A radius of 0 owns a single cell. The second territory would reach column 16, but the last
    /// one is 15, so the map's edge cuts it.
    /// </summary>
    private static readonly (int X, int Y, int Radius)[] territories = [(6, 14, 3), (14, 6, 2), (3, 5, 0)];

    [GalleryScene("sea-chart")]
    private static void Build()
    {
        var middle = SLGUtil.gridToReal(Width / 2, Height / 2, 0) - new Vector3(0.6f, 0, 0.8f);
        var camera = Shapes.Put<Camera>("camera", middle + new Vector3(0, 50, 0));
        camera.Object.Tag = "MainCamera";
        (camera.Orthographic, camera.OrthoSize, camera.Background) = (true, 26, Shapes.Dusk);
        // The view points straight down, so the usual upward axis would be parallel to it; Z
        // serves as the picture's up instead.
        camera.Transform.LookAt(middle, Vector3.UnitZ);

        for (var cell = 0; cell < Width * Height; cell++)
        {
            // Cells count row by row: cell 37 is x 5, y 2.
            var (x, y) = (cell % Width, cell / Width);
            var isOwned = territories.Any(one => SLGUtil.Distance(x, y, one.X, one.Y) <= one.Radius);
            Shapes.PutCube(isOwned ? Shapes.Sea : Shapes.From(0x4A6EA8), SLGUtil.gridToReal(x, y, -1), new Vector3(1.3f, 0.1f, 1.1f));
        }
        foreach (var (x, y, radius) in territories)
        {
            new ManorEdge().CreateManorEdge(x, y, Width, Height, radius, Plain(Shapes.Gold), 0, 0, Width - 1, Height - 1);
        }
        var fog = new MapMaskManager();
        fog.Init(null, Width, Height, 8, 13, Plain(new Color(0, 0, 0, 0.6f)), null, 0);
        // Goes through blocks (0, 0), (1, 0), (0, 1) and (1, 1).
        for (var block = 0; block < 4; block++) fog.ShowBlock(block % 2, block / 2);
        // Units see two cells past their border: radius 3 becomes 5.
        foreach (var (x, y, radius) in territories) fog.AddUnit(x, y, radius + 2);
        fog.UpdateDirtyBlock();
    }

    private static Material Plain(Color colour)
    {
        var material = new Material(Shader.Find("Custom/slgmask")!);
        material.Set("_Color", colour);
        return material;
    }
}
