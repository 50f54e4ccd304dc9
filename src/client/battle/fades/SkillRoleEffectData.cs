/// <summary>The changes of units during a skill, one at each point of time. Units are named by their ids.</summary>
public sealed class SkillRoleEffectData(int points)
{
    /// <summary>Whom the skill chooses, as bits.</summary>
    public int[] TargetType { get; } = new int[points];

    /// <summary>What has happened already.</summary>
    public bool[] mark { get; } = new bool[points];

    /// <summary>When it is due, in seconds of the skill's timeline.</summary>
    public float[] disappeartime { get; } = new float[points];

    public List<int>[] disappearTargets { get; } = new List<int>[points];

    /// <summary>Those that change back.</summary>
    public List<int>[] disappearTargets1 { get; } = new List<int>[points];

    /// <summary>0 changes slowly, others at once.</summary>
    public int[] disappearType { get; } = new int[points];

    /// <summary>Those whose effects hide, and those whose effects come back.</summary>
    public List<int>[] disappeareffectIn { get; } = new List<int>[points];

    public List<int>[] disappeareffectOut { get; } = new List<int>[points];
}
