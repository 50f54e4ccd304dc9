using Engine;

namespace zub.skill;

/// <summary>
/// The clocks of the battle, in seconds. Scripts simulate the fight and push their own clocks; everything that shows it
/// follows them through the timeline of its skill. The other clocks run by themselves, at the battle's speed.
/// </summary>
[LuaClass("zub.skill.CombatTime")]
public static class CombatTime
{
    /// <summary>The kinds of timeline: they follow the fight, its slow motion, or what runs while it is frozen.</summary>
    public const int TIMELINE_LOGIC = 1, TIMELINE_SLOW = 2, TIMELINE_PAUSE = 3;

    public const int NULL_TIMELINEID = 0;

    private static readonly Dictionary<int, ActionTimeline> actionTimeLines = [];

    private static SceneObject? timeroot;
    private static bool _started;
    private static bool _pause;
    private static bool _battling;
    private static bool _mainSkill;
    private static bool _superMainSkill;

    /// <summary>Runs during a fight, and rests during a skill cast by hand.</summary>
    public static float time { get; private set; }

    /// <summary>What scripts pushed last.</summary>
    public static float logicTime { get; private set; }

    public static float slowTime { get; private set; }

    public static float pauseTime { get; private set; }

    /// <summary>Runs from the first battle on, between fights, too.</summary>
    public static float animTime { get; private set; }

    /// <summary>Follows <see cref="time"/>, but goes on during a skill cast by hand.</summary>
    public static float selfTime { get; private set; }

    /// <summary>How far <see cref="selfTime"/> was ahead at the end of the last skill cast by hand.</summary>
    [Lua]
    public static float backTime { get; private set; }

    /// <summary>Real seconds, whatever the battle's speed. No battle sets it back.</summary>
    [Lua]
    public static float UnscaledTime => (float)RealTime;

    /// <summary><see cref="UnscaledTime"/> for whoever counts frames by it: after days a float no longer tells them apart.</summary>
    internal static double RealTime { get; private set; }

    /// <summary>The speed of the battle that is shown.</summary>
    [Lua]
    public static float scale { get; set; } = 1;

    /// <summary>Begins anew with the scripts of a game, whose timelines nobody else knows.</summary>
    public static void Init()
    {
        actionTimeLines.Clear();
        scale = 1;
        if (timeroot.Alive()) return;
        timeroot = new SceneObject("timeroot");
        timeroot.KeepAcrossScenes();
        timeroot.Add<CombatTimeRunner>();
    }

    /// <summary>Sets the clocks of a new battle to 0.</summary>
    [Lua]
    public static void Start()
    {
        time = logicTime = slowTime = pauseTime = animTime = selfTime = 0;
        _started = true;
        _pause = _battling = _mainSkill = _superMainSkill = false;
        foreach (var (id, timeline) in actionTimeLines)
        {
            if (timeline is { HasEnded: true, IsRead: false }) actionTimeLines.Remove(id);
        }
    }

    [Lua]
    public static void PauseCombat(bool pause) => _pause = pause;

    [Lua]
    public static void OnBattling(bool on) => _battling = on;

    [Lua]
    public static void OnMainSkill(bool on)
    {
        _mainSkill = on;
        if (!on) backTime = selfTime - time;
    }

    [Lua]
    public static void OnSuperMainSkill(bool on)
    {
        _superMainSkill = on;
        if (!on) backTime = selfTime - time;
    }

    [Lua]
    public static void SetTime(float logicTime, float slowTime, float pauseTime) =>
        (CombatTime.logicTime, CombatTime.slowTime, CombatTime.pauseTime) = (logicTime, slowTime, pauseTime);

    public static float GetTimeByType(int tp) => tp switch
    {
        TIMELINE_SLOW => slowTime,
        TIMELINE_PAUSE => pauseTime,
        _ => logicTime,
    };

    /// <summary>The time of a timeline; the fight's own for an unknown one.</summary>
    [Lua]
    public static float GetTime(int timelineId) =>
        actionTimeLines.TryGetValue(timelineId, out var timeline) ? timeline.Offset + GetTimeByType(timeline.Type) : logicTime;

    [Lua]
    public static void AddTimeline(int timelineId, int tp)
    {
        if (timelineId != NULL_TIMELINEID) actionTimeLines[timelineId] = new ActionTimeline { Type = tp, LogicStart = logicTime };
    }

    /// <summary>
    /// Lets a timeline follow the fight from now on. It goes on without a jump if the fight has stood still since the
    /// timeline began.
    /// </summary>
    [Lua]
    public static void TimelineToMain(int timelineId)
    {
        if (!actionTimeLines.TryGetValue(timelineId, out var timeline)) return;
        timeline.Offset += GetTimeByType(timeline.Type) - timeline.LogicStart;
        timeline.Type = TIMELINE_LOGIC;
        timeline.LogicStart = logicTime;
    }

    /// <summary>Ends a timeline; whoever still reads it can do so to the end.</summary>
    [Lua]
    public static void RemoveTimeline(int timelineId)
    {
        if (!actionTimeLines.TryGetValue(timelineId, out var timeline)) return;
        if (timeline.WasRead) timeline.HasEnded = true;
        else actionTimeLines.Remove(timelineId);
    }

    /// <summary>Keeps a timeline until the slot that this answers is given back; 0 for an unknown timeline.</summary>
    [Lua]
    public static uint AddObserver(int timelineId) =>
        actionTimeLines.TryGetValue(timelineId, out var timeline) ? timeline.AddObserver() : 0;

    [Lua]
    public static void RemoveObserver(int timelineId, uint idx)
    {
        if (!actionTimeLines.TryGetValue(timelineId, out var timeline) || !timeline.RemoveObserver(idx)) return;
        if (timeline is { HasEnded: true, IsRead: false }) actionTimeLines.Remove(timelineId);
    }

    public static void Update(float deltaTime, float unscaledDeltaTime)
    {
        if (_pause || !_started) return;
        var step = unscaledDeltaTime * scale;
        if (_battling && (_mainSkill || _superMainSkill)) selfTime += step;
        else if (_battling) selfTime = time += step;
        RealTime += unscaledDeltaTime;
        animTime += step;
    }
}
