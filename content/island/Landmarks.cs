/*
 * Places buildings, lamps and plants on the island. Add runs once for each hour's scenery and
 * calls a method for each kind of thing. Most of these methods do up to three things: model the
 * shape in the land's clay, lay a soft shadow among the spots, and register a light where
 * something shines. Shapes are modelled around their own zero point through At, Turned and Sized,
 * while lights and spots take island coordinates, so anything moved must be moved in both.
 */
using System.Numerics;
using Content.Art;
using Content.Models;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Island;

/// <summary>What people built on the island, and what grows there.</summary>
internal static class Landmarks
{
    private static readonly SKColor wood = new(0x9A, 0x6A, 0x4E), darkWood = new(0x5E, 0x40, 0x42), plaster = new(0xFF, 0xEE, 0xD6), stone = new(0x9C, 0x90, 0xAC);
    private static readonly SKColor window = Shining(new(0xFF, 0xDC, 0x7E)), leaf = new(0x2F, 0x86, 0x78), pine = new(0x2A, 0x6E, 0x74);

    public static void Add(Scenery scenery)
    {
        var hill = Ground.Hill;
        Tower(scenery.Land.At(hill.X, hill.Y, hill.Z));
        // The height lies within the tower's glass, which spans 5.5 to 6.6, and the light is moved
        // forward to fall on the front.
        scenery.Light(hill.X, hill.Y + 6.1f, hill.Z - 1.4f, 5, 1.1f);
        scenery.Spots.Halo(hill with { Y = hill.Y + 6.1f, Z = hill.Z - 1.5f }, 5, Palette.Amber.Fade(0.42f));
        scenery.Spots.Shadow(hill.X, hill.Y, hill.Z, 2.3f, 2.3f);
        // Each step is 0.24 higher and 0.3 further back. The sixth starts at 1.22 and ends at
        // 1.46, just below the hill's top at 1.5.
        for (var step = 0; step < 6; step++) scenery.Land.At(hill.X, 0.02f + step * 0.24f, 1.5f + step * 0.3f).Box(stone, 1.5f, 0.24f, 0.5f);

        House(scenery, -4.6f, 3, 24, Palette.Coral, 1);
        House(scenery, -7.2f, 0.9f, 52, new(0x6F, 0x7F, 0xD0), 0.86f);
        House(scenery, 5.6f, 2.6f, -28, new(0x3F, 0xA8, 0xA2), 1.06f);
        House(scenery, 7.6f, 0, -58, new(0xE8, 0x9A, 0x4E), 0.84f);
        Jetty(scenery);
        Festoon(scenery, new(-3.9f, 0, 1.7f), new(-1.1f, 0, 2.2f), new(3.3f, 0, 2.1f), new(5.2f, 0, -0.2f));
        Stall(scenery, 3.9f, -2.3f);

        ReadOnlySpan<(float X, float Z, float Size)> pines = [(-2.6f, 5.2f, 1.25f), (-1.4f, 6.4f, 1), (4.2f, 5.4f, 1.2f), (5.4f, 4.9f, 0.9f), (-6.6f, 3.9f, 1.1f), (8.3f, 2.2f, 1), (-8.9f, -0.2f, 0.8f), (3.4f, 6.8f, 0.9f)];
        foreach (var (x, z, size) in pines) Pine(scenery, x, z, size);
        ReadOnlySpan<(float X, float Z, float Size)> trees = [(-6, -2.4f, 0.9f), (6.6f, -2.6f, 0.8f), (-3, 4.4f, 0.8f), (7.4f, 3.6f, 0.9f), (0.9f, -4.6f, 0.5f), (5.3f, -4.2f, 0.8f)];
        foreach (var (x, z, size) in trees) Tree(scenery, x, z, size);
        Scatter(scenery);
    }

