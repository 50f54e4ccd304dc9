/*
 * Shapes five things to pick up and writes each into a resource package of its own. The clay is
 * made once, when the type is initialised, and kept by name; Add walks through the names, and
 * AddTo turns the clay into a mesh and a template. Chest and bag stand on their zero point, while
 * coin, spark and lantern have it in their middle.
 */
using Builder;
using Content.Art;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Models;

/// <summary>What beaten enemies leave behind. Battles show pieces four times as large as they are here, and the chest half as large.</summary>
internal static class Drops
{
    /// <summary>
    /// Has to stay above the dictionary, whose initialiser runs Chest and Bag and reads these
    /// colours.
    /// </summary>
    private static readonly SKColor wood = new(0x9A, 0x5C, 0x3A), darkWood = new(0x5C, 0x36, 0x2A), linen = new(0xC8, 0x9A, 0x6E);

    /// <summary>
    /// Ordinal sorting makes the order of packages independent of the order here and of the
    /// machine's language.
    /// </summary>
    private static readonly SortedDictionary<string, Clay> all = new(StringComparer.Ordinal)
    {
        ["baoxiang_skin"] = Chest(), ["qiandai_skin"] = Bag(), ["gold_skin"] = Coin(), ["exp_skin"] = Spark(), ["gold_light_skin"] = Light(),
    };

    public static void Add(ContentBuild build)
    {
        foreach (var drop in all.Keys) build.Package("res", $"role/{drop}.qpk", package => AddTo(package, drop));
    }

    /// <summary>
    /// The name has to be a key of the dictionary, as Add ensures. The mesh name is written twice
    /// and must match, or the shape would ask for another mesh.
    /// </summary>
    private static void AddTo(PackageDraft package, string name)
    {
        package.Materials("content/models/materials");
        package.Mesh(name + "_body", () => Skin.Of(all[name], bends: false));
        // What flies to its counter would leave its shadow wandering over the ground.
        package.Template(package.Shape(name, null, name + "_body", name is "baoxiang_skin" or "qiandai_skin" ? "figure" : "piece"));
    }

    /// <summary>Its lid stands open a little, and light comes out.</summary>
    private static Clay Chest()
    {
        var clay = new Clay();
        clay.At(0, 0.36f, 0).Box(wood, 1.5f, 0.72f, 0.96f, 1.06f);
        clay.At(0, 0.76f, 0).Box(Shining(Palette.Gold), 1.46f, 0.1f, 0.92f);
        // The first offset is the hinge at the back edge. Turning there and then going 0.48
        // forward swings the lid up about that edge; a turn about its own middle would not lift
        // it.
        var lid = clay.At(0, 0.8f, -0.46f).Turned(x: -14).At(0, 0, 0.48f);
        lid.Turned(z: 90).Lathe(darkWood, 16, (0.5f, -0.79f), (0.5f, 0.79f));
        foreach (var side in (float[])[-0.52f, 0.52f])
        {
            clay.At(side, 0.37f, 0).Box(Palette.Gold, 0.14f, 0.76f, 1.06f, 1.04f);
            // Goes through the lid's handle to tilt with it, and its radius of 0.53 stands out
            // from the lid's 0.5.
            lid.At(side, 0, 0).Turned(z: 90).Lathe(Palette.Gold, 16, (0.53f, -0.07f), (0.53f, 0.07f));
        }
        clay.At(0, 0.62f, 0.53f).Box(Palette.Gold, 0.26f, 0.3f, 0.08f);
        return clay;
    }

    private static Clay Bag()
    {
        var clay = new Clay();
        clay.Lathe(linen, 14, (0.2f, 0), (0.31f, 0.08f), (0.34f, 0.2f), (0.27f, 0.36f), (0.12f, 0.46f), (0.11f, 0.5f), (0.2f, 0.6f));
        // Wraps the neck, where the bag narrows to about 0.11, and so has to move with that part
        // of the profile.
        clay.At(0, 0.48f, 0).Lathe(Palette.Coral, 12, (0.13f, -0.03f), (0.14f, 0), (0.13f, 0.03f));
        clay.At(0, 0.24f, 0.31f).Turned(x: 84).Lathe(Shining(Palette.Gold), 12, (0.11f, -0.03f), (0.11f, 0.03f));
        return clay;
    }

    /// <summary>Stands on its edge, with a raised rim and a light in its middle.</summary>
    private static Clay Coin()
    {
        // The turn lays the lathe's axis along z. The handle that is returned shares its clay with
        // the forms added below.
        var coin = new Clay().Turned(x: 90);
        coin.Lathe(Palette.Amber, 14, (0.056f, -0.006f), (0.056f, 0.006f));
        // Each narrower disc is thicker, with half depths of 0.006, 0.01 and 0.014, so it shows on
        // both faces.
        coin.Lathe(Shining(Palette.Gold), 14, (0.045f, -0.01f), (0.045f, 0.01f));
        coin.Lathe(Shining(Palette.WarmWhite), 4, (0.02f, -0.014f), (0.02f, 0.014f));
        return coin;
    }

    /// <summary>A little lantern.</summary>
    private static Clay Light()
    {
        var clay = new Clay();
        clay.Lathe(Palette.Coral, 8, (0.032f, -0.06f), (0.036f, -0.05f));
        // Begins at -0.05 and ends at 0.05, exactly where the two coral caps meet it.
        clay.Lathe(Shining(Palette.Gold), 10, (0.034f, -0.05f), (0.058f, -0.02f), (0.06f, 0), (0.058f, 0.02f), (0.034f, 0.05f));
        clay.Lathe(Palette.Coral, 8, (0.04f, 0.05f), (0.03f, 0.06f), (0.006f, 0.066f), (0.006f, 0.08f));
        return clay;
    }

    private static Clay Spark()
    {
        var clay = new Clay();
        clay.Lathe(Shining(Palette.SeaGreen), 4, (0, -0.07f), (0.036f, 0), (0, 0.07f));
        // Turned by 45 degrees, its corners at 0.03 pass the flat sides of the green form, which
        // are 0.036 * 0.707 = 0.025 from the axis.
        clay.Turned(y: 45).Lathe(Shining(Palette.WarmWhite), 4, (0, -0.04f), (0.03f, 0), (0, 0.04f));
        return clay;
    }
}
