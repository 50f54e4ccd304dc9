using Engine;

namespace BattleScene;

/// <summary>Which scenes stay in memory when they are left, and which belong to the application itself.</summary>
[Stored]
public sealed class SceneConfigObj : DataAsset
{
    /// <summary>Scenes that are hidden instead of unloaded.</summary>
    public string[] Resident = [];

    /// <summary>Scenes that are not loaded from packages.</summary>
    public string[] LocalScene = [];
}
