namespace zub.config;

/// <summary>How a skill is presented. Times are milliseconds.</summary>
public sealed class SkillShowConfig
{
    public int id;
    public int tlstarttime;
    public int timelineskip;
    public int tlkeeptime;
}
