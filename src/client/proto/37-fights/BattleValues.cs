namespace ProtoCmd;

/// <summary>Side of a unit, in the "unitSide" entry of its table.</summary>
public static class eBattleSide
{
    public const int BATTLESIDE_LEFT = 1;
    public const int BATTLESIDE_RIGHT = 2;
    public const int BATTLESIDE_TOTAL = 3;
}

/// <summary>Whether a stage of the battle starts or ends.</summary>
public static class eBattleStageChange
{
    public const int BATTLESTAGE_START = 0;
    public const int BATTLESTAGE_END = 1;
}

/// <summary>How a unit moves; some names are pinyin.</summary>
public static class eMoveType
{
    public const int MOVETYPE_NORMAL = 0;
    public const int MOVETYPE_CHONGFENG = 1;
    public const int MOVETYPE_TELEPORT = 2;
    public const int MOVETYPE_JUMP = 3;
    public const int MOVETYPE_LAIHUI = 4;
    public const int MOVETYPE_HUANWEI = 5;
    public const int MOVETYPE_JIFEI = 6;
    public const int MOVETYPE_JITUI = 7;
    public const int MOVETYPE_ADJUSTPOS = 8;
}

/// <summary>Which value of a unit changes.</summary>
public static class ePropChangeType
{
    public const int CHANGE_HP = 1;
    public const int CHANGE_MP = 2;
    public const int CHANGE_ANGER = 3;
    public const int CHANGE_ENERGY = 4;
    public const int CHANGE_SHIELD = 5;
    public const int CHANGE_MAXHP = 6;
}

/// <summary>What a unit does in a skill; some names are pinyin.</summary>
public static class eSkillAction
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
    public const int SKILLACTION_BULLETCREATE = 9;
    public const int SKILLACTION_CHOOSETARGET = 10;
    public const int SKILLACTION_JITUI = 11;
    public const int SKILLACTION_JIFEI = 12;
    public const int SKILLACTION_ATTACT = 13;
    public const int SKILLACTION_DRAG = 14;
    public const int SKILLACTION_SHOWSPECIALHIT = 15;
}

/// <summary>Alive, dead or taken off the scene.</summary>
public static class eUnitState
{
    public const int UNITSTATE_ALIVE = 0;
    public const int UNITSTATE_DEATH = 1;
    public const int UNITSTATE_HIDE = 2;
}

/// <summary>Where a movement stands.</summary>
public static class enumMoveFlag
{
    public const int MOVEFLAG_START = 0;
    public const int MOVEFLAG_UPDATE = 1;
    public const int MOVEFLAG_STOP = 2;
    public const int MOVEFLAG_TELEPORT = 3;
}

/// <summary>What a skill did to its target, shown as a pop-up text.</summary>
public static class enumSkillResult
{
    public const int SKILLRESULT_DODGED = 1;
    public const int SKILLRESULT_IMMUNE = 2;
    public const int SKILLRESULT_PARRY = 3;
    public const int SKILLRESULT_DAMAGE = 4;
    public const int SKILLRESULT_HEAL = 5;
    public const int SKILLRESULT_SUCKBLOOD = 6;
    public const int SKILLRESULT_MAGICABSORT = 7;
    public const int SKILLRESULT_DAMAGEMAGIC = 8;
    public const int SKILLRESULT_SHIELDDAMAGE = 9;
    public const int SKILLRESULT_SHIELDABSORB = 10;
    public const int SKILLRESULT_REDUCEANGER = 11;
    public const int SKILLRESULT_DISPERSE = 12;
}
