namespace zub;

/// <summary>What starts an item of a camera animation.</summary>
public enum CameraActionTriggerType
{
    /// <summary>The animation itself.</summary>
    TimeLine = 0,

    /// <summary>Each hit of the skill.</summary>
    AttachTarget = 1,

    /// <summary>The skill, when it is suspended.</summary>
    SkillSuspend = 2,

    /// <summary>Nothing starts these at present.</summary>
    SkillBreak = 3,
}
