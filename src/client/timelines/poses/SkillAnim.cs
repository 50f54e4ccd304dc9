using System.Numerics;
using Engine;

namespace zub.skill.SkillAnimaShow;

/// <summary>Moves its object as <see cref="data"/> says, from the pose in which it stood at the start.</summary>
public sealed class SkillAnim : Component
{
    public SkillAnimData? data { get; set; }

    /// <summary>How far the three curves of the place reach.</summary>
    public float xMult { get; set; } = 1;

    public float yMult { get; set; } = 1;

    public float zMult { get; set; } = 1;

    /// <summary>Which way the curves of the place go.</summary>
    public Quaternion rot { get; set; } = Quaternion.Identity;

    public void StartAnim(float duration)
    {
    }
}
