using System.Numerics;
using Content.Art;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Models;

/// <summary>The six keepers of the player, each with a silhouette of its own.</summary>
internal static class Keepers
{
    private static readonly SKColor fair = new(0xFF, 0xD9, 0xB8), tan = new(0xE8, 0xAE, 0x82), brown = new(0xB0, 0x74, 0x52);
    private static readonly SKColor wood = new(0x8A, 0x54, 0x36), darkWood = new(0x5C, 0x36, 0x2A), iron = new(0x8E, 0x9C, 0xB8);

    public static readonly Figure[] All = [Hat(), Cloak(), Lantern(), Hammer(), Kite(), Drum()];

    /// <summary>An old pilot under a straw hat wider than he is.</summary>
    private static Figure Hat()
    {
        SKColor robe = new(0x2F, 0xA7, 0xA0), straw = new(0xF4, 0xC8, 0x6A);
        var clay = new Clay();
        Robe(clay, robe, Palette.WarmWhite);
        Arm(clay, robe, fair, new(-0.16f, 0.64f, 0.02f), new(-0.36f, 0.38f, 0.12f));
        Arm(clay, robe, fair, new(0.16f, 0.64f, 0.02f), new(0.4f, 0.5f, 0.14f));
        clay.Rod(wood, 0.03f, new(0.42f, 0.02f, 0.16f), new(0.4f, 1.0f, 0.16f));
        var head = clay.At(0, 1, 0);
        Head(head, fair);
        head.At(0, -0.4f, 0.22f).Turned(x: 18).Lathe(Palette.WarmWhite, 8, (0.02f, -0.14f), (0.16f, 0.1f), (0.17f, 0.2f), (0.1f, 0.24f));
        var hat = head.At(0, 0.17f, -0.05f).Turned(x: -13);
        hat.Lathe(straw.Towards(wood, 0.35f), 14, (0.3f, -0.02f), (0.8f, -0.04f));
        hat.Lathe(straw, 14, (0.82f, -0.04f), (0.8f, 0), (0.42f, 0.15f));
        hat.Lathe(Palette.Coral, 14, (0.425f, 0.14f), (0.36f, 0.21f));
        hat.Lathe(straw, 14, (0.36f, 0.2f), (0.16f, 0.37f), (0, 0.44f));
        return new("keeper_hat", clay);
    }

    /// <summary>A night watch in a cloak with a high collar.</summary>
    private static Figure Cloak()
    {
        SKColor red = Palette.Coral, deep = new(0xB9, 0x3A, 0x48);
        var clay = new Clay();
        Robe(clay, new(0x3C, 0x3F, 0x78), Palette.Gold);
        var head = clay.At(0, 1.02f, 0);
        Head(head, brown);
        head.At(0, 0.07f, -0.05f).Sized(1.1f, 1, 1.06f).Lathe(new(0x2B, 0x20, 0x30), 10, (0.33f, 0.06f), (0.34f, 0.14f), (0.24f, 0.29f), (0, 0.36f));
        clay.At(0, 0.66f, 0.18f).Ball(Shining(Palette.Gold), 0.06f, 8);
        // Behind the shoulders and open in front.
        var cloak = new Clay();
        Drape(cloak, red, deep, (0.26f, 0.04f), (0.4f, -0.18f), (0.58f, -0.46f), (0.84f, -0.71f));
        Drape(cloak, deep, red, (0.62f, 0.4f), (0.27f, -0.04f));
        return new("keeper_cloak", clay, new FigurePart("cloak", new(0, 0.74f, 0), cloak, new(5, 0, 2), 2.1f));
    }

    /// <summary>The lamplighter, whose lantern hangs from a long crook.</summary>
    private static Figure Lantern()
    {
        SKColor robe = new(0x4A, 0x63, 0xB8), hood = new(0x37, 0x4B, 0x98);
        var clay = new Clay();
        Robe(clay, robe, Palette.Gold);
        Arm(clay, robe, fair, new(-0.16f, 0.64f, 0.02f), new(-0.34f, 0.36f, 0.14f));
        Arm(clay, robe, fair, new(0.16f, 0.64f, 0.02f), new(0.44f, 0.62f, 0.14f));
        var head = clay.At(0, 1, 0);
        Head(head, fair);
        head.At(0, 0.02f, -0.06f).Turned(x: -24).Lathe(hood, 10, (0.36f, -0.16f), (0.42f, 0.02f), (0.36f, 0.2f), (0.2f, 0.38f), (0, 0.62f));
        clay.Rod(wood, 0.032f, new(0.46f, 0, 0.16f), new(0.46f, 1.62f, 0.16f));
        clay.Rod(wood, 0.03f, new(0.46f, 1.6f, 0.16f), new(0.6f, 1.74f, 0.18f));
        clay.Rod(wood, 0.03f, new(0.6f, 1.74f, 0.18f), new(0.8f, 1.66f, 0.2f));
        var lamp = new Clay();
        lamp.Rod(darkWood, 0.012f, new(0, 0, 0), new(0, -0.12f, 0));
        lamp.At(0, -0.56f, 0).Lathe(darkWood, 8, (0.1f, -0.03f), (0.12f, 0.02f));
        lamp.At(0, -0.56f, 0).Lathe(Shining(new(0xFF, 0xD8, 0x74)), 8, (0.12f, 0.02f), (0.21f, 0.14f), (0.21f, 0.28f), (0.12f, 0.4f));
        lamp.At(0, -0.16f, 0).Lathe(darkWood, 8, (0.16f, 0), (0.05f, 0.06f));
        return new("keeper_lantern", clay, new FigurePart("lamp", new(0.8f, 1.66f, 0.2f), lamp, new(4, 0, 11), 2.4f));
    }

