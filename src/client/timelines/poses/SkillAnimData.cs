using Engine;

namespace zub.skill.SkillAnimaShow;

/// <summary>An authored way of moving: how a thing shifts, turns and grows from its start (0) to its end (1).</summary>
[Stored]
public sealed class SkillAnimData : DataAsset
{
    public Curve xPos = new([]), yPos = new([]), zPos = new([]);

    /// <summary>Degrees.</summary>
    public Curve xRot = new([]), yRot = new([]), zRot = new([]);

    public Curve xScale = new([]), yScale = new([]), zScale = new([]);

    /// <summary>What the moving unit plays on its way, in rising time.</summary>
    public AnimOpt[] opts = [];

    /// <summary>From <see cref="tm"/> (0 to 1) on, the unit plays the animation state <see cref="status"/>.</summary>
    [Stored]
    public sealed class AnimOpt
    {
        public float tm;
        public int status;
    }
}
