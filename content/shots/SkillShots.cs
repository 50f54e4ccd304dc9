using System.Numerics;
using Builder;

namespace Content.Shots;

/// <summary>
/// The camera moves of special skills, found by their number. Each has a breath before the blow, a cut to where it falls, the
/// blow itself, an echo in which the eye rests, and the way home.
/// </summary>
internal static class SkillShots
{
    /// <summary>Numbers of eases: they start fast and slow down, or the other way round.</summary>
    private const int Settle = 9, Rush = 8;

    public static void AddTo(PackageDraft package)
    {
        package.Template(Strike().Finish());
        package.Template(Volley().Finish());
    }

    /// <summary>For a blow from near: the eye leans towards the caster and falls onto the foe with it.</summary>
    private static ShotDraft Strike()
    {
        var shot = new ShotDraft(1, "strike");
        shot.Near(0, 0.5f, 0.42f, new(12, -3, 0), Settle);
        shot.BesideTargets(0.55f, 0, new(-3.6f, 2.4f, -9.4f), new(8, 17, -3));
        shot.BesideTargets(0.58f, 0.27f, new(-2.5f, 2, -7.6f), new(8, 15, -3), Rush);
        shot.BesideTargets(0.95f, 0.75f, new(-2.9f, 2.7f, -9.8f), new(10, 13, 0));
        shot.Home(1.75f, 0.55f);
        shot.Blow(0.42f, new(0.22f, -0.34f, 0), new(0, 0, 1.6f), 6);
        return shot;
    }

    /// <summary>For what flies: close to the caster, along with the flight, and back from where it strikes.</summary>
    private static ShotDraft Volley()
    {
        var shot = new ShotDraft(2, "volley");
        shot.BesideCaster(0, 0, new(1.5f, 2.4f, -8.6f), new(8, -12, 0));
        shot.BesideCaster(0.03f, 0.52f, new(0.9f, 2, -7), new(7, -9, 0), Settle);
        shot.BesideTargets(0.55f, 0.3f, new(-1.7f, 2.5f, -8.4f), new(9, 10, 3), Rush);
        shot.BesideTargets(0.95f, 0.8f, new(-1.2f, 3.6f, -11.6f), new(12, 5, 0));
        shot.Home(1.8f, 0.55f);
        shot.Blow(0.36f, new(0.3f, 0.16f, 0), new(0.8f, 0, 1), 5);
        return shot;
    }
}
