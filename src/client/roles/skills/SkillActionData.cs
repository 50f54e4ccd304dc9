using Engine;

namespace zub.skill;

/// <summary>
/// Reads the table in which scripts describe one stage of a skill. One view can serve many tables, one after the other;
/// whoever needs a stage for longer keeps a <see cref="clone"/>. Without a table most fields are 0.
/// </summary>
public sealed class SkillActionData : IDisposable
{
    private static readonly TableKeys keys = new(
        "skill's stage", "unitid", "skillid", "level", "timelineId", "skilltype", "action", "stage", "flyid", "target",
        "normalSkillTargetID", "breakSkillUnitId", "isMainPause", "destPosX", "destPosY", "flyTime", "animatorSpeed", "realTargets",
        "effectPos", "mapCenter", "showCutin", "showtimeline", "keepDir", "noShowEffect",
        // Meant for others than the battle's picture.
        "skillMove", "fightType", "ownBreakown", "sceneHeight", "pvp");

    private LuaTable? tb;
    private Fields read;

    /// <summary>The caster.</summary>
    public uint unitid => read.UnitId ??= Unsigned("unitid");

    /// <summary>Without the level.</summary>
    public uint skillid => read.SkillId ??= Unsigned("skillid");

    public uint level => read.Level ??= Unsigned("level");

    /// <summary>The skill's row: its id and level in one number.</summary>
    public uint newskillid => skillid * 100 + level;

    public int timelineId => read.TimelineId ??= (int)Unsigned("timelineId");

    /// <summary>How the skill is used, one of <see cref="SkillType"/>.</summary>
    public uint skilltype => read.SkillType ??= Unsigned("skilltype");

    /// <summary>One of <see cref="eClientSkillAction"/>.</summary>
    public uint action => read.Action ??= Unsigned("action");

    public uint stage => read.Stage ??= Unsigned("stage");

    /// <summary>The unit from which flying effects start.</summary>
    public uint flyid => read.FlyId ??= Unsigned("flyid");

    public uint target => read.Target ??= Unsigned("target");

    /// <summary>The unit to which the caster turns if the skill asks for it.</summary>
    public uint normalSkillTargetID => Unsigned("normalSkillTargetID");

    /// <summary>The unit whose skill broke this one.</summary>
    public uint breakSkillUnitId => read.BreakSkillUnitId ??= Unsigned("breakSkillUnitId");

    /// <summary>1 if the cast pauses the battle.</summary>
    public uint bUseMallskill => Unsigned("isMainPause");

    /// <summary>Where a flight ends, in whole units of the world.</summary>
    public int destPosX => read.DestPosX ??= (int)Table.Exact("destPosX");

    public int destPosY => read.DestPosY ??= (int)Table.Exact("destPosY");

    /// <summary>Milliseconds.</summary>
    public float flyTime => read.FlyTime ??= Table.Number("flyTime");

    public float animatorSpeed => Table.Number("animatorSpeed");

    /// <summary>All units that the stage hits. Scripts always name them, if only by an empty list.</summary>
    public List<uint>? realTargets => tb == null ? null : read.RealTargets ??=
        [.. (tb.Wholes("realTargets") ?? throw new InvalidDataException("a skill's stage lacks \"realTargets\"")).Select(id => (uint)id)];

    /// <summary>Thousandths of a unit of the world: x, y and z, of which the last two may be missing.</summary>
    public List<double>? effectPos => Place("effectPos");

    /// <summary>Thousandths of a unit of the world: x and z.</summary>
    public List<double>? mapCenter => Place("mapCenter");

    /// <summary>Not 0 if a picture announces the cast.</summary>
    public uint showCutin => Unsigned("showCutin");

    /// <summary>1 if the cast is a staged scene.</summary>
    public uint showTimeline => Unsigned("showtimeline");

    /// <summary>1 turns the caster the other way than usual.</summary>
    public uint keepDir => tb?.Unsigned("keepDir") ?? 1;

    /// <summary>The stage counts, but shows nothing.</summary>
    public bool NoShowEffect => read.NoShowEffect ??= Table.Whole("noShowEffect") == 1;

    private LuaTable Table => tb ?? throw new InvalidOperationException("There is no stage to read.");

    /// <summary>Reads another table from now on; the caller may release it.</summary>
    public void Reset(LuaTable? tb)
    {
        var kept = tb?.Share();
        Dispose();
        if (kept != null) keys.Check(kept);
        this.tb = kept;
    }

    public SkillActionData clone()
    {
        var twin = new SkillActionData();
        twin.Reset(tb);
        return twin;
    }

    public void Dispose()
    {
        tb?.Dispose();
        tb = null;
        read = default;
    }

    private uint Unsigned(string key) => tb?.Unsigned(key) ?? 0;

    private List<double>? Place(string key) => tb?.Wholes(key) is { } numbers ? [.. numbers] : null;

    /// <summary>What has been read of the table: these fields are asked for again and again.</summary>
    private struct Fields
    {
        public uint? UnitId, SkillId, Level, SkillType, Action, Stage, FlyId, Target, BreakSkillUnitId;
        public int? TimelineId, DestPosX, DestPosY;
        public float? FlyTime;
        public bool? NoShowEffect;
        public List<uint>? RealTargets;
    }
}
