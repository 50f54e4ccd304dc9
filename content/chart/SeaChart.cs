/*
 * Builds the packages of the sea chart: materials, the table of cells that can be sailed, and the
 * scene with sea, grid, isles, reefs, boat and buoys. Add first compares the isles with the voyage
 * script, then registers four packages; Ways and AddScene fill the last two. The lists of isles
 * and rocks feed both the table and the scene, so a cell that is blocked in one has its land or
 * rock in the other. PlaceOf turns cells into places in the scene, while Shape and Grid supply the
 * larger meshes.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Builder;
using Content.Art;
using Content.Island;
using Content.Models;
using Engine;
using SkiaSharp;
using zub.ui.view;
using zub.view;

namespace Content.Chart;

/// <summary>
/// The chart of the isles: a sea of hexagonal cells under fog, with a boat on it. The first isle is home; each next one
/// lies further out, and its tower is dark until the player has lit it.
/// </summary>
internal static class SeaChart
{
    /// <summary>The fog fills the widest and the tallest windows, wherever the player looks.</summary>
    private const int Number = 1, Width = 76, Height = 66;
    private const int LongestWay = Height;

    /// <summary>
    /// The order counts: an isle's index names its scene object and meshes and sets its turn, trees
    /// and roof. An isle outside columns 30 to 45 or rows 10 to 42 would lie beyond the lines that
    /// Grid draws.
    /// </summary>
    private static readonly (int X, int Y)[] isles = [(38, 14), (35, 19), (40, 23), (35, 27), (39, 32), (35, 37)];

    /// <summary>Rocks in the ways between them.</summary>
    private static readonly (int X, int Y)[] rocks = [(37, 17), (38, 17), (38, 20), (37, 21), (37, 24), (38, 25), (37, 29), (36, 30), (41, 19), (33, 23), (41, 28), (37, 34), (36, 35), (39, 36)];

    private static readonly SKColor sand = new(0xE6, 0xC4, 0x94), grass = new(0x4F, 0xA0, 0x86), stone = new(0x82, 0x76, 0x94), wood = new(0x5E, 0x40, 0x42), pine = new(0x2A, 0x6E, 0x74);
    private static readonly SKColor[] roofs = [Palette.Coral, new(0xE8, 0x9A, 0x4E), new(0x6F, 0x7F, 0xD0), new(0x3F, 0xA8, 0xA2), new(0xB8, 0x6A, 0x9A), new(0x8A, 0xB8, 0x5A)];

    public static void Add(ContentBuild build)
    {
        CheckIsles(build);
        build.Package("main", "mat/slg.qpk", static package => package.Materials("content/chart/materials/main"));
        build.Package("res", "slg/watermat.qpk", static package => package.Materials("content/chart/materials/res"));
        build.Package("res", $"slg/{Number}/data.qpk", static package => package.Bytes("path", Ways()));
        build.Package("res", "scene/sea_chart.qpk", AddScene);
    }

    /// <summary>Scripts find each isle by its number, and home is none of theirs.</summary>
    private static void CheckIsles(ContentBuild build)
    {
        const string source = "content/lua/Jaxo/model/Voyage.lua";
        var script = ScriptNames.Plain(build.Sources.Text(source));
        // Home has no "waves" in the script, so six cells serve five matches. Skip passes over
        // those five, and a sixth or later one is reported at its own line: the line breaks before
        // it, plus one.
        foreach (var isle in Regex.Matches(script, @"\bwaves\s*=").Skip(isles.Length - 1))
            build.Tell(ContentException.At(source, script.AsSpan(0, isle.Index).Count('\n') + 1, "this isle has no cell in \"isles\" of content/chart/SeaChart.cs"));
    }

    /// <summary>Columns and rows, and a number for each cell: 0 can be sailed on.</summary>
    private static byte[] Ways()
    {
        // Two numbers lead, then the cells row by row. Cell (38, 14) is 14 * 76 + 38 = 1102 and so
        // stands at index 1104.
        var cells = new int[2 + Width * Height];
        (cells[0], cells[1]) = (Width, Height);
        for (var cell = 0; cell < Width * Height; cell++)
        {
            var (x, y) = (cell % Width, cell / Width);
            // An isle also closes the cells at distance 1, since its land is wider than its own
            // cell; a rock closes just the cell it stands on.
            if (rocks.Contains((x, y)) || isles.Any(isle => SLGUtil.Distance(x, y, isle.X, isle.Y) <= 1)) cells[2 + cell] = 1;
        }
        // Four bytes for each number, in the byte order of the machine that builds: 5018 numbers
        // make 20072 bytes.
        return [.. cells.SelectMany(BitConverter.GetBytes)];
    }

    private static void AddScene(PackageDraft package)
    {
        package.Materials("content/island/materials");
        package.Materials("content/chart/materials/scene");
        var root = SceneObject.Template("sea_chart");
        var eye = SceneObject.Template("Camera", root);
        eye.Tag = "MainCamera";
        eye.Transform.LocalEuler = new Vector3(56, 0, 0);
        var camera = eye.Add<Camera>();
        (camera.Near, camera.Far, camera.Background, camera.Depth, camera.CullingMask) = (1, 200, Palette.Night.ToUi(), 0.5f, SceneLayers.OfWorld);
        var look = eye.Add<SceneryCamera>();
        // The camera's focus is held between these two, so home has to stay first and the furthest
        // isle last.
        var (first, last) = (PlaceOf(isles[0]), PlaceOf(isles[^1]));
        (look.LowestFocus, look.HighestFocus) = (new(first.X - 7, first.Z - 3), new(first.X + 6, last.Z));
        (look.Focus, look.Distance, look.Nearest, look.Farthest, look.Breadth) = (new(first.X, first.Z), 33, 20, 38, 28);

        // It lies a little lower than the map's ribbons and ways.
        var middle = PlaceOf((38, 24));
        package.Mesh("chart_sea", Surroundings.Sea(Hour.Night, (x, z) => isles.Max(isle => 0.15f - 0.2f * Vector3.Distance(PlaceOf(isle), middle + new Vector3(x, 0, z)) / 2.4f)));
        package.Shape("Sea", root, "chart_sea", "sea").Transform.LocalPosition = middle with { Y = -Ground.SeaLevel - 0.08f };
        package.Mesh("chart_grid", Grid());
        package.Shape("Grid", root, "chart_grid", "grid").Transform.LocalPosition = new(0, -0.03f, 0);

        // Number, Width and Height are the same constants that name and fill the table of Ways,
        // which keeps the map and its data in step.
        var map = SceneObject.Template("Map", root).Add<HexMap>();
        (map.Number, map.Width, map.Height, map.FogColor) = (Number, Width, Height, Palette.DeepNight.Towards(Palette.Dusk, 0.35f).Fade(0.88f).ToUi());

        var land = SceneObject.Template("Isles", root);
        for (var i = 0; i < isles.Length; i++)
        {
            var isle = SceneObject.Template($"{i}", land);
            isle.Transform.LocalPosition = PlaceOf(isles[i]);
            // Both sceneries get the same shape. The dark one is baked with its colours drawn
            // towards dusk and has no lights; the lit one keeps its colours.
            var (dark, lit) = (new Scenery(Hour.Night), new Scenery(Hour.Night));
            Shape(dark.Land, i);
            Shape(lit.Land, i);
            // The two lights stand close to the tower and the house that Shape places, so they
            // have to move along with them.
            lit.Light(0.2f, 2.7f, -0.5f, 2.6f, 1.3f);
            lit.Light(-0.9f, 0.7f, -0.9f, 1, 0.8f);
            // The pool becomes a mesh of its own, hung under "Lit", so that it is shown and hidden
            // together with the lit isle.
            lit.Spots.Pool(new(0.2f, 2.6f, 0.3f), 2.7f, Palette.Amber.Fade(0.55f));
            package.Mesh($"chart_dark{i}", dark.Land.Bake((point, front, colour) => dark.Paint(point, front, colour.WithAlpha(255).Towards(Palette.Dusk, 0.35f))));
            package.Mesh($"chart_lit{i}", lit.ToMesh());
            package.Mesh($"chart_glow{i}", lit.Spots.ToMesh());
            package.Shape("Dark", isle, $"chart_dark{i}", "land");
            package.Shape("Glow", package.Shape("Lit", isle, $"chart_lit{i}", "land"), $"chart_glow{i}", "glow");
        }

        var reefs = new Scenery(Hour.Night);
        foreach (var rock in rocks)
        {
            // All rocks share one mesh in the scene's own coordinates, so "Reefs" stays at the
            // origin. Turning each by its place keeps them from looking alike.
            var (x, z) = (PlaceOf(rock).X, PlaceOf(rock).Z);
            reefs.Land.At(x - 0.2f, -0.1f, z).Turned(y: 37 * x).Lathe(stone, 6, (0.55f, -0.1f), (0.42f, 0.3f), (0.12f, 0.62f));
            reefs.Land.At(x + 0.4f, -0.1f, z - 0.2f).Turned(y: 61 * z).Lathe(stone, 5, (0.3f, -0.1f), (0.2f, 0.2f), (0.05f, 0.34f));
        }
        package.Mesh("chart_reefs", reefs.ToMesh());
        package.Shape("Reefs", root, "chart_reefs", "land");

        package.Mesh("chart_boat", HomeIsland.Boat().Bake(new Scenery(Hour.Day).Paint));
        package.Shape("Boat", root, "chart_boat", "land").Transform.LocalScale = new(0.72f, 0.72f, 0.72f);

        var (buoy, shine) = (new Clay(), new Spots());
        buoy.Lathe(Palette.Gold, 12, (0.17f, 0), (0.17f, 0.05f));
        shine.Pool(new(0, 0.06f, 0), 0.55f, Palette.Gold.Fade(0.5f));
        package.Mesh("chart_buoy", buoy.Bake(static (_, _, colour) => colour));
        package.Mesh("chart_shine", shine.ToMesh());
        var way = SceneObject.Template("Way", root);
        // The scene holds 66 buoys from the start, named "0" to "65", each with its shine as a
        // child. They share two meshes.
        for (var i = 0; i < LongestWay; i++) package.Shape("Shine", package.Shape($"{i}", way, "chart_buoy", "land"), "chart_shine", "glow");
        package.Scene("sea_chart", root);
    }

    private static Vector3 PlaceOf((int X, int Y) cell) => SLGUtil.gridToReal(cell.X, cell.Y, 0);

    /// <summary>An isle with its tower, about four units wide.</summary>
    private static void Shape(Clay clay, int number)
    {
        // Just the ground turns with the number, isle 3 by 150 degrees. Tower, trees and house are
        // placed from the unturned clay.
        var ground = clay.Turned(y: 50 * number).Sized(1.08f, 1, 0.94f);
        ground.Lathe(sand, 11, (2.15f, -0.3f), (1.95f, 0.08f), (1.7f, 0.16f));
        ground.Lathe(grass, 10, (1.66f, 0.14f), (1.4f, 0.32f), (0.7f, 0.44f));
        Landmarks.Tower(clay.At(0.2f, 0.36f, 0.3f).Sized(0.36f));
        // The fixed seed gives the dark and the lit isle the same trees, so nothing jumps when one
        // replaces the other. Another call to random before or inside the loop would shift the
        // trees that follow.
        var random = new Random(number + 4);
        for (var i = 0; i < 4 + number % 2; i++)
        {
            // Steps of 1.1 with at most 0.4 of chance keep neighbouring trees at least 0.7 radians
            // apart.
            var (sin, cos) = MathF.SinCos(0.5f + 1.1f * i + 0.4f * random.NextSingle());
            var tree = clay.At(1.25f * cos, 0.28f, 1.15f * sin).Sized(0.5f + 0.2f * random.NextSingle());
            tree.Lathe(wood, 5, (0.12f, -0.2f), (0.1f, 0.4f));
            tree.Lathe(pine, 7, (0.6f, 0.3f), (0.2f, 1));
            tree.Lathe(pine.Towards(grass, 0.5f), 7, (0.46f, 0.85f), (0, 1.8f));
        }
        var house = clay.At(-0.9f, 0.3f, -0.55f).Turned(y: 25);
        house.Box(Palette.WarmWhite, 0.55f, 0.36f, 0.45f);
        // The roof starts at 0.36, the height of the walls below it; change both together.
        house.At(0, 0.36f, 0).Box(roofs[number % roofs.Length], 0.7f, 0.3f, 0.6f, top: 0.1f);
    }

    /// <summary>Thin lines between the cells around the isles. Each cell has three of its six sides.</summary>
    private static Mesh Grid()
    {
        const float half = 0.025f;
        var points = new List<Vector3>();
        for (var x = 30; x <= 45; x++)
        {
            for (var y = 10; y <= 42; y++)
            {
                var middle = PlaceOf((x, y));
                // The neighbours draw the other three sides, so inside the grid no line is drawn
                // twice.
                for (var side = 0; side < 3; side++)
                {
                    var (from, to) = (Corner(side), Corner(side + 1));
                    var aside = Vector3.Normalize(new(from.Z - to.Z, 0, to.X - from.X)) * half;
                    // Triangles reads the points in fours, going around each line, so this order
                    // has to stay.
                    points.AddRange([middle + from - aside, middle + from + aside, middle + to + aside, middle + to - aside]);
                }
            }
        }
        return new Mesh
        {
            Points = [.. points],
            Triangles = [.. Enumerable.Range(0, points.Count / 4).SelectMany(i => (int[])[4 * i, 4 * i + 1, 4 * i + 2, 4 * i + 2, 4 * i + 3, 4 * i])],
        };

        static Vector3 Corner(int number)
        {
            var (sin, cos) = MathF.SinCos(number * MathF.PI / 3);
            // Corner 1 lies at 60 degrees, where the sine is half the root of three: x becomes
            // half of unitX, and z half of gridRadius.
            return new Vector3(sin * SLGUtil.unitX / MathF.Sqrt(3), 0, cos * SLGUtil.gridRadius);
        }
    }
}