    /// <summary>A keeper's tower, eight units high, on its own zero point. Far ones are too small to show their bars and railings.</summary>
    public static void Tower(Clay clay, bool isFar = false)
    {
        // The foot begins 0.4 below the zero point, so uneven ground leaves no gap under it.
        clay.Lathe(stone, 10, (1.5f, -0.4f), (1.5f, 0.2f), (1.3f, 0.45f));
        ReadOnlySpan<float> rings = [0.4f, 1.6f, 2.5f, 3.7f, 4.5f, 5.3f];
        // Six heights make five bands in two colours by turns. Radius narrows the wall evenly,
        // from 1.18 at the bottom to 0.74 at the top, so neighbouring bands meet without a step.
        for (var i = 0; i + 1 < rings.Length; i++) clay.Lathe(i % 2 == 0 ? plaster : Palette.Coral, 12, (Radius(rings[i]), rings[i]), (Radius(rings[i + 1]), rings[i + 1]));
        clay.At(0, 0.4f, -1.06f).Box(darkWood, 0.72f, 1.05f, 0.3f);
        // The box is 0.2 deep and its middle lies 0.06 inside the wall, so about 0.04 of the
        // window stands out at any height.
        foreach (var height in (float[])[2.75f, 4.65f]) clay.At(0, height, -Radius(height) + 0.06f).Box(window, 0.3f, 0.5f, 0.2f);
        clay.Lathe(darkWood, 12, (0.8f, 5.15f), (1.14f, 5.36f), (1.14f, 5.5f));
        clay.Lathe(window, 8, (0.6f, 5.5f), (0.66f, 6.6f));
        clay.Lathe(Palette.Gold, 8, (1.05f, 5.83f), (1.11f, 5.85f), (1.11f, 5.9f), (1.05f, 5.92f));
        clay.Lathe(Palette.Coral, 8, (1.06f, 6.58f), (0.5f, 7.15f), (0, 7.9f));
        clay.At(0, 7.92f, 0).Ball(Palette.Gold, 0.13f, 8);
        if (isFar) return;
        for (var i = 0; i < 8; i++)
        {
            // Half a step is added, so the bars stand at 22.5, 67.5 degrees and so on.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / 8);
            // The bars lean outwards with the glass and keep 0.04 away from it at both ends.
            clay.Rod(darkWood, 0.035f, new(cos * 0.64f, 5.5f, sin * 0.64f), new(cos * 0.7f, 6.6f, sin * 0.7f), 4);
            // The posts end at 5.85, inside the golden rail that is made even for far towers.
            clay.Rod(darkWood, 0.03f, new(cos * 1.06f, 5.5f, sin * 1.06f), new(cos * 1.06f, 5.85f, sin * 1.06f), 4);
        }

        static float Radius(float height) => 1.22f - height * 0.09f;
    }

    private static void House(Scenery scenery, float x, float z, float turn, SKColor roof, float size)
    {
        var ground = Ground.Height(x, z);
        // Sinks the house by 0.1 to hide gaps on a slope. All parts below are in the house's own
        // units, turned and sized with it; its front is at negative z.
        var clay = scenery.Land.At(x, ground - 0.1f, z).Turned(y: turn).Sized(size);
        clay.Box(stone, 2.1f, 0.3f, 1.9f);
        clay.At(0, 0.3f, 0).Box(plaster, 1.9f, 1.15f, 1.7f);
        // The gable starts at 1.42, a little below the wall's top at 1.45, so no slit shows. It
        // rises 0.95 over 0.95, which is why the roof halves are turned by 45 degrees.
        clay.At(0, 1.42f, 0).Plate(plaster, 1.68f, (-0.95f, 0), (0, 0.95f), (0.95f, 0));
        foreach (var side in (float[])[-1, 1]) clay.At(side * 0.6f, 1.82f, 0).Turned(z: -side * 45).Box(roof, 1.7f, 0.13f, 2.1f);
        clay.At(0.55f, 1.8f, 0.35f).Box(stone, 0.3f, 0.95f, 0.3f);
        clay.At(-0.36f, 0.3f, -0.84f).Box(darkWood, 0.5f, 0.86f, 0.12f);
        clay.At(0.44f, 0.72f, -0.84f).Box(darkWood, 0.56f, 0.54f, 0.1f);
        // Must stand out further than the dark frame behind it: its face is at -0.92, the frame's
        // at -0.89.
        clay.At(0.44f, 0.78f, -0.86f).Box(window, 0.42f, 0.42f, 0.12f);
        clay.At(0, 1.62f, -0.82f).Box(window, 0.26f, 0.32f, 0.12f);
        clay.At(0.94f, 0.78f, 0).Box(window, 0.1f, 0.4f, 0.5f);
        clay.At(-0.94f, 0.78f, 0).Box(window, 0.1f, 0.4f, 0.5f);
        scenery.Spots.Shadow(x, ground, z, 2.1f * size, 1.9f * size);
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        // Lights don't follow the clay's turn, so the spot before the front is worked out here.
        // For the house at (-4.6, 3) with turn 24 and size 1 it is about (-4.85, 1.81).
        scenery.Light(x - sin * 1.3f * size + 0.3f * cos, ground + 0.95f * size, z - cos * 1.3f * size, 1.5f, 0.5f);
    }

