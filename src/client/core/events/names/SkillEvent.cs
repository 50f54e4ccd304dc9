namespace zub.evt;

/// <summary>Names of the events about skills and their results.</summary>
public static class SkillEvent
{
    public const string SEND_ATTACK = "skill.send.attack";
    public const string START_TIME_END = "skill.starttm.end";
    public const string RESULT_CALL_NPC = "skill.result.call.npc";
    public const string SKILL_RESULT = "skill.result";
    public const string SKILL_ACTION = "skill.action";
}
