using Engine;
using zub.util;

/// <summary>
/// The picture of a battle. Beside the darkness of skills, it lets their surroundings cover the scene but not their units.
/// </summary>
public sealed class CameraEffect : SkillPicture
{
    private const string GrabName = "_GrabTex";

    private DrawCommands? grab;

    /// <summary>Lifts the running effects above the darkness or the surroundings of a skill; the effects fill this place.</summary>
    public static Action<bool, bool>? MarkEffects { get; set; }

    public override bool isDark
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            GetURPBlack?.showMainSkillDark(value);
            if (value) GetURPBlack?.Split();
            MarkEffects?.Invoke(value, isEnvSkill);
        }
    }

    public override bool isEnvSkill
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) GetURPBlack?.Split();
            else if (!isDark) GetURPBlack?.Join();
        }
    }

    /// <summary>What a map asks for; the darkness of a skill has its own strength.</summary>
    public float darkChangeValue { get; private set; } = 10;

    /// <summary>Kept for who notes something there; every <see cref="ClearnormalDark"/> empties it.</summary>
    public Dictionary<int, int> curSkillBackRole { get; } = [];

    /// <summary>Whether units of a skill are drawn above the darkness at this moment.</summary>
    public bool IsCameraDark => skillCam.Alive() && skillCam.Enabled;

    /// <summary>Decides which of the two cameras draws what.</summary>
    public CameraURPBlack? GetURPBlack { get; private set; }

    protected override float SkillCamDepth => 1;

    public void ResetDark(float value) => darkChangeValue = value;

    /// <summary>Changes the level of darkness as a main skill does, without darkening the picture.</summary>
    public void CamDark(bool dark) => GetURPBlack?.showMainSkillDark(dark);

    /// <summary>Darkens the scene for a normal skill, or ends that.</summary>
    /// <param name="animtype">Even: dark at once. From -1 to 1: light at once at the end.</param>
    public void normalDark(bool b, int animtype, int skillid)
    {
        if (b) GetURPBlack?.showNormalskillDark(animtype, skillid);
        else GetURPBlack?.RemoveNormalskillDark(animtype, skillid);
    }

    /// <summary>Ends the darkness of all skills; that of normal ones stays while they last, unless it is forced.</summary>
    public void ClearDark(bool b)
    {
        GetURPBlack?.ClearColorAdjustments(b);
        ClearnormalDark();
        blackAnim.Clear();
        GetURPBlack?.Clear();
    }

    public void ClearnormalDark() => curSkillBackRole.Clear();

    /// <summary>Gives the materials drawn last a copy of the picture before them, as "_GrabTex".</summary>
    public void MakeGrabCmd()
    {
        if (grab != null || cam is not { } own) return;
        grab = new DrawCommands();
        grab.Grab(GrabName);
        own.Attach(CameraPoint.AfterTransparent, grab);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (cam is not { } own || skillCam is not { } second) return;
        GetURPBlack = new CameraURPBlack(own, second);
        own.CullingMask |= 1 << BattleLayers.Units;
    }

    protected override void EachFrame()
    {
        if (GetURPBlack?.Update() == true && (isDark || isEnvSkill)) GetURPBlack.Split();
    }

    protected override void BeforeCull() => GetURPBlack?.FollowView();
}
