/// <summary>The stages of a camera move that a skill describes in its row.</summary>
public sealed class SkillCameraAnimData
{
}
