using System.Numerics;
using Content.Art;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Models;

/// <summary>The keepers of the player: six figures, each with a silhouette of its own, in four dresses.</summary>
internal static class Keepers
{
    private const int Dresses = 4;

    private static readonly SKColor wood = new(0x8A, 0x54, 0x36), darkWood = new(0x5C, 0x36, 0x2A), iron = new(0x8E, 0x9C, 0xB8);

    private static readonly Func<string, int, Figure>[] makers = [Hat, Cloak, Lantern, Hammer, Kite, Drum];

    /// <summary>Number 1 to 6 wear the first dress, 7 to 12 the second, and so on.</summary>
    public static readonly Figure[] All = [.. Enumerable.Range(0, Dresses * makers.Length)
        .Select(i => makers[i % makers.Length](FormattableString.Invariant($"keeper_{i + 1:00}"), i / makers.Length))];

    /// <summary>The fisher under a straw hat wider than she is high.</summary>
    private static Figure Hat(string name, int dress)
    {
        var (robe, band) = (Pick(dress, 0x2FA7A0, 0x5C9E4E, 0xD9698A, 0x5878C8), Pick(dress, 0xFF6B5E, 0x3C6FA8, 0x7A4FB0, 0xF08A3C));
        var (skin, hair) = (Pick(dress, 0xFFD9B8, 0xE8AE82, 0xB07452, 0xFFD9B8), Pick(dress, 0x4A2C2A, 0x2B2030, 0x2B2030, 0xC86A3A));
        SKColor straw = new(0xF4, 0xC8, 0x6A);
        var clay = new Clay();
        Robe(clay, robe, Palette.WarmWhite);
        Arm(clay, robe, skin, new(-0.16f, 0.64f, 0.02f), new(-0.36f, 0.38f, 0.12f));
        Arm(clay, robe, skin, new(0.16f, 0.64f, 0.02f), new(0.4f, 0.5f, 0.14f));
        clay.Rod(wood, 0.03f, new(0.42f, 0.02f, 0.16f), new(0.4f, 1.0f, 0.16f));
        var head = clay.At(0, 1, 0);
        Head(head, skin);
        head.At(0, 0, -0.08f).Lathe(hair, 10, (0.3f, -0.22f), (0.4f, 0), (0.36f, 0.18f));
        foreach (var side in (float[])[-1, 1])
        {
            head.At(side * 0.31f, -0.3f, 0.1f).Ball(hair, 0.1f, 8);
            head.At(side * 0.31f, -0.44f, 0.12f).Ball(hair, 0.075f, 8);
            head.At(side * 0.31f, -0.37f, 0.11f).Ball(band, 0.07f, 6);
        }
        var hat = head.At(0, 0.17f, -0.05f).Turned(x: -13);
        hat.Lathe(straw.Towards(wood, 0.35f), 14, (0.3f, -0.02f), (0.8f, -0.04f));
        hat.Lathe(straw, 14, (0.82f, -0.04f), (0.8f, 0), (0.42f, 0.15f));
        hat.Lathe(band, 14, (0.425f, 0.14f), (0.36f, 0.21f));
        hat.Lathe(straw, 14, (0.36f, 0.2f), (0.16f, 0.37f), (0, 0.44f));
        return new(name, clay);
    }