    private static void Jetty(Scenery scenery)
    {
        // The deck lies 0.6 above the sea.
        const float height = -0.5f;
        var clay = scenery.Land;
        // Planks are 0.31 deep and set 0.36 apart, which leaves narrow gaps. Shift and turn follow
        // from the index, with a turn between -3 and 3 degrees, so the planks look uneven but come
        // out the same for day and night.
        for (var i = 0; i < 15; i++) clay.At(-2.4f + 0.03f * (i % 3), height, -5.1f - i * 0.36f).Turned(y: i * 37 % 7 - 3).Box(i % 2 == 0 ? wood : wood.Towards(darkWood, 0.2f), 1.5f, 0.1f, 0.31f);
        for (var i = 0; i < 4; i++)
        {
            // The posts start at -2, well under the water, and stand 0.32 above the deck.
            foreach (var side in (float[])[-0.75f, 0.75f]) clay.Rod(darkWood, 0.09f, new(-2.38f + side, -2, -5.4f - i * 1.5f), new(-2.38f + side, height + 0.32f, -5.4f - i * 1.5f));
        }
        LampPost(scenery, -3.12f, height, -9.9f);
        clay.At(-1.9f, height + 0.1f, -9.5f).Lathe(wood, 8, (0.2f, 0), (0.25f, 0.22f), (0.2f, 0.45f));
        clay.At(-1.86f, height + 0.1f, -8.9f).Turned(y: 20).Box(wood.Towards(Palette.Gold, 0.3f), 0.42f, 0.36f, 0.42f);
    }

    /// <summary>
    /// The caller gives the height, as a post may stand on the jetty instead of the ground.
    /// </summary>
    public static void LampPost(Scenery scenery, float x, float y, float z)
    {
        var clay = scenery.Land.At(x, y, z);
        clay.Rod(darkWood, 0.06f, new(0, -0.4f, 0), new(0, 1.75f, 0));
        clay.At(0, 1.72f, 0).Lathe(window, 8, (0.1f, 0), (0.19f, 0.12f), (0.19f, 0.28f), (0.1f, 0.4f));
        clay.At(0, 2.1f, 0).Lathe(darkWood, 8, (0.2f, 0), (0, 0.14f));
        // The middle of the lamp's glass, which reaches from 1.72 to 2.12.
        scenery.Light(x, y + 1.92f, z, 2.4f);
        scenery.Spots.Shadow(x, y, z, 0.35f, 0.35f);
    }

    /// <summary>Small coloured lanterns on a rope from pole to pole.</summary>
    public static void Festoon(Scenery scenery, params ReadOnlySpan<Vector3> feet)
    {
        const float poleHeight = 2.5f;
        const int pieces = 8;
        SKColor[] colours = [Palette.Gold, Palette.Coral, Palette.SeaGreen, new(0xFF, 0x9E, 0xB4)];
        foreach (var foot in feet)
        {
            scenery.Land.Rod(darkWood, 0.05f, foot, foot + Vector3.UnitY * poleHeight);
            scenery.Land.At(foot.X, poleHeight, foot.Z).Ball(Palette.Gold, 0.08f, 6);
            scenery.Spots.Shadow(foot.X, foot.Y, foot.Z, 0.3f, 0.3f);
        }
        for (var i = 0; i + 1 < feet.Length; i++)
        {
            // Copied out of the span because a local function cannot capture one.
            var (from, to) = (feet[i], feet[i + 1]);
            for (var piece = 0; piece < pieces; piece++)
            {
                var (a, b) = (Hanging(piece), Hanging(piece + 1));
                scenery.Land.Rod(darkWood, 0.014f, a, b, 3);
                // Lanterns hang at the odd joints only, four on each rope, and so never at a pole.
                if (piece is 0 || piece % 2 == 0) continue;
                // Each rope starts one colour later: the first with gold, the second with coral.
                var colour = colours[(piece / 2 + i) % colours.Length];
                scenery.Land.At(a.X, a.Y - 0.34f, a.Z).Lathe(Shining(colour.Towards(SKColors.White, 0.25f)), 7, (0.07f, 0), (0.14f, 0.09f), (0.14f, 0.2f), (0.07f, 0.29f));
                scenery.Light(a.X, a.Y - 0.2f, a.Z, 0.9f, 0.25f);
            }

            Vector3 Hanging(int at)
            {
                var share = at / (float)pieces;
                // The rope sags in a parabola: 2.5 high at both poles and 2.5 - 2.6 * 0.25 = 1.85
                // in the middle.
                return Vector3.Lerp(from, to, share) + Vector3.UnitY * (poleHeight - 2.6f * share * (1 - share));
            }
        }
    }