    /// <summary>The smith: broad, bearded, with a hammer as large as her patience.</summary>
    private static Figure Hammer()
    {
        SKColor shirt = new(0x8C, 0x5F, 0xC4), hair = new(0xE8, 0x6A, 0x36);
        var clay = new Clay();
        Robe(clay, shirt, darkWood, 1.3f);
        clay.At(0, 0.2f, 0.075f).Lathe(wood, 10, (0.385f, 0), (0.33f, 0.18f), (0.24f, 0.42f));
        Arm(clay, shirt, tan, new(-0.2f, 0.64f, 0), new(-0.46f, 0.42f, 0.14f));
        Arm(clay, shirt, tan, new(0.2f, 0.64f, 0), new(0.5f, 0.66f, 0.16f));
        var head = clay.At(0, 1, 0.02f);
        Head(head, tan);
        head.At(0, 0.05f, -0.07f).Lathe(hair, 9, (0.36f, -0.12f), (0.4f, 0.1f), (0.28f, 0.3f), (0, 0.38f));
        head.At(0, 0.42f, -0.12f).Ball(hair, 0.15f, 8);
        head.At(0, 0.02f, -0.04f).Turned(x: -12).Lathe(Palette.Gold, 10, (0.395f, 0.1f), (0.385f, 0.17f));
        var hammer = new Clay();
        hammer.Rod(wood, 0.045f, new(0, -0.4f, 0), new(0, 0.86f, 0), 8);
        hammer.At(0, 0.72f, 0).Box(iron, 0.66f, 0.36f, 0.36f, 0.94f);
        hammer.At(-0.36f, 0.69f, 0).Box(Palette.Gold, 0.1f, 0.42f, 0.42f);
        hammer.At(0.36f, 0.69f, 0).Box(Palette.Gold, 0.1f, 0.42f, 0.42f);
        return new("keeper_hammer", clay, new FigurePart("hammer", new(0.52f, 0.66f, 0.18f), hammer, new(3, 0, 5), 2.8f));
    }

    /// <summary>The youngest, who reads the wind from a kite.</summary>
    private static Figure Kite()
    {
        SKColor shirt = new(0xF6, 0xF0, 0xDE), scarf = Palette.SeaGreen;
        var clay = new Clay();
        var small = clay.Sized(0.9f);
        Robe(small, shirt, new(0x4F, 0x9B, 0xE0));
        Arm(small, shirt, tan, new(-0.15f, 0.64f, 0.02f), new(-0.38f, 0.9f, 0.16f));
        Arm(small, shirt, tan, new(0.15f, 0.64f, 0.02f), new(0.36f, 0.42f, 0.12f));
        small.At(0, 0.66f, 0).Lathe(scarf, 10, (0.2f, 0), (0.24f, 0.06f), (0.18f, 0.13f));
        small.At(0.12f, 0.68f, -0.2f).Turned(x: 40, z: 12).Plate(scarf, 0.05f, (-0.08f, -0.5f), (-0.06f, 0), (0.06f, 0), (0.08f, -0.46f));
        var head = small.At(0, 1.02f, 0);
        Head(head, tan);
        head.At(0, 0.05f, -0.06f).Lathe(new(0x5A, 0x34, 0x2C), 8, (0.36f, -0.1f), (0.4f, 0.1f), (0.26f, 0.3f), (0, 0.4f));
        head.At(0.04f, 0.36f, 0).Turned(x: 20, z: -24).Lathe(new(0x5A, 0x34, 0x2C), 5, (0.08f, 0), (0, 0.24f));
        var kite = new Clay();
        kite.Rod(Palette.WarmWhite, 0.009f, default, new(-0.22f, 0.62f, -0.1f), 4);
        var sail = kite.At(-0.26f, 1.06f, -0.14f).Turned(x: -14, z: 16);
        sail.Plate(Palette.Coral, 0.03f, (0, 0.5f), (0.42f, 0.1f), (0, 0.1f));
        sail.Plate(Palette.Gold, 0.03f, (0, 0.5f), (0, 0.1f), (-0.42f, 0.1f));
        sail.Plate(Palette.Gold, 0.03f, (0.42f, 0.1f), (0, -0.56f), (0, 0.1f));
        sail.Plate(Palette.Coral, 0.03f, (0, 0.1f), (0, -0.56f), (-0.42f, 0.1f));
        for (var i = 0; i < 3; i++)
        {
            var knot = sail.At(0.05f * (i % 2 * 2 - 1), -0.66f - i * 0.15f, 0);
            knot.Plate(i % 2 == 0 ? Palette.SeaGreen : Palette.WarmWhite, 0.03f, (-0.1f, -0.045f), (-0.1f, 0.045f), (0.1f, -0.045f), (0.1f, 0.045f));
        }
        return new("keeper_kite", clay, new FigurePart("kite", new(-0.34f, 0.83f, 0.15f), kite, new(4, 6, 9), 3.2f));
    }

