using Builder;
using Content.Art;
using Engine;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Models;

/// <summary>What keepers carry. The hand holds a weapon at its zero point, and it stands upright there.</summary>
internal static class Weapons
{
    private static readonly SKColor wood = new(0x8A, 0x54, 0x36), darkWood = new(0x5C, 0x36, 0x2A), iron = new(0x8E, 0x9C, 0xB8), bamboo = new(0xC8, 0x9A, 0x4E);

    public static readonly SortedDictionary<string, Clay> All = new(StringComparer.Ordinal)
    {
        ["rod"] = Rod(), ["sickle"] = Sickle(), ["lantern"] = Lantern(), ["hammer"] = Hammer(), ["kite"] = Kite(), ["drumstick"] = Drumstick(),
    };

    public static void Add(ContentBuild build)
    {
        foreach (var weapon in All.Keys) build.Package("res", $"weapon/{weapon}.qpk", package => AddTo(package, weapon));
    }

    private static void AddTo(PackageDraft package, string name)
    {
        package.Materials("content/models/materials");
        package.Mesh(name + "_weapon", () => Skin.Of(All[name], bends: false));
        package.Template(Compose(package, name));
    }

    public static SceneObject Compose(PackageDraft package, string name) => package.Shape(name, null, name + "_weapon", "figure");

    /// <summary>A fishing rod with a small light for a float.</summary>
    private static Clay Rod()
    {
        var clay = new Clay();
        clay.Rod(darkWood, 0.036f, new(0, -0.42f, 0), new(0, 0.14f, 0), 8);
        clay.Rod(bamboo, 0.026f, new(0, 0.14f, 0), new(0, 0.95f, 0), 6);
        clay.Rod(bamboo, 0.02f, new(0, 0.94f, 0), new(0.07f, 1.2f, 0.05f), 6);
        clay.Rod(bamboo, 0.014f, new(0.07f, 1.19f, 0.05f), new(0.24f, 1.34f, 0.14f), 5);
        clay.Rod(Palette.WarmWhite, 0.006f, new(0.24f, 0.9f, 0.14f), new(0.24f, 1.34f, 0.14f), 4);
        clay.At(0.24f, 0.84f, 0.14f).Sized(1, 1.2f, 1).Ball(Shining(Palette.Coral), 0.075f, 10);
        clay.At(0.24f, 0.86f, 0.14f).Lathe(Palette.WarmWhite, 10, (0.079f, -0.012f), (0.079f, 0.02f));
        return clay;
    }

    /// <summary>A piece of the moon on a short shaft.</summary>
    private static Clay Sickle()
    {
        const int pieces = 10;
        var clay = new Clay();
        clay.Rod(darkWood, 0.034f, new(0, -0.24f, 0), new(0, 0.34f, 0), 8);
        clay.At(0, 0.35f, 0).Ball(Palette.Gold, 0.055f, 10);
        var moon = clay.At(0.12f, 0.62f, 0);
        for (var i = 0; i < pieces; i++) moon.Plate(Shining(new(0xFF, 0xEE, 0xB8)), 0.05f, Outer(i), Outer(i + 1), Inner(i + 1), Inner(i));
        return clay;

        // From the lower tip round the right side to the upper one; the inner edge bulges less.
        static (float, float) Outer(int piece) => On(piece, 0.3f, 0);
        static (float, float) Inner(int piece) => On(piece, 0.3f, 0.17f);

        static (float X, float Y) On(int piece, float radius, float inwards)
        {
            var share = piece / (float)pieces - 0.5f;
            var (sin, cos) = MathF.SinCos(share * MathF.PI * 1.35f - 0.35f);
            var thick = inwards * MathF.Cos(share * MathF.PI);
            return (cos * (radius - thick), sin * (radius - thick));
        }
    }

    /// <summary>A lantern on a pole that is longer than its keeper.</summary>
    private static Clay Lantern()
    {
        var clay = new Clay();
        clay.Rod(wood, 0.032f, new(0, -0.45f, 0), new(0, 1.12f, 0));
        clay.Rod(wood, 0.03f, new(0, 1.1f, 0), new(0.14f, 1.25f, 0.02f));
        clay.Rod(wood, 0.028f, new(0.14f, 1.25f, 0.02f), new(0.33f, 1.17f, 0.05f));
        var lamp = clay.At(0.33f, 1.17f, 0.05f);
        lamp.Rod(darkWood, 0.012f, new(0, -0.12f, 0), default);
        lamp.At(0, -0.56f, 0).Lathe(darkWood, 10, (0.1f, -0.03f), (0.12f, 0.02f));
        lamp.At(0, -0.56f, 0).Lathe(Shining(new(0xFF, 0xD8, 0x74)), 10, (0.12f, 0.02f), (0.19f, 0.1f), (0.215f, 0.21f), (0.19f, 0.32f), (0.12f, 0.4f));
        lamp.At(0, -0.16f, 0).Lathe(darkWood, 10, (0.16f, 0), (0.05f, 0.06f));
        return clay;
    }

    private static Clay Hammer()
    {
        var clay = new Clay();
        // So large that upright it would hide its keeper's face.
        var hammer = clay.Turned(z: -22);
        hammer.Rod(wood, 0.042f, new(0, -0.3f, 0), new(0, 0.7f, 0), 8);
        var head = hammer.At(0, 0.56f, 0);
        head.Box(iron, 0.58f, 0.34f, 0.34f, 0.94f);
        foreach (var side in (float[])[-1, 1]) head.At(side * 0.31f, -0.03f, 0).Box(Palette.Gold, 0.1f, 0.4f, 0.4f);
        return clay;
    }

    private static Clay Kite()
    {
        SKColor red = Palette.Coral, yellow = Palette.Gold;
        var clay = new Clay();
        clay.Rod(Palette.WarmWhite, 0.008f, default, new(0.2f, 0.62f, -0.06f), 4);
        var sail = clay.At(0.26f, 1.04f, -0.1f).Turned(x: -14, z: -16);
        sail.Plate(red, 0.03f, (0, 0.44f), (0.37f, 0.09f), (0, 0.09f));
        sail.Plate(yellow, 0.03f, (0, 0.44f), (0, 0.09f), (-0.37f, 0.09f));
        sail.Plate(yellow, 0.03f, (0.37f, 0.09f), (0, -0.5f), (0, 0.09f));
        sail.Plate(red, 0.03f, (0, 0.09f), (0, -0.5f), (-0.37f, 0.09f));
        for (var i = 0; i < 3; i++)
        {
            var knot = sail.At(0.05f * (i % 2 * 2 - 1), -0.6f - i * 0.13f, 0);
            knot.Plate(i % 2 == 0 ? Palette.SeaGreen : Palette.WarmWhite, 0.03f, (-0.09f, -0.04f), (-0.09f, 0.04f), (0.09f, -0.04f), (0.09f, 0.04f));
        }
        return clay;
    }

    private static Clay Drumstick()
    {
        var clay = new Clay();
        clay.Rod(wood, 0.024f, new(0, -0.08f, 0), new(0, 0.34f, 0));
        clay.At(0, 0.38f, 0).Ball(Palette.WarmWhite, 0.075f, 10);
        return clay;
    }
}
