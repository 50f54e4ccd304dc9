using Engine;

/// <summary>Slows the game down or speeds it up while a skill is shown.</summary>
public sealed class SkillTimeAnim : Component
{
    private static SkillTimeAnim? instance;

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

    /// <summary>The speed that the player has chosen for battles.</summary>
    public float origScale { get; set; } = 1;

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
}
