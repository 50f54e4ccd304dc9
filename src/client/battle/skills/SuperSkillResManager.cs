using Engine;

namespace zub.game.service;

/// <summary>Keeps the scenes of special skills that were loaded ahead, hidden and by their names, until the game ends.</summary>
public sealed class SuperSkillResManager
{
    private static SuperSkillResManager? instance;

    public Dictionary<string, SceneObject> m_mapPreLoadPool { get; } = [];

    public static SuperSkillResManager GetInst() => instance ??= new SuperSkillResManager();

    public void ClearPreLoadRes()
    {
        foreach (var scene in m_mapPreLoadPool.Values) Life.Destroy(scene);
        m_mapPreLoadPool.Clear();
    }
}