    private static void Stall(Scenery scenery, float x, float z)
    {
        // Stands at height 0, so it belongs on the flat place.
        var clay = scenery.Land.At(x, 0, z).Turned(y: -24);
        clay.Box(wood, 1.7f, 0.62f, 0.8f);
        clay.At(0, 0.62f, 0).Box(plaster, 1.84f, 0.07f, 0.94f);
        foreach (var side in (float[])[-0.84f, 0.84f]) clay.Rod(darkWood, 0.04f, new(side, 0, 0.3f), new(side, 1.7f, 0.3f));
        // Strips 0.38 wide at steps of 0.38 join into one striped awning.
        for (var i = 0; i < 5; i++) clay.At(-0.76f + i * 0.38f, 1.5f, 0.02f).Turned(x: -20).Box(i % 2 == 0 ? Palette.Coral : plaster, 0.38f, 0.07f, 1.25f);
        // The odd ones lie 0.2 further back, which makes two rows.
        for (var i = 0; i < 6; i++) clay.At(-0.62f + i * 0.25f, 0.77f, -0.12f + i % 2 * 0.2f).Ball(i % 3 == 0 ? Palette.Coral : i % 3 == 1 ? Palette.Gold : new(0x9A, 0xD0, 0x5E), 0.1f, 6);
        scenery.Spots.Shadow(x, 0, z, 1.5f, 1.1f);
        scenery.Light(x, 1.25f, z - 0.2f, 1.3f, 0.5f);
    }

    public static void Pine(Scenery scenery, float x, float z, float size)
    {
        var ground = Ground.Height(x, z);
        // The turn comes from x, so trees differ without any random numbers.
        var clay = scenery.Land.At(x, ground, z).Turned(y: x * 50).Sized(size);
        clay.Lathe(darkWood, 6, (0.16f, -0.2f), (0.12f, 0.6f));
        clay.Lathe(pine, 8, (0.92f, 0.5f), (0.3f, 1.4f));
        // Each tier begins below the top of the one beneath, here 1.2 against 1.4, so the trunk
        // never shows between them.
        clay.Lathe(pine.Towards(leaf, 0.4f), 8, (0.74f, 1.2f), (0.2f, 2.05f));
        clay.Lathe(pine.Towards(leaf, 0.8f), 8, (0.54f, 1.85f), (0, 2.9f));
        scenery.Spots.Shadow(x, ground, z, 1.2f * size, 1.1f * size);
    }

    public static void Tree(Scenery scenery, float x, float z, float size)
    {
        var ground = Ground.Height(x, z);
        var clay = scenery.Land.At(x, ground, z).Turned(y: x * 70).Sized(size);
        // The trunk goes 0.2 into the ground for the sake of slopes.
        clay.Lathe(darkWood, 6, (0.15f, -0.2f), (0.1f, 1));
        clay.At(0, 1.45f, 0).Ball(leaf, 0.8f, 8);
        clay.At(0.5f, 1.1f, -0.2f).Ball(leaf.Towards(Palette.SeaGreen, 0.25f), 0.5f, 7);
        clay.At(-0.44f, 1.2f, -0.16f).Ball(leaf.Towards(Palette.SeaGreen, 0.15f), 0.46f, 7);
        scenery.Spots.Shadow(x, ground, z, 1.2f * size, 1.1f * size);
    }

    /// <summary>Rocks along the shore, bushes and flowers in the meadow.</summary>
    private static void Scatter(Scenery scenery)
    {
        // The fixed seed puts everything in the same places by day and by night.
        var random = new Random(21);
        SKColor[] flowers = [Palette.Gold, new(0xFF, 0x9E, 0xB4), Palette.WarmWhite, new(0xB8, 0x9A, 0xFF)];
        for (var i = 0; i < 420; i++)
        {
            // All three numbers are drawn before anything is decided, so a change to the rules
            // below leaves the other places as they are.
            var (x, z, kind) = (22 * random.NextSingle() - 11, 15 * random.NextSingle() - 7.5f, random.NextSingle());
            var (inland, ground) = (Ground.Inland(x, z), Ground.Height(x, z));
            var clay = scenery.Land.At(x, ground, z).Turned(y: 360 * kind);
            // One number, kind, chooses the plant, its size and its turn. At the shore 0.3 gives a
            // rock of radius 0.55; in the meadow it gives a flower of 0.065, and from 0.5 to 0.9
            // nothing grows. The limits on ground keep the flat place at height 0 free for the
            // keepers.
            if (inland is > -0.1f and < 0.0f && kind < 0.4f) clay.Sized(1, 0.7f, 0.9f).Ball(stone, 0.25f + kind, 6);
            else if (inland > 0.12f && ground > 0.04f && kind < 0.5f) clay.At(0, 0.06f, 0).Ball(flowers[i % flowers.Length], 0.05f + 0.05f * kind, 5);
            else if (inland > 0.12f && ground > 0.1f && kind > 0.9f) clay.Sized(1, 0.75f, 1).Ball(leaf, 0.3f, 7);
        }
    }
}
