namespace zub.model;

/// <summary>With what a battle begins.</summary>
public class SceneInfo
{
    public int dupID { get; set; }

    /// <summary>The battle's map, by its row.</summary>
    public int sceneId { get; set; }

    public int stage { get; set; }

    /// <summary>The kind of battle: it decides which skill cameras and texts there are.</summary>
    public int tp { get; set; }

    /// <summary>What scripts told last of the stage: 0 it began, 1 it ended.</summary>
    public uint stageState { get; set; }

    public float center { get; set; }
}
