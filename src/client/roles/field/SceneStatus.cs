namespace zub.battlescene;

/// <summary>What holds a battle up.</summary>
public sealed class SceneStatus
{
    /// <summary>The whole fight or one of its units is paused.</summary>
    public bool pause { get; set; }

    /// <summary>The whole fight is.</summary>
    public bool IsAllPaused { get; set; }

    public bool mainSkill { get; set; }

    public bool superSkill { get; set; }

    /// <summary>The units that do not cast rest for a main skill.</summary>
    public bool OthersRest { get; set; }

    public float battleSpeed { get; set; } = 1;

    public float localSpeed { get; set; } = 1;

    public void Reset()
    {
        pause = IsAllPaused = mainSkill = superSkill = OthersRest = false;
        battleSpeed = localSpeed = 1;
    }
}