    /// <summary>The night watch: closed, his cloak is the sea; open, it shows the stars that he keeps for others.</summary>
    private static Figure Cloak(string name, int dress)
    {
        var (outside, robe) = (Pick(dress, 0x3D74C4, 0x9A4FB4, 0xD8574E, 0x2F9A8C), Pick(dress, 0xEDE6F6, 0x3C3F78, 0x3C3F78, 0xF0DDB4));
        var (skin, hair) = (Pick(dress, 0xB07452, 0xFFD9B8, 0xE8AE82, 0x8C5844), Pick(dress, 0x2B2030, 0xD8D4E4, 0x6B3B26, 0x2B2030));
        SKColor night = new(0x27, 0x22, 0x58);
        var clay = new Clay();
        Robe(clay, robe, Palette.Gold);
        var head = clay.At(0, 1.02f, 0);
        Head(head, skin);
        head.At(0, 0.07f, -0.05f).Sized(1.1f, 1, 1.06f).Lathe(hair, 10, (0.33f, 0.06f), (0.34f, 0.14f), (0.24f, 0.29f), (0, 0.36f));
        clay.At(0, 0.66f, 0.18f).Ball(Shining(Palette.Gold), 0.06f, 8);
        var cloak = new Clay();
        Drape(cloak, outside, night, (0.26f, 0.04f), (0.4f, -0.18f), (0.58f, -0.46f), (0.84f, -0.71f));
        Drape(cloak, night, outside, (0.62f, 0.4f), (0.27f, -0.04f));
        var stars = new Random(17);
        for (var i = 0; i < 17; i++)
        {
            var (height, side) = (-0.2f - 0.48f * stars.NextSingle(), i % 2 * 2 - 1);
            var (sin, cos) = MathF.SinCos(0.78f + 0.5f * stars.NextSingle());
            var radius = 0.18f - height * 0.86f;
            cloak.At(side * sin * radius, height, cos * radius).Ball(Shining(Palette.Gold), 0.014f + 0.014f * stars.NextSingle(), 6);
        }
        return new(name, clay, new FigurePart("cloak", new(0, 0.74f, 0), cloak, new(4, 0, 2), 2.1f));
    }

    /// <summary>The child with the lantern that hangs higher than she can reach.</summary>
    private static Figure Lantern(string name, int dress)
    {
        var (robe, hood) = (Pick(dress, 0x4A63B8, 0x2F8F7C, 0xB0508C, 0xE0803C), Pick(dress, 0x374B98, 0x22705F, 0x8C3A70, 0xB85C28));
        var fair = Pick(dress, 0xFFD9B8, 0xB07452, 0xFFD9B8, 0xE8AE82);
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
        return new(name, clay, new FigurePart("lamp", new(0.8f, 1.66f, 0.2f), lamp, new(4, 0, 11), 2.4f));
    }

    /// <summary>The smith: broad and bearded, with a hammer as large as his patience.</summary>
    private static Figure Hammer(string name, int dress)
    {
        var (shirt, hair) = (Pick(dress, 0x8C5FC4, 0x3F86C8, 0x4E9A58, 0xC85050), Pick(dress, 0xE86A36, 0x3A2A30, 0xE6E0EC, 0x8A4A28));
        var tan = Pick(dress, 0xE8AE82, 0x8C5844, 0xFFD9B8, 0xB07452);
        var clay = new Clay();
        Robe(clay, shirt, darkWood, 1.3f);
        clay.At(0, 0.2f, 0.075f).Lathe(wood, 10, (0.385f, 0), (0.33f, 0.18f), (0.24f, 0.42f));
        Arm(clay, shirt, tan, new(-0.2f, 0.64f, 0), new(-0.46f, 0.42f, 0.14f));
        Arm(clay, shirt, tan, new(0.2f, 0.64f, 0), new(0.5f, 0.66f, 0.16f));
        var head = clay.At(0, 1, 0.02f);
        Head(head, tan);
        head.At(0, 0.05f, -0.07f).Lathe(hair, 9, (0.36f, -0.12f), (0.4f, 0.1f), (0.28f, 0.3f), (0, 0.38f));
        head.At(0, 0.42f, -0.12f).Ball(hair, 0.15f, 8);
        head.At(0, -0.4f, 0.2f).Turned(x: 14).Lathe(hair, 8, (0.03f, -0.16f), (0.2f, 0.08f), (0.24f, 0.2f), (0.12f, 0.25f));
        head.At(0, 0.02f, -0.04f).Turned(x: -12).Lathe(Palette.Gold, 10, (0.395f, 0.1f), (0.385f, 0.17f));
        var hammer = new Clay();
        hammer.Rod(wood, 0.045f, new(0, -0.4f, 0), new(0, 0.86f, 0), 8);
        hammer.At(0, 0.72f, 0).Box(iron, 0.66f, 0.36f, 0.36f, 0.94f);
        hammer.At(-0.36f, 0.69f, 0).Box(Palette.Gold, 0.1f, 0.42f, 0.42f);
        hammer.At(0.36f, 0.69f, 0).Box(Palette.Gold, 0.1f, 0.42f, 0.42f);
        return new(name, clay, new FigurePart("hammer", new(0.52f, 0.66f, 0.18f), hammer, new(3, 0, 5), 2.8f));
    }

