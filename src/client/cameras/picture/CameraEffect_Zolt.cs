using Engine;
using zub.util;

/// <summary>
/// A picture of skills whose scene has a camera of its own: while the surroundings of a skill cover the scene, that camera
/// shows nothing.
/// </summary>
public sealed class CameraEffect_Zolt : SkillPicture
{
    private const int SkillLayer = 1 << BattleLayers.Skill, SceneLayers = 1 << 0 | 1 << BattleLayers.Ground;

    /// <summary>Draws the scene.</summary>
    public Camera? sceneCam;

    public override bool isDark
    {
        get;
        set
        {
            if (field == value || !shader.Alive() || cam is not { } own || skillCam is not { } second) return;
            field = value;
            own.CullingMask = value ? own.CullingMask & ~SkillLayer : own.CullingMask | SkillLayer;
            (second.CullingMask, second.Enabled) = (value ? SkillLayer : 0, value);
        }
    }

    public override bool isEnvSkill
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (sceneCam.Alive()) sceneCam.CullingMask = value ? 0 : SceneLayers;
        }
    }

    protected override float SkillCamDepth => 0;

    public void ClearDark() => blackAnim.Clear();
}
