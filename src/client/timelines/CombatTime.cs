namespace zub.skill;

/// <summary>
/// The clocks of the battle, in seconds. Scripts simulate the fight and push their own clocks; everything that shows it
/// follows them through the timeline of its skill.
/// </summary>
public static class CombatTime
{
    /// <summary>The kinds of timeline: they follow the fight, its slow motion, or what runs while it is frozen.</summary>
    public const int TIMELINE_LOGIC = 1, TIMELINE_SLOW = 2, TIMELINE_PAUSE = 3;

    public const int NULL_TIMELINEID = 0;

    public static float time { get; }

    public static float logicTime { get; }

    public static float slowTime { get; }

    public static float pauseTime { get; }

    /// <summary>Runs whenever the battle's clock runs, also between fights.</summary>
    public static float animTime { get; }

    /// <summary>Follows <see cref="time"/>, but goes on during a skill cast by hand.</summary>
    public static float selfTime { get; }

    /// <summary>How far <see cref="selfTime"/> was ahead at the end of the last skill cast by hand.</summary>
    public static float backTime { get; }

    /// <summary>Real seconds during all battles, without their pauses.</summary>
    public static float UnscaledTime { get; }

    /// <summary>The speed of the battle that is shown.</summary>
    public static float scale { get; set; }

    public static void Init()
    {
    }

    public static void Start()
    {
    }

    public static void PauseCombat(bool pause)
    {
    }

    public static void OnBattling(bool on)
    {
    }

    public static void OnMainSkill(bool on)
    {
    }

    public static void OnSuperMainSkill(bool on)
    {
    }

    public static void SetTime(float logicTime, float slowTime, float pauseTime)
    {
    }

    public static float GetTimeByType(int tp) => 0;

    public static float GetTime(int timelineId) => 0;

    public static void AddTimeline(int timelineId, int tp)
    {
    }

    public static void TimelineToMain(int timelineId)
    {
    }

    public static void RemoveTimeline(int timelineId)
    {
    }

    /// <summary>Keeps a timeline alive until the slot is given back; 0 for an unknown timeline.</summary>
    public static uint AddObserver(int timelineId) => 0;

    public static void RemoveObserver(int timelineId, uint idx)
    {
    }

    public static void Update(float deltaTime, float unscaledDeltaTime)
    {
    }

    public static void Dispose()
    {
    }
}
