using System.Numerics;
using Engine;

namespace Content.Models;

/// <summary>
/// The bones that all figures share. At rest nothing is turned: a figure looks towards z with hanging arms, and its right
/// side lies towards x.
/// </summary>
internal static class Skeleton
{
    private const string Top = "Bip01";

    private static readonly (string Name, Bone? Parent, Vector3 Place)[] bones =
    [
        ("Bip01 Pelvis", null, new(0, 0.4f, 0)),
        ("Bip01 Spine", Bone.Pelvis, new(0, 0.46f, 0)),
        ("Bip01 Neck", Bone.Spine, new(0, 0.7f, 0)),
        ("Bip01 Head", Bone.Neck, new(0, 0.76f, 0)),
        ("Bip01 R UpperArm", Bone.Spine, new(0.15f, 0.655f, 0)),
        ("Bip01 R Forearm", Bone.RightArm, new(0.26f, 0.53f, 0)),
        ("Bip01 R Hand", Bone.RightForearm, new(0.34f, 0.41f, 0.02f)),
        ("Bip01 L UpperArm", Bone.Spine, new(-0.15f, 0.655f, 0)),
        ("Bip01 L Forearm", Bone.LeftArm, new(-0.26f, 0.53f, 0)),
        ("Bip01 L Hand", Bone.LeftForearm, new(-0.34f, 0.41f, 0.02f)),
        ("Bip01 R Thigh", Bone.Pelvis, new(0.11f, 0.36f, 0)),
        ("Bip01 R Calf", Bone.RightThigh, new(0.11f, 0.21f, 0)),
        ("Bip01 R Foot", Bone.RightCalf, new(0.11f, 0.06f, 0)),
        ("Bip01 L Thigh", Bone.Pelvis, new(-0.11f, 0.36f, 0)),
        ("Bip01 L Calf", Bone.LeftThigh, new(-0.11f, 0.21f, 0)),
        ("Bip01 L Foot", Bone.LeftCalf, new(-0.11f, 0.06f, 0)),
        ("Bip01 Tail", Bone.Spine, new(0, 0.68f, -0.1f)),
        ("Bip01 Crest", Bone.Head, new(0, 1.3f, -0.02f)),
    ];

    /// <summary>Where weapons hang: in the right and in the left hand.</summary>
    public static string[] WeaponBones { get; } = ["H_weapon01", "H_weapon02"];

    public static Vector3 PlaceOf(Bone bone) => bones[(int)bone].Place;

    /// <summary>Its way from the animated object, as clips name it.</summary>
    public static string PathOf(Bone bone) => $"{(ParentOf(bone) is { } parent ? PathOf(parent) : Top)}/{bones[(int)bone].Name}";

    /// <summary>From the resting body to where the bones carry it, one for each bone.</summary>
    public static Matrix4x4[] Pose(Func<Bone, Vector3> turnOf, Vector3 lift)
    {
        var places = new Matrix4x4[bones.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = (Bone)i;
            var turn = Matrix4x4.CreateTranslation(-PlaceOf(bone)) * Matrix4x4.CreateFromQuaternion(MathX.FromEuler(turnOf(bone)))
                * Matrix4x4.CreateTranslation(PlaceOf(bone));
            places[i] = turn * (ParentOf(bone) is { } parent ? places[(int)parent] : Matrix4x4.CreateTranslation(lift));
        }
        return places;
    }

    /// <summary>What a mesh needs to bend with <see cref="Compose"/>.</summary>
    public static Matrix4x4[] Rests() => [.. bones.Select(bone => Matrix4x4.CreateTranslation(-bone.Place))];

    /// <summary>The bones as objects, and on them the places that the game hangs things on.</summary>
    /// <param name="height">Where the figure ends.</param>
    /// <param name="isArmed">Whether anything may hang in its hands.</param>
    public static Transform[] Compose(SceneObject figure, float size, float height, bool isArmed)
    {
        var top = SceneObject.Template(Top, figure);
        top.Transform.LocalScale = new Vector3(size);
        var made = new Transform[bones.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var (name, parent, place) = bones[i];
            made[i] = Put(name, parent is { } p ? made[(int)p] : top.Transform, parent is { } q ? place - PlaceOf(q) : place);
        }
        Put("DiMian", top.Transform, default);
        Put("XueTiao", top.Transform, new(0, height + 0.12f, 0));
        Put("TouDing", top.Transform, new(0, height + 0.2f, 0));
        Put("chest", made[(int)Bone.Spine], new(0, 0.1f, 0.1f));
        if (!isArmed) return made;
        Put(WeaponBones[0], made[(int)Bone.RightHand], default).LocalRotation = WeaponTurn(Bone.RightHand);
        Put(WeaponBones[1], made[(int)Bone.LeftHand], default).LocalRotation = WeaponTurn(Bone.LeftHand);
        return made;
    }

    /// <summary>How a weapon leans in the hand of a standing figure: away from the head, which is large.</summary>
    public static Quaternion TiltOf(Bone hand) => MathX.FromEuler(new(6, 0, hand == Bone.RightHand ? -15 : 15));

    private static Quaternion WeaponTurn(Bone hand) =>
        Quaternion.Inverse(Quaternion.CreateFromRotationMatrix(Motions.Stance.Places[(int)hand])) * TiltOf(hand);

    private static Bone? ParentOf(Bone bone) => bones[(int)bone].Parent;

    private static Transform Put(string name, Transform parent, Vector3 place)
    {
        var o = SceneObject.Template(name, parent.Object);
        o.Transform.LocalPosition = place;
        return o.Transform;
    }
}
