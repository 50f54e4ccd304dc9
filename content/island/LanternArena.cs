/*
 * Builds the night arena of the battles and puts its meshes and the scene "fight_lantern" into a
 * package. AddTo has Stage, Rock and Decorate work on one Scenery, whose clay, lamps and soft
 * spots they share, and then bakes that into meshes. Compose sets up cameras, light, ground and
 * shapes, and finds the meshes by name, so the names in both methods must agree. Lamplight is
 * painted into the corner colours during baking, so a lamp that is moved changes the land's mesh
 * too.
 */
using System.Numerics;
using Builder;
using Content.Art;
using Content.Effects;
using Content.Models;
using Content.Shots;
using Engine;
using SkiaSharp;
using zub.util;
using zub.view;

namespace Content.Island;

/// <summary>
/// The place of the first battles: a round stage of stone on a rock in the sea, lit by lanterns, where the isles hold their
/// festivals. Its ground is flat, at height 0.
/// </summary>
internal static class LanternArena
{
    /// <summary>
    /// The stage is an ellipse: 7.2 from the middle to each side, but only 7.2 * 0.74 = 5.33 to the
    /// front and back.
    /// </summary>
    private const float Radius = 7.2f, Depth = 0.74f;

    private static readonly SKColor pale = new(0xC8, 0xB4, 0xA6), dark = new(0x8C, 0x80, 0x9E), inlay = new(0xE6, 0xB0, 0x5C), rock = new(0x74, 0x6A, 0x8C), moss = new(0x4F, 0x92, 0x80);

    /// <summary>
    /// The height must be exactly Ground.SeaLevel: AddDrifters compares with it to tell lanterns on
    /// the water, which also get a pool of light, from those in the air. The order counts as well,
    /// since size and colour follow from the index.
    /// </summary>
    private static readonly Vector3[] floats =
    [
        new(-5.4f, Ground.SeaLevel, -8.6f), new(4.4f, Ground.SeaLevel, -9.6f), new(-1.6f, Ground.SeaLevel, -11), new(1.9f, Ground.SeaLevel, -13.4f), new(-3.6f, Ground.SeaLevel, -14),
        new(9, Ground.SeaLevel, 13), new(-9, Ground.SeaLevel, 16), new(3, Ground.SeaLevel, 24), new(-4, Ground.SeaLevel, 32),
    ];

    /// <summary>Beside the words that are written in the sky after a battle.</summary>
    private static readonly Vector3[] flyers =
    [
        new(-5.2f, 8.2f, 14), new(4.7f, 10.4f, 18), new(-5.8f, 12.6f, 24), new(6.6f, 9, 26), new(-8, 13, 32), new(-7.6f, 16.4f, 38), new(9, 15, 42),
    ];

    public static void AddTo(PackageDraft package)
    {
        var scenery = new Scenery(Hour.Night);
        Stage(scenery.Land);
        Rock(scenery.Land);
        // Has to run before the meshes are made: Paint adds up the lamps registered here, and a
        // later one would light nothing. The mesh of the spots in turn has to follow Horizon,
        // which still adds halos and stars to them.
        Decorate(scenery);
        package.Materials("content/island/materials");
        package.Mesh("arena_horizon", Surroundings.Horizon(scenery));
        package.Mesh("arena_land", scenery.ToMesh());
        package.Mesh("arena_sea", Surroundings.Sea(Hour.Night, Inland, glitter: 0.45f));
        package.Mesh("arena_spots", scenery.Spots.ToMesh());
        Surroundings.AddDrifters(package, "arena_floats", floats, 0.62f);
        Surroundings.AddDrifters(package, "arena_flyers", flyers, 1.3f);
        package.Scene("fight_lantern", Compose(package));
    }

