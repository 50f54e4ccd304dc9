using System.Numerics;
using Builder;

namespace Content.Shots;

/// <summary>
/// The camera moves of the great special skill, found by their number. Its blows fall after 1 s, in slow motion, and at 2 and
/// 2.4 s. Each move has a breath before the blow, a cut to where it falls, the blow itself, an echo in which the eye rests, and
/// the way home.
/// </summary>
internal static class SkillShots
{
    /// <summary>Numbers of eases: fast at first, or fast at last.</summary>
    private const int Settle = 9, Rush = 8;

    public static void AddTo(PackageDraft package)
    {
        package.Template(Strike().Finish());
        package.Template(Volley().Finish());
    }

    /// <summary>For casters in front: the eye leans towards them and falls onto the foes with the blow.</summary>
    private static ShotDraft Strike()
    {
        var shot = new ShotDraft(1, "strike");
        shot.Near(0, 0.7f, 0.45f, new(12, -3, 0), Settle);
        shot.BesideTargets(0.76f, 0, new(-3.9f, 3.1f, -13.4f), new(8, 17, -3));
        shot.BesideTargets(0.78f, 0.22f, new(-3, 2.8f, -11.4f), new(8, 16, -3), Rush);
        shot.BesideTargets(1.1f, 1.45f, new(-3.4f, 3.7f, -13.4f), new(11, 14, 0));
        return End(shot);
    }

    /// <summary>For casters behind: close to them, along with what they throw, and back from where it strikes.</summary>
    private static ShotDraft Volley()
    {
        var shot = new ShotDraft(2, "volley");
        // Not before it is dark: a bright close picture would flash up.
        shot.BesideCaster(0.1f, 0, new(1.7f, 2.6f, -9.2f), new(8, -12, 0));
        shot.BesideCaster(0.12f, 0.56f, new(1.2f, 2.2f, -7.8f), new(7, -9, 0), Settle);
        shot.BesideTargets(0.7f, 0.3f, new(-2, 3.1f, -11.6f), new(9, 13, 3), Rush);
        shot.BesideTargets(1.1f, 1.45f, new(-1.4f, 4.3f, -13.8f), new(12, 6, 0));
        return End(shot);
    }

    private static ShotDraft End(ShotDraft shot)
    {
        shot.Home(2.6f, 0.6f);
        shot.Blow(0.42f, new(0.2f, -0.3f, 0), new(0.4f, 0, 1.4f), 6);
        return shot;
    }
}