    /// <summary>The youngest, who reads the wind from a kite.</summary>
    private static Figure Kite(string name, int dress)
    {
        var (hem, scarf) = (Pick(dress, 0x4F9BE0, 0xE0685A, 0x7A5FC4, 0x2F9A8C), Pick(dress, 0x4ECDC4, 0xFFC857, 0xFF8FA0, 0xF08A3C));
        var (tan, hair) = (Pick(dress, 0xE8AE82, 0xFFD9B8, 0x8C5844, 0xFFD9B8), Pick(dress, 0x5A342C, 0xC86A3A, 0x2B2030, 0x4A2C2A));
        var (sailA, sailB) = (Pick(dress, 0xFF6B5E, 0x4ECDC4, 0xFFC857, 0xFF8FA0), Pick(dress, 0xFFC857, 0xFFF6E5, 0x9A6FE0, 0x4F9BE0));
        SKColor shirt = new(0xF6, 0xF0, 0xDE);
        var clay = new Clay();
        var small = clay.Sized(0.9f);
        Robe(small, shirt, hem);
        Arm(small, shirt, tan, new(-0.15f, 0.64f, 0.02f), new(-0.38f, 0.9f, 0.16f));
        Arm(small, shirt, tan, new(0.15f, 0.64f, 0.02f), new(0.36f, 0.42f, 0.12f));
        small.At(0, 0.66f, 0).Lathe(scarf, 10, (0.2f, 0), (0.24f, 0.06f), (0.18f, 0.13f));
        small.At(0.12f, 0.68f, -0.2f).Turned(x: 40, z: 12).Plate(scarf, 0.05f, (-0.08f, -0.5f), (-0.06f, 0), (0.06f, 0), (0.08f, -0.46f));
        var head = small.At(0, 1.02f, 0);
        Head(head, tan);
        head.At(0, 0.05f, -0.06f).Lathe(hair, 8, (0.36f, -0.1f), (0.4f, 0.1f), (0.26f, 0.3f), (0, 0.4f));
        foreach (var side in (float[])[-1, 1])
        {
            head.At(side * 0.37f, 0.22f, -0.06f).Ball(hair, 0.16f, 8);
            head.At(side * 0.28f, 0.18f, -0.04f).Ball(scarf, 0.1f, 8);
        }
        var kite = new Clay();
        kite.Rod(Palette.WarmWhite, 0.009f, default, new(-0.22f, 0.62f, -0.1f), 4);
        var sail = kite.At(-0.26f, 1.06f, -0.14f).Turned(x: -14, z: 16);
        sail.Plate(sailA, 0.03f, (0, 0.5f), (0.42f, 0.1f), (0, 0.1f));
        sail.Plate(sailB, 0.03f, (0, 0.5f), (0, 0.1f), (-0.42f, 0.1f));
        sail.Plate(sailB, 0.03f, (0.42f, 0.1f), (0, -0.56f), (0, 0.1f));
        sail.Plate(sailA, 0.03f, (0, 0.1f), (0, -0.56f), (-0.42f, 0.1f));
        for (var i = 0; i < 3; i++)
        {
            var knot = sail.At(0.05f * (i % 2 * 2 - 1), -0.66f - i * 0.15f, 0);
            knot.Plate(i % 2 == 0 ? scarf : Palette.WarmWhite, 0.03f, (-0.1f, -0.045f), (-0.1f, 0.045f), (0.1f, -0.045f), (0.1f, 0.045f));
        }
        return new(name, clay, new FigurePart("kite", new(-0.34f, 0.83f, 0.15f), kite, new(4, 6, 9), 3.2f));
    }

