/*
 * Waits for a package, loads a scene from it and tells its one caller whether that worked; the
 * loader starts it without a key, so equal requests each run their own.
 */
using Engine;

namespace zub.res;

/// <summary>Loads a scene from its package.</summary>
public sealed class AssetBundleLoadLevelOperation(
    string bundleName, string levelName, bool isAdditive, LoadSceneCallback? callback, object?[] param)
    : AssetBundleLoadOperation(bundleName)
{
    private LoadSceneCallback? callback = callback;
    private SceneRequest? m_Request;

    public override bool Update()
    {
        if (m_Request == null)
        {
            if (Ready(out var isHopeless) != null) m_Request = Scenes.LoadAsync(levelName, isAdditive);
            if (isHopeless) callback?.Invoke(false, param);
            // Also true right after the scene request was made; its result is looked at from the
            // next Update on.
            return !isHopeless;
        }
        if (!m_Request.Done) return true;
        callback?.Invoke(!m_Request.Failed, param);
        return false;
    }

    public override void Dispose() => callback = null;
}
