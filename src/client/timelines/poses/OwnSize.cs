using System.Numerics;

namespace zub.skill.SkillAnimaShow;

/// <summary>
/// The size of something that grows and shrinks on its way. Whoever changes its size meanwhile changes it for the rest of the way.
/// </summary>
internal struct OwnSize(Vector3 atStart)
{
    private Vector3 own = atStart;

    /// <summary>What the way has shown last.</summary>
    private Vector3 shown = atStart;

    /// <summary>Its size without the way, by the one that it has now.</summary>
    public Vector3 Of(Vector3 now) => now == shown ? own : own = now;

    public Vector3 Grown(Vector3 now, Vector3 factors) => shown = Of(now) * factors;
}