    private static SceneObject[] Compose(PackageDraft package)
    {
        var rig = SceneObject.Template("CameraRoot");
        var eye = SceneObject.Template("Camera", rig);
        eye.Tag = "MainCamera";
        eye.Transform.LocalPosition = LanternStage.Place;
        eye.Transform.LocalEuler = LanternStage.Turn;
        var camera = eye.Add<Camera>();
        (camera.FieldOfView, camera.Near, camera.Far, camera.Background, camera.Depth) = (35, 0.5f, 260, Palette.Night.ToUi(), 0.5f);
        camera.CullingMask = SceneLayers.OfWorld;
        eye.Add<CameraCtrl>().dragable = true;

        var light = SceneObject.Template("Light");
        light.Transform.LocalEuler = new Vector3(50, 24, 0);
        light.Add<Light>().Color = new Color(1, 0.92f, 0.8f, 1);

        var ground = SceneObject.Template("Ground");
        ground.Layer = BattleLayers.Ground;
        // Centre -0.5 and height 1 put the top of the box at 0, level with the stage. It reaches
        // 30 to each side, far beyond the stones.
        var floor = ground.Add<BoxCollider>();
        (floor.Center, floor.Size) = (new Vector3(0, -0.5f, 0), new Vector3(60, 1, 60));

        var scenery = SceneObject.Template("Scene Prefab");
        Put("Horizon", "land");
        Put("Land", "land");
        Put("Sea", "sea");
        Put("Spots", "glow");
        Drift("Floats", new(0.25f, 0.03f, 0.1f), 11);
        Drift("Flyers", new(0.5f, 0.8f, 0), 17);
        // The scripts let them rise.
        var rising = BattleEffects.Rising(package);
        rising.Transform.LocalPosition = new Vector3(0, Ground.SeaLevel, 30);
        rising.SetActive(false);
        return [rig, light, ground, scenery, rising, LineUpPlaces.Compose(package)];

        void Drift(string name, Vector3 way, float seconds)
        {
            var drift = Put(name, "land").Add<Sway>();
            (drift.Move, drift.Seconds) = (way, seconds);
            // Put hangs the glow under the scenery first; it then moves below the swaying
            // lanterns, so that light and paper stay together. Its name in lower case, as in
            // "arena_floats_glow", is the one that AddDrifters gives to the second mesh.
            Put(name + "_Glow", "glow").Transform.SetParent(drift.Transform);
        }

        SceneObject Put(string name, string material) => package.Shape(name, scenery, "arena_" + name.ToLowerInvariant(), material);
    }

    /// <summary>How far inland a place lies: 0 at the shore.</summary>
    private static float Inland(float x, float z) => 1 - new Vector2(x / 10.2f, (z - 0.8f) / 7.8f).Length() + 0.2f * (MathX.Noise(x * 0.4f + 3, z * 0.4f + 8) - 0.5f);

    /// <summary>Rings of slabs around a compass rose. Small slabs, so that each takes the light of the lamps near it.</summary>
    private static void Stage(Clay clay)
    {
        const int rings = 14, slabs = 64;
        for (var ring = 0; ring < rings; ring++)
        {
            for (var slab = 0; slab < slabs; slab++)
            {
                var (a, b, c, d) = (Corner(ring, slab), Corner(ring + 1, slab), Corner(ring + 1, slab + 1), Corner(ring, slab + 1));
                // Every ring is laid half a stone further than the one inside it.
                var stone = (slab + ring % 4 / 2 * 2) / 4;
                // A stone is four slabs wide and two rings deep, and all its slabs read the same
                // noise, so they share one tint. In rings 0 and 1 slabs 0 to 3 are stone 0; in
                // rings 2 and 3 the shift is 2, so slabs 2 to 5 make stone 1.
                var colour = ColourOf(ring, slab).Towards(dark, 0.35f * MathX.Noise(stone * 3.7f, ring / 2 * 5.3f));
                // The order a, c, b is clockwise from above, as Triangle expects; a, b, c would
                // turn the floor's faces downwards.
                clay.Triangle(colour, a, c, b);
                // In ring 0 the corners a and d both lie in the middle, so a slab there is a
                // single wedge and its second triangle would have no area.
                if (ring > 0) clay.Triangle(colour, a, d, c);
            }
        }
        // The rim: a wall 0.34 high that hangs from the outermost corners and gives the flat floor
        // its thickness.
        for (var slab = 0; slab < slabs; slab++)
        {
            var (a, b) = (Corner(rings, slab), Corner(rings, slab + 1));
            var down = new Vector3(0, -0.34f, 0);
            clay.Triangle(dark, a, b, a + down);
            clay.Triangle(dark, a + down, b, b + down);
        }

        static Vector3 Corner(int ring, int slab)
        {
            // Slab 64 comes out at slab 0's corner except for a tiny rounding error, which Bake
            // removes when it rounds points to thousandths.
            var (sin, cos) = MathF.SinCos(MathF.Tau * slab / slabs);
            var radius = Radius * ring / rings;
            return new(radius * cos, 0, radius * sin * Depth);
        }

        static SKColor ColourOf(int ring, int slab)
        {
            // Rings 6 and 12 are closed bands of inlay. Within the first, groups of four slabs
            // alternate, which makes 64 / 4 = 16 wedges, eight of them tinted; the number of slabs
            // must stay a multiple of 8 for the pattern to close.
            if (ring is 6 or 12) return inlay;
            if (ring < 6 && slab / 4 % 2 == 0) return inlay.Towards(pale, 0.3f);
            return ring == 13 ? dark : pale;
        }
    }

