using System.Numerics;
using Builder;
using Content.Art;
using Engine;
using SkiaSharp;

namespace Content.Models;

/// <summary>A person or creature of the isles, about 1.7 units high, with what all of them have in common.</summary>
/// <param name="Weapons">Names of what it carries in the right and the left hand.</param>
internal sealed record Figure(string Name, Clay Body, float Size = 1, params string[] Weapons)
{
    private static readonly SKColor dark = new(0x26, 0x1C, 0x33);

    /// <summary>What its portrait stands out from; the dark comes out of a red fog.</summary>
    public SKColor Sky { get; init; } = new(0xF0, 0xA8, 0x9C);

    /// <summary>Whoever has no hands drops the weapon, and the game shows none.</summary>
    public bool HasHands { get; init; } = true;

    /// <summary>The colour of something that shines by itself.</summary>
    public static SKColor Shining(SKColor colour) => colour.WithAlpha(128);

    /// <summary>A round head with a friendly face; the zero point is its middle.</summary>
    public static void Head(Clay clay, SKColor skin)
    {
        clay.Sized(1.06f, 0.96f, 1).Ball(skin, 0.36f, 16);
        foreach (var side in (float[])[-1, 1])
        {
            clay.At(side * 0.135f, -0.01f, 0.325f).Sized(0.8f, 1.25f, 0.38f).Ball(dark, 0.057f, 8);
            clay.At(side * 0.12f, 0.02f, 0.344f).Sized(1, 1, 0.4f).Ball(Shining(SKColors.White), 0.02f, 4);
            clay.At(side * 0.225f, -0.105f, 0.265f).Sized(1, 0.7f, 0.5f).Ball(skin.Towards(Palette.Coral, 0.55f), 0.05f, 6);
        }
    }

    /// <summary>A coat that widens to its hem, over two short legs in boots.</summary>
    public static void Coat(Clay clay, SKColor colour, SKColor hem, SKColor trousers, float width = 1)
    {
        foreach (var thigh in (Bone[])[Bone.RightThigh, Bone.LeftThigh])
        {
            var (hip, knee, ankle) = (Skeleton.PlaceOf(thigh), Skeleton.PlaceOf(thigh + 1), Skeleton.PlaceOf(thigh + 2));
            clay.Joins(thigh, thigh + 1).Limb(trousers, 8, (hip, 0.088f), (Vector3.Lerp(hip, knee, 0.6f), 0.084f), (knee, 0.078f), (ankle + Vector3.UnitY * 0.03f, 0.07f));
            var boot = clay.On(thigh + 2).At(ankle.X, 0, 0);
            boot.Lathe(dark.Towards(hem, 0.25f), 8, (0.078f, 0.06f), (0.088f, 0.13f));
            boot.At(0, 0.055f, 0.035f).Sized(1, 0.72f, 1.45f).Ball(dark, 0.088f, 8);
        }
        clay.On(Bone.Pelvis).Lathe(hem, 14, (0.285f * width, 0.27f), (0.29f * width, 0.32f));
        clay.Joins(Bone.Pelvis, Bone.Spine).Lathe(colour, 14, (0.285f * width, 0.315f), (0.255f * width, 0.41f), (0.23f * width, 0.49f), (0.2f * width, 0.6f), (0.15f * width, 0.71f), (0.09f, 0.77f));
    }

    /// <summary>Two arms that hang at rest, with round hands.</summary>
    public static void Arms(Clay clay, SKColor sleeve, SKColor skin, float width = 1)
    {
        foreach (var arm in (Bone[])[Bone.RightArm, Bone.LeftArm])
        {
            var (shoulder, elbow, hand) = (Skeleton.PlaceOf(arm), Skeleton.PlaceOf(arm + 1), Skeleton.PlaceOf(arm + 2));
            clay.On(arm).At(shoulder.X, shoulder.Y, shoulder.Z).Ball(sleeve, 0.076f * width, 6);
            clay.Joins(arm, arm + 1).Limb(sleeve, 8, (shoulder, 0.076f * width), (Vector3.Lerp(shoulder, elbow, 0.65f), 0.072f * width), (elbow, 0.072f * width), (Vector3.Lerp(elbow, hand, 0.8f), 0.09f * width));
            clay.On(arm + 2).At(hand.X, hand.Y, hand.Z).Ball(skin, 0.08f * width, 8);
        }
    }

    /// <summary>Puts the figure's mesh and its template into a package of its own.</summary>
    public void AddTo(PackageDraft package)
    {
        package.Materials("content/models/materials");
        package.Mesh(Name + "_body", () => Skin.Of(Body, bends: true));
        package.Template(Compose(package));
    }

    /// <summary>The figure as an object, standing on its zero point with empty hands.</summary>
    public SceneObject Compose(PackageDraft package)
    {
        var root = SceneObject.Template(Name);
        var click = root.Add<CapsuleCollider>();
        (click.Center, click.Radius, click.Height) = (new Vector3(0, 0.8f, 0) * Size, 0.5f * Size, 1.7f * Size);
        root.Add<Animator>().Graph = package.Get<AnimatorGraph>("hero");
        var bones = Skeleton.Compose(root, Size, Body.Corners.Max(corner => corner.Point.Y), HasHands);
        var body = SceneObject.Template("body", root).Add<SkinnedRenderer>();
        (body.Mesh, body.Bones, body.SharedAll) = (package.Get<Mesh>(Name + "_body"), bones, [package.Get<Material>("figure")]);
        return root;
    }

    /// <summary>The same with its weapons.</summary>
    public SceneObject ComposeArmed(PackageDraft package)
    {
        var root = Compose(package);
        for (var i = 0; i < Weapons.Length; i++)
        {
            var hand = i == 0 ? Bone.RightHand : Bone.LeftHand;
            var weapon = Models.Weapons.Compose(package, Weapons[i]);
            weapon.Transform.SetParent(root.Transform.Find($"{Skeleton.PathOf(hand)}/{Skeleton.WeaponBones[i]}"), false);
        }
        return root;
    }

    /// <summary>All corners as they are when the figure stands, three a triangle.</summary>
    public List<(Vector3 Point, SKColor Colour)> Standing()
    {
        var pose = Motions.Stance.Places;
        var corners = Body.Corners.ConvertAll(corner => (corner.In(pose) * Size, corner.Colour));
        for (var i = 0; i < Weapons.Length; i++)
        {
            var hand = i == 0 ? Bone.RightHand : Bone.LeftHand;
            var grip = Vector3.Transform(Skeleton.PlaceOf(hand), pose[(int)hand]);
            corners.AddRange(Models.Weapons.All[Weapons[i]].Corners.Select(corner => ((Vector3.Transform(corner.Point, Skeleton.TiltOf(hand)) + grip) * Size, corner.Colour)));
        }
        return corners;
    }
}
