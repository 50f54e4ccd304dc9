using Engine;
using zub.skill;
using zub.util;

/// <summary>Slows the game down or speeds it up while a skill is shown.</summary>
public sealed class SkillTimeAnim : Component
{
    private static SkillTimeAnim? instance;

    private TimeScale.Claim? speed;

    public static SkillTimeAnim Instance
    {
        get
        {
            if (instance.Alive()) return instance;
            var holder = new SceneObject("@skilltime");
            holder.KeepAcrossScenes();
            return instance = holder.Add<SkillTimeAnim>();
        }
    }

    /// <summary>
    /// The speed that the player has chosen for battles: that of the game and of the battle's clock while no track runs.
    /// </summary>
    public float origScale
    {
        get;
        set
        {
            field = CombatTime.scale = value;
            speed?.Dispose();
            speed = value == 1 ? null : TimeScale.Take(value);
        }
    } = 1;

    public bool IsRunning => false;

    /// <summary>The track that runs, or null.</summary>
    public SkillTimeAnimData? data => null;

    public void Show(SkillTimeAnimFrames frames, int skillid, uint unitid, int timelineId, bool hitTimeEffect)
    {
    }

    public void Remove(uint unitid, int skillid)
    {
    }

    public void Reset()
    {
    }

    public void Clear()
    {
    }

    protected override void WhenDestroyed() => speed?.Dispose();
}