    /// <summary>The drummer, who calls the others when the dark comes near.</summary>
    private static Figure Drum()
    {
        SKColor coat = new(0xF0, 0x8A, 0x3C), skin = new(0x8C, 0x58, 0x44);
        var clay = new Clay();
        Robe(clay, coat, Palette.WarmWhite, 1.1f);
        var head = clay.At(0, 1.02f, -0.06f);
        Head(head, skin);
        head.At(0, 0.1f, -0.03f).Lathe(Palette.Coral, 12, (0.385f, 0), (0.4f, 0.1f), (0.32f, 0.22f), (0, 0.28f));
        head.At(0, 0.1f, -0.03f).Lathe(Palette.Gold, 12, (0.41f, -0.02f), (0.42f, 0.06f));
        foreach (var side in (float[])[-1, 1]) head.At(side * 0.3f, 0.2f, -0.05f).Turned(z: -side * 32).Lathe(Palette.WarmWhite, 7, (0.1f, 0), (0.06f, 0.2f), (0, 0.42f));
        var drum = clay.At(0, 0.42f, 0.42f).Turned(x: 24);
        drum.Lathe(Palette.Coral, 14, (0.36f, -0.16f), (0.42f, 0), (0.36f, 0.16f));
        drum.Lathe(Palette.Gold, 14, (0.385f, 0.13f), (0.385f, 0.2f));
        drum.Lathe(Palette.Gold, 14, (0.385f, -0.2f), (0.385f, -0.13f));
        drum.Lathe(Palette.WarmWhite, 14, (0.34f, 0.2f), (0.33f, 0.215f));
        return new("keeper_drum", clay, Stick("left", -1, 0.9f), Stick("right", 1, 1.1f));

        FigurePart Stick(string name, int side, float seconds)
        {
            var arm = new Clay();
            Arm(arm, coat, skin, default, new(side * 0.16f, -0.02f, 0.26f));
            arm.Rod(wood, 0.022f, new(side * 0.17f, 0, 0.2f), new(side * 0.02f, 0.06f, 0.5f));
            arm.At(side * 0.02f, 0.06f, 0.5f).Ball(Palette.WarmWhite, 0.05f, 8);
            return new(name, new(side * 0.2f, 0.7f, 0), arm, new(12, 0, 0), seconds);
        }
    }

    /// <summary>Cloth around the back, seen from both sides: rings from the top down, open in front.</summary>
    private static void Drape(Clay clay, SKColor outside, SKColor inside, params ReadOnlySpan<(float Radius, float Height)> rings)
    {
        const int folds = 12;
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        {
            for (var i = 0; i < folds; i++)
            {
                var (a, b, c, d) = (At(rings[ring + 1], i), At(rings[ring], i), At(rings[ring + 1], i + 1), At(rings[ring], i + 1));
                clay.Triangle(outside, a, b, c);
                clay.Triangle(outside, c, b, d);
                clay.Triangle(inside, a, c, b);
                clay.Triangle(inside, c, d, b);
            }
        }

        static Vector3 At((float Radius, float Height) ring, int fold)
        {
            const float opening = 0.62f;
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 + opening + (MathF.Tau - 2 * opening) * fold / folds);
            var radius = ring.Radius * (1 + (fold % 2 == 0 ? 0.04f : -0.04f));
            return new Vector3(cos * radius, ring.Height, sin * radius);
        }
    }
}
