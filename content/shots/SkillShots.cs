using Builder;

namespace Content.Shots;

/// <summary>
/// The camera moves of the special skills, found by their number. Each cuts to its caster while it gets dark, is with the foes
/// at the blow, and comes home with the light. Seen straight from the side, no foe stands between the eye and its caster.
/// </summary>
internal static class SkillShots
{
    /// <summary>Numbers of eases: fast at first, or fast at last.</summary>
    private const int Settle = 9, Rush = 8;

    private const float WayHome = 0.5f;

    public static void AddTo(PackageDraft package)
    {
        foreach (var shot in (ShotDraft[])[Hammer(), Volley(2, "lanterns", 2.6f), Drum(), Net(), Stars(), Storm(), Volley(7, "darkness", 2)]) package.Template(shot.Finish());
    }

    /// <summary>Low beside him while he leaps, and to the foes with the blow.</summary>
    private static ShotDraft Hammer()
    {
        var shot = new ShotDraft(1, "hammer");
        shot.BesideCaster(0.02f, 0, new(0.3f, 1.5f, -7.4f), new(2, -2.5f, 0));
        shot.BesideCaster(0.04f, 0.6f, new(0.3f, 1.3f, -6.9f), new(0, -2, 0), Settle);
        shot.BesideTargets(0.68f, 0.18f, new(-2.7f, 3.6f, -12.6f), new(13, 9.5f, 0), Rush);
        return End(shot, 1.7f);
    }

    /// <summary>Close to the caster, along with what is thrown, and back from where it strikes.</summary>
    private static ShotDraft Volley(int id, string name, float length)
    {
        var shot = new ShotDraft(id, name);
        shot.BesideCaster(0.02f, 0, new(0.5f, 2.6f, -9.2f), new(8, -4, 0));
        shot.BesideCaster(0.04f, 0.6f, new(0.3f, 2.2f, -7.8f), new(7, -2, 0), Settle);
        shot.BesideTargets(0.7f, 0.3f, new(-2, 3.1f, -11.6f), new(9, 13, 3), Rush);
        shot.BesideTargets(1.1f, length - WayHome - 1.1f, new(-1.4f, 4.3f, -13.8f), new(12, 6, 0));
        return End(shot, length);
    }

    /// <summary>Down to the drum over whoever stands before it, as those who are helped do not vanish, and back with each beat.</summary>
    private static ShotDraft Drum()
    {
        var shot = new ShotDraft(3, "drum");
        shot.BesideCaster(0.02f, 0, new(0.3f, 4.6f, -6), new(30, -2.5f, 0));
        shot.BesideTargets(0.5f, 0.2f, new(1, 4.6f, -10.4f), new(22, -5, 0), Settle);
        shot.BesideTargets(1, 0.2f, new(0.9f, 5.4f, -11.8f), new(23, -4, 0), Settle);
        shot.BesideTargets(1.5f, 0.2f, new(0.8f, 6.2f, -13), new(24, -2, 0), Settle);
        return End(shot, 2.2f);
    }

    /// <summary>High over the net, lower as it draws together.</summary>
    private static ShotDraft Net()
    {
        var shot = new ShotDraft(4, "net");
        shot.BesideCaster(0.02f, 0, new(0.3f, 1.8f, -7), new(4, -2.5f, 0));
        shot.BesideTargets(0.45f, 0.3f, new(-0.6f, 11.8f, -13.2f), new(41, 3, 0), Settle);
        shot.BesideTargets(0.95f, 0.6f, new(-1.6f, 4.6f, -9.6f), new(22, 9, 0), Rush);
        return End(shot, 2.2f);
    }

    /// <summary>Up to the sky with the cloak, and down with the stars.</summary>
    private static ShotDraft Stars()
    {
        var shot = new ShotDraft(5, "stars");
        shot.BesideCaster(0.02f, 0, new(0.3f, 1.6f, -7.2f), new(2, -2.5f, 0));
        shot.BesideTargets(0.4f, 0.35f, new(-1.4f, 2.8f, -12.4f), new(6, 6, 0), Settle);
        shot.BesideTargets(0.8f, 1, new(-0.6f, 4, -12.6f), new(13.5f, 3, 0));
        return End(shot, 2.3f);
    }

    /// <summary>Under the cloud.</summary>
    private static ShotDraft Storm()
    {
        var shot = new ShotDraft(6, "storm");
        shot.BesideCaster(0.02f, 0, new(0.3f, 1.6f, -7.4f), new(1, -2.5f, 0));
        shot.BesideTargets(0.45f, 0.3f, new(-2.2f, 4, -12), new(11, 10, 0), Settle);
        shot.BesideTargets(0.8f, 1, new(-1.2f, 4.4f, -12.6f), new(12.5f, 5, 0));
        return End(shot, 2.3f);
    }

    /// <summary>A shot longer than its skill would show the light come back while the eye is still near.</summary>
    private static ShotDraft End(ShotDraft shot, float length)
    {
        shot.Home(length - WayHome, WayHome);
        shot.Blow(0.42f, new(0.2f, -0.3f, 0), new(0.4f, 0, 1.4f), 6);
        return shot;
    }
}
