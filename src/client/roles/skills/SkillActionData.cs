using Engine;

namespace zub.skill;

/// <summary>
/// Reads the table in which scripts describe one stage of a skill. One view can serve many tables, one after the other;
/// whoever needs a stage for longer keeps a <see cref="clone"/>.
/// </summary>
public sealed class SkillActionData : IDisposable
{
    /// <summary>The caster.</summary>
    public uint unitid => 0;

    /// <summary>Without the level.</summary>
    public uint skillid => 0;

    public uint level => 0;

    /// <summary>The skill's row: its id and level in one number.</summary>
    public uint newskillid => skillid * 100 + level;

    public int timelineId => 0;

    /// <summary>How the skill is used, one of <see cref="SkillType"/>.</summary>
    public uint skilltype => 0;

    /// <summary>One of <see cref="eClientSkillAction"/>.</summary>
    public uint action => 0;

    public uint stage => 0;

    /// <summary>The unit from which flying effects start.</summary>
    public uint flyid => 0;

    public uint target => 0;

    public uint normalSkillTargetID => 0;

    public uint breakSkillUnitId => 0;

    /// <summary>1 if the cast pauses the battle.</summary>
    public uint bUseMallskill => 0;

    public int destPosX => 0;

    public int destPosY => 0;

    /// <summary>Milliseconds.</summary>
    public float flyTime => 0;

    public float animatorSpeed => 0;

    /// <summary>All units that the stage hits.</summary>
    public List<uint>? realTargets => null;

    /// <summary>Thousandths of a unit of the world.</summary>
    public List<double>? effectPos => null;

    /// <summary>Thousandths of a unit of the world.</summary>
    public List<double>? mapCenter => null;

    public uint showCutin => 0;

    public uint showTimeline => 0;

    /// <summary>1 turns the caster the other way than usual.</summary>
    public uint keepDir => 1;

    public bool NoShowEffect => false;

    public void Reset(LuaTable? tb)
    {
    }

    public SkillActionData clone() => new();

    public void Dispose()
    {
    }
}
