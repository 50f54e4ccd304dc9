using Builder;
using Engine;
using zub.skill.SkillAnimaShow;

namespace Content.Models.Motions;

/// <summary>
/// The ways by which skills move bullets and creatures. Forward they end where they lead to; how high and how far to the
/// side they go, each skill says itself.
/// </summary>
internal static class Ways
{
    private static readonly Curve steady = new();

    /// <summary>Fast at first, as after a blow.</summary>
    private static readonly Curve braking = new(new CurveKey(0, 0, 2, 2), new CurveKey(1, 1));

    /// <summary>Up and down like a stone that is thrown.</summary>
    private static readonly Curve thrown = new(new CurveKey(0, 0, 4, 4), new CurveKey(0.5f, 1), new CurveKey(1, 0, -4, -4));

    public static void AddTo(PackageDraft package)
    {
        package.Data("arc", new SkillAnimData { yPos = thrown, zPos = steady });
        package.Data("swerve", new SkillAnimData { xPos = thrown, yPos = thrown, zPos = steady });
        package.Data("leap", new SkillAnimData { yPos = thrown, zPos = steady });
        package.Data("knock", new SkillAnimData { yPos = thrown, zPos = braking });
        package.Data("toss", new SkillAnimData { yPos = thrown, zPos = steady, xRot = Leaning(-35) });
    }

    /// <summary>Leans over by so many degrees and comes up again.</summary>
    private static Curve Leaning(float degrees) => new(new CurveKey(0, 0), new CurveKey(0.4f, degrees), new CurveKey(1, 0));
}
