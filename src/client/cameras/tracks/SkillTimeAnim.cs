using Engine;
using zub.skill;
using zub.util;

/// <summary>Slows the game down or speeds it up while a skill is shown. One track runs at a time.</summary>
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
            field = value;
            SetTimeScale(factor * value);
        }
    } = 1;

    public bool IsRunning => data is { IsStarted: true };

    /// <summary>The track that runs, or null.</summary>
    public SkillTimeAnimData? data { get; private set; }

    /// <summary>What the track makes of the chosen speed.</summary>
    private float factor = 1;

    /// <summary>At the end of a game: the next one begins at the usual speed.</summary>
    public static void Restart()
    {
        if (!instance.Alive()) return;
        instance.Clear();
        instance.origScale = 1;
    }

    public void Show(SkillTimeAnimFrames frames, int skillid, uint unitid, int timelineId, bool hitTimeEffect)
    {
        Clear();
        data = new SkillTimeAnimData(frames, skillid, unitid, timelineId, hitTimeEffect);
    }

    public void Remove(uint unitid, int skillid)
    {
        if (data is { } track && track.unitid == unitid && track.skillid == skillid) Clear();
    }

    public void Reset() => Clear();

    public void Clear()
    {
        data?.Dispose();
        data = null;
        Follow(1);
    }

    protected override void EachFrame()
    {
        if (data == null) return;
        if (data.IsEnd) Clear();
        else if (data.IsStarted && data.Evaluate() is > 0 and var scale) Follow(scale);
    }

    protected override void WhenDestroyed()
    {
        data?.Dispose();
        SetTimeScale(1);
    }

    private void Follow(float scale)
    {
        if (factor == scale) return;
        factor = scale;
        SetTimeScale(scale * origScale);
    }

    /// <summary>The claim keeps its place among the others while it lasts.</summary>
    private void SetTimeScale(float timeScale)
    {
        CombatTime.scale = timeScale;
        if (timeScale == 1)
        {
            speed?.Dispose();
            speed = null;
        }
        else if (speed == null) speed = TimeScale.Take(timeScale);
        else speed.Speed = timeScale;
    }
}
