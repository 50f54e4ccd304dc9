using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace zub.game.service;

/// <summary>Keeps the scenes of special skills that were loaded ahead, hidden and by their names, until the game ends.</summary>
public sealed class SuperSkillResManager
{
    private static SuperSkillResManager? instance;

    public Dictionary<string, SceneObject> m_mapPreLoadPool { get; } = [];

    public static SuperSkillResManager GetInst() => instance ??= new SuperSkillResManager();

    /// <summary>How many of the scenes that are wanted ahead are here, and how many there will be.</summary>
    public int m_nPreLoadCurCount { get; set; }

    public int m_nPreLoadTotalCount { get; set; }

    /// <summary>Calls back with a scene: the one that was loaded ahead, or a new one; null if there is none.</summary>
    public void LoadRes(string name, Action<SceneObject?> callback)
    {
        if (m_mapPreLoadPool.Remove(name, out var ready) && ready.Alive())
        {
            ready.SetActive(true);
            callback(ready);
            return;
        }
        ModelManager.GetInst().LoadModel($"superskill/{name}.qpk", name, BattleLayers.Surroundings, (scene, _) => callback(scene as SceneObject), null, []);
    }

    /// <summary>Drops names that are given twice.</summary>
    public void CheckPreLoadRes(List<string> names)
    {
        var known = new HashSet<string>();
        names.RemoveAll(name => !known.Add(name));
    }

    /// <summary>Keeps a hidden copy of a scene. The action runs after the last one that is wanted.</summary>
    public void OnPreLoadReslLoadOver(string name, SceneObject? scene, Action? over)
    {
        if (scene.Alive() && !m_mapPreLoadPool.ContainsKey(name))
        {
            var copy = scene.Copy();
            copy.SetActive(false);
            copy.KeepAcrossScenes();
            m_mapPreLoadPool[name] = copy;
        }
        if (++m_nPreLoadCurCount >= m_nPreLoadTotalCount) over?.Invoke();
    }

    public void ClearPreLoadRes()
    {
        foreach (var scene in m_mapPreLoadPool.Values) Life.Destroy(scene);
        m_mapPreLoadPool.Clear();
        m_nPreLoadCurCount = m_nPreLoadTotalCount = 0;
    }
}
