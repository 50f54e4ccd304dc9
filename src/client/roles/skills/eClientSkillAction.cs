namespace zub.skill;

/// <summary>The stages of a skill that scripts tell.</summary>
public static class eClientSkillAction
{
    public const int SKILLACTION_START = 0;
    public const int SKILLACTION_SING = 1;
    public const int SKILLACTION_PREPARE = 2;
    public const int SKILLACTION_FLY = 3;
    public const int SKILLACTION_EFFECT = 4;
    public const int SKILLACTION_TARGETDISABLED = 5;
    public const int SKILLACTION_BEINTERRUPT = 6;
    public const int SKILLACTION_OVER = 7;
    public const int SKILLACTION_BEINTERRUPT_SELF = 8;

    // The battle shows nothing for the stages from here to SKILLACTION_DRAG.
    public const int SKILLACTION_BULLETCREATE = 9;
    public const int SKILLACTION_CHOOSETARGET = 10;
    public const int SKILLACTION_JITUI = 11;
    public const int SKILLACTION_JIFEI = 12;
    public const int SKILLACTION_ATTACT = 13;
    public const int SKILLACTION_DRAG = 14;

    public const int SKILLACTION_SHOWSPECIALHIT = 15;
    public const int SKILLACTION_SUSPEND = 16;
}
