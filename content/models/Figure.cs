using System.Numerics;
using Builder;
using Content.Art;
using Engine;
using SkiaSharp;
using zub.view;

namespace Content.Models;

/// <summary>A person or creature of the isles, about 1.7 units high, with what all of them have in common.</summary>
internal sealed record Figure(string Name, Clay Body, params FigurePart[] Parts)
{
    private static readonly SKColor dark = new(0x26, 0x1C, 0x33);

    /// <summary>The colour of something that shines by itself.</summary>
    public static SKColor Shining(SKColor colour) => colour.WithAlpha(128);

    /// <summary>A round head with a friendly face; the zero point is its middle.</summary>
    public static void Head(Clay clay, SKColor skin)
    {
        clay.Sized(1.06f, 0.96f, 1).Ball(skin, 0.36f, 12);
        foreach (var side in (float[])[-1, 1])
        {
            clay.At(side * 0.135f, -0.01f, 0.325f).Sized(0.8f, 1.25f, 0.5f).Ball(dark, 0.052f, 8);
            clay.At(side * 0.122f, 0.022f, 0.352f).Ball(Shining(SKColors.White), 0.015f, 6);
            clay.At(side * 0.225f, -0.105f, 0.265f).Sized(1, 0.7f, 0.5f).Ball(skin.Towards(Palette.Coral, 0.55f), 0.05f, 8);
        }
    }

    /// <summary>A body that widens to the ground, on two small feet.</summary>
    public static void Robe(Clay clay, SKColor colour, SKColor hem, float width = 1)
    {
        foreach (var side in (float[])[-1, 1]) clay.At(side * 0.13f * width, 0.05f, 0.1f).Sized(1, 0.7f, 1.5f).Ball(dark, 0.09f, 8);
        clay.Lathe(hem, 12, (0.33f * width, 0.07f), (0.34f * width, 0.14f));
        clay.Lathe(colour, 12, (0.33f * width, 0.14f), (0.28f * width, 0.36f), (0.21f * width, 0.6f), (0.13f * width, 0.76f));
    }

    /// <summary>A sleeve with a hand at its end.</summary>
    public static void Arm(Clay clay, SKColor sleeve, SKColor skin, Vector3 shoulder, Vector3 hand)
    {
        clay.Rod(sleeve, 0.07f, shoulder, hand, 7);
        clay.At(hand.X, hand.Y, hand.Z).Ball(skin, 0.085f, 8);
    }

    /// <summary>Puts the figure's meshes and its template into a package of its own.</summary>
    public void AddTo(PackageDraft package)
    {
        package.Materials("content/models/materials");
        package.Mesh(Name + "_body", Painted(Body));
        foreach (var part in Parts) package.Mesh($"{Name}_{part.Name}", Painted(part.Clay));
        package.Template(Compose(package));
    }

    /// <summary>The figure as an object, standing on its zero point.</summary>
    public SceneObject Compose(PackageDraft package)
    {
        var root = SceneObject.Template(Name);
        var click = root.Add<CapsuleCollider>();
        (click.Center, click.Radius, click.Height) = (new Vector3(0, 0.8f, 0), 0.5f, 1.7f);

        var model = Put("Body", root, Name + "_body");
        var breath = model.Add<Sway>();
        (breath.Move, breath.Turn, breath.Seconds) = (new Vector3(0, 0.02f, 0), new Vector3(1, 0, 1.4f), 2.6f);
        foreach (var part in Parts)
        {
            var moving = Put(part.Name, model, $"{Name}_{part.Name}");
            moving.Transform.LocalPosition = part.Hangs;
            var sway = moving.Add<Sway>();
            (sway.Turn, sway.Seconds) = (part.Turn, part.Seconds);
        }
        return root;

        SceneObject Put(string name, SceneObject parent, string mesh)
        {
            var o = SceneObject.Template(name, parent);
            var renderer = o.Add<MeshRenderer>();
            (renderer.Mesh, renderer.SharedAll) = (package.Get<Mesh>(mesh), [package.Get<Material>("figure")]);
            return o;
        }
    }

    /// <summary>Darker towards the ground, as if the light came from above.</summary>
    private static Mesh Painted(Clay clay) => clay.Bake((point, front, colour) =>
        colour.Alpha < 255 ? colour : colour.Towards(new(0x2A, 0x20, 0x48), Math.Clamp(0.3f - point.Y * 0.4f, 0, 0.3f)));
}