    /// <summary>The drummer, who calls the others when the dark comes near.</summary>
    private static Figure Drum(string name, int dress)
    {
        var (coat, cap) = (Pick(dress, 0xF08A3C, 0x4A7AC8, 0x8C5FC4, 0x3F9A7C), Pick(dress, 0xFF6B5E, 0xFFC857, 0x4ECDC4, 0xE0685A));
        var skin = Pick(dress, 0x8C5844, 0xE8AE82, 0xFFD9B8, 0xB07452);
        var clay = new Clay();
        Robe(clay, coat, Palette.WarmWhite, 1.1f);
        var head = clay.At(0, 1.02f, -0.06f);
        Head(head, skin);
        foreach (var side in (float[])[-1, 1]) head.At(side * 0.09f, -0.13f, 0.34f).Turned(z: side * 24).Sized(1.5f, 0.7f, 0.6f).Ball(Palette.WarmWhite, 0.08f, 8);
        head.At(0, 0.1f, -0.03f).Lathe(cap, 12, (0.385f, 0), (0.4f, 0.1f), (0.32f, 0.22f), (0, 0.28f));
        head.At(0, 0.1f, -0.03f).Lathe(Palette.Gold, 12, (0.41f, -0.02f), (0.42f, 0.06f));
        foreach (var side in (float[])[-1, 1]) head.At(side * 0.3f, 0.2f, -0.05f).Turned(z: -side * 32).Lathe(Palette.WarmWhite, 7, (0.1f, 0), (0.06f, 0.2f), (0, 0.42f));
        var drum = clay.At(0, 0.42f, 0.42f).Turned(x: 24);
        drum.Lathe(cap, 14, (0.36f, -0.16f), (0.42f, 0), (0.36f, 0.16f));
        drum.Lathe(Palette.Gold, 14, (0.385f, 0.13f), (0.385f, 0.2f));
        drum.Lathe(Palette.Gold, 14, (0.385f, -0.2f), (0.385f, -0.13f));
        drum.Lathe(Palette.WarmWhite, 14, (0.34f, 0.2f), (0.33f, 0.215f));
        return new(name, clay, Stick("left", -1, 0.9f), Stick("right", 1, 1.1f));

        FigurePart Stick(string name, int side, float seconds)
        {
            var arm = new Clay();
            Arm(arm, coat, skin, default, new(side * 0.16f, -0.02f, 0.26f));
            arm.Rod(wood, 0.022f, new(side * 0.17f, 0, 0.2f), new(side * 0.02f, 0.06f, 0.5f));
            arm.At(side * 0.02f, 0.06f, 0.5f).Ball(Palette.WarmWhite, 0.05f, 8);
            return new(name, new(side * 0.2f, 0.7f, 0), arm, new(12, 0, 0), seconds);
        }
    }

    private static SKColor Pick(int dress, params ReadOnlySpan<uint> colours) => new(0xFF000000 | colours[dress]);

    /// <summary>Cloth around the back, seen from both sides: rings from the top down, open in front.</summary>
    private static void Drape(Clay clay, SKColor outside, SKColor inside, params ReadOnlySpan<(float Radius, float Height)> rings)
    {
        const int folds = 12;
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        {
            for (var i = 0; i < folds; i++)
            {
                var (a, b, c, d) = (At(rings[ring + 1], i), At(rings[ring], i), At(rings[ring + 1], i + 1), At(rings[ring], i + 1));
                clay.Triangle(inside, a, b, c);
                clay.Triangle(inside, c, b, d);
                clay.Triangle(outside, a, c, b);
                clay.Triangle(outside, c, d, b);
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