    /// <summary>What carries the stage: moss behind it, cliffs down to the water.</summary>
    private static void Rock(Clay clay)
    {
        const int sides = 44;
        // Sizes are shares of the stage's radius, heights go down from its floor. Five outlines
        // make four bands: the first two are moss, the others rock.
        ReadOnlySpan<(float Size, float Height)> steps = [(0.94f, -0.12f), (1.12f, -0.2f), (1.24f, -0.55f), (1.3f, -1.3f), (1.42f, -2.2f)];
        for (var step = 0; step + 1 < steps.Length; step++)
        {
            for (var side = 0; side < sides; side++)
            {
                var (a, b, c, d) = (Corner(steps[step], side), Corner(steps[step + 1], side), Corner(steps[step + 1], side + 1), Corner(steps[step], side + 1));
                var colour = (step < 2 ? moss : rock).Towards(dark, 0.5f * MathX.Noise(side * 1.9f, step * 2.3f));
                clay.Triangle(colour, a, c, b);
                clay.Triangle(colour, a, d, c);
            }
        }

        static Vector3 Corner((float Size, float Height) step, int side)
        {
            // Without this, side 44 would read other noise than side 0, and the ring would not
            // close.
            side %= sides;
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / sides);
            // Outlines wider than the stage are made uneven, by a factor that is 1 where the noise
            // is 0.25. It depends on side and size only, so two bands that share an outline get
            // the same corners and meet.
            var size = Radius * step.Size * (step.Size > 1 ? 0.96f + 0.16f * MathX.Noise(side * 0.83f, step.Size * 9) : 1);
            // The back is nearly as deep as it is wide, which leaves ground for the tower and
            // pines; the front follows the stage closely, with 0.78 against its 0.74. Both halves
            // meet at the sides, where the sine is 0 and the factor has no effect.
            return new(size * cos, step.Height, size * sin * (sin > 0 ? 0.96f : Depth + 0.04f));
        }
    }

    private static void Decorate(Scenery scenery)
    {
        Vector3 tower = new(-3.9f, -0.25f, 7.1f);
        Landmarks.Tower(scenery.Land.At(tower.X, tower.Y, tower.Z).Sized(0.92f));
        scenery.Light(tower.X, tower.Y + 5.6f, tower.Z - 1.3f, 5, 1.1f);
        // Light has already added a flickering halo of 0.35 + 5 * 0.3 = 1.85; this one is wider
        // and steady.
        scenery.Spots.Halo(tower with { Y = tower.Y + 5.6f, Z = tower.Z - 1.4f }, 4.6f, Palette.Amber.Fade(0.42f));

        Landmarks.Festoon(scenery, new(-6.4f, -0.1f, 3.5f), new(-2.1f, -0.1f, 5.6f), new(2.5f, -0.1f, 5.6f), new(6.4f, -0.1f, 3.5f));
        foreach (var side in (float[])[-1, 1])
        {
            Landmarks.LampPost(scenery, side * 6.9f, 0, 1.4f);
            StoneLantern(scenery, side * 5.9f, -3.6f);
            StoneLantern(scenery, side * 2.3f, -5.2f);
        }
        ReadOnlySpan<(float X, float Z, float Size)> pines = [(4.4f, 6.5f, 1.1f), (5.5f, 5.6f, 0.8f), (-6.4f, 5.3f, 0.9f), (3.2f, 7, 0.75f)];
        foreach (var (x, z, size) in pines) Landmarks.Pine(scenery, x, z, size);
    }

    /// <summary>A low lantern in front of the stage, over which the fight is seen.</summary>
    private static void StoneLantern(Scenery scenery, float x, float z)
    {
        var clay = scenery.Land.At(x, -0.15f, z);
        clay.Lathe(dark, 6, (0.3f, 0), (0.26f, 0.16f), (0.13f, 0.2f), (0.13f, 0.42f), (0.28f, 0.5f));
        // The parts are stacked: the foot ends at 0.5, the lit part reaches from there to 0.76,
        // and the roof starts at 0.76. Whoever changes one height has to move what stands above
        // it.
        clay.At(0, 0.5f, 0).Lathe(Figure.Shining(new(0xFF, 0xDC, 0x7E)), 6, (0.2f, 0), (0.2f, 0.26f));
        clay.At(0, 0.76f, 0).Lathe(dark, 6, (0.38f, 0), (0.12f, 0.2f), (0, 0.3f));
        // Counts from the scene's zero point, not from the clay's, which lies at -0.15. The lit
        // part spans 0.35 to 0.61 there, so the lamp sits inside it.
        scenery.Light(x, 0.5f, z, 2.1f, 0.9f);
        scenery.Spots.Shadow(x, -0.12f, z, 0.45f, 0.4f);
    }
}
