namespace zub.battlescene;

/// <summary>What holds a battle up.</summary>
public sealed class SceneStatus
{
    /// <summary>The whole fight or one of its units is paused.</summary>
    public bool pause { get; set; }

    public bool mainSkill { get; set; }

    public bool superSkill { get; set; }

    /// <summary>The units that do not cast rest for a main skill.</summary>
    public bool OthersRest { get; set; }
}
