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

    public bool IsRunning => data is { } track && track.IsStarted(track.Now);

    /// <summary>The track that runs, or null.</summary>
    public SkillTimeAnimData? data { get; private set; }

    /// <summary>What the track makes of the chosen speed.</summary>
    private float factor = 1;

    /// <summary>The track that started last in this battle, whether it runs or is over.</summary>
    private SkillTimeAnimData? last;

    /// <summary>At the end of a game: the next one begins at the usual speed.</summary>
    public static void Restart()
    {
        if (!instance.Alive()) return;
        instance.Reset();
        instance.origScale = 1;
    }

    public void Show(SkillTimeAnimFrames frames, int skillid, uint unitid, int timelineId, bool hitTimeEffect)
    {
        Clear();
        data = last = new SkillTimeAnimData(frames, skillid, unitid, timelineId, hitTimeEffect);
        data.Start(data.Now);
    }

    public void UpdateScale(float scale) => origScale = scale;

    /// <summary>Holds the track if it belongs to this unit.</summary>
    public void Pause(bool pause, uint unitid)
    {
        if (data is { } track && track.unitid == unitid) track.Pause(pause, track.Now);
    }

    /// <summary>Whether a hit of this skill may change the speed: it may not once another skill has, even if that is over.</summary>
    public bool CheckPlayHitEffectTimeAnim(int skillid) => last is not { hitTimeEffect: false } track || track.skillid == skillid;

    public void Remove(uint unitid, int skillid)
    {
        if (data is { } track && track.unitid == unitid && track.skillid == skillid) Clear();
    }

    /// <summary>For a new battle, which begins as the first did.</summary>
    public void Reset()
    {
        Clear();
        last = null;
    }

    public void Clear()
    {
        data?.Dispose();
        data = null;
        Follow(1);
    }

    /// <summary>Ends it together with its object; whoever asks for it next gets a new one.</summary>
    public void Dispose() => Life.Destroy(Object);

    /// <summary>Sets the speed of the game and of the battle's clock. The claim keeps its place among the others while it lasts.</summary>
    public void SetTimeScale(float timeScale)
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

    protected override void WhenCreated() => Clock.BeforeFrame += SetSpeed;

    protected override void WhenDestroyed()
    {
        Clock.BeforeFrame -= SetSpeed;
        data?.Dispose();
        SetTimeScale(1);
    }

    private void SetSpeed(float realSeconds)
    {
        if (data is not { } track) return;
        var now = track.Now;
        if (track.IsEnd(now)) Clear();
        else Follow(track.Evaluate(now, realSeconds * origScale));
    }

    private void Follow(float scale)
    {
        if (factor == scale) return;
        factor = scale;
        SetTimeScale(scale * origScale);
    }
}
