using Engine;
using Teskor;
using ui.ext;
using zub.res;

namespace zub.util;

public static partial class GameObjectUtil
{
    /// <summary>Ends a pooled panel once: its scripts hear of it, and it goes back to its pool.</summary>
    [Lua]
    public static void DisposeUIGameObject(SceneObject? go)
    {
        if (!go.Alive()) return;
        if (go.Get<PoolGameObject>() is not { } pooled)
        {
            Life.Destroy(go);
            return;
        }
        if (pooled.disposed) return;
        go.Get<LuaBehaviour>()?.OnHide();
        pooled.Dispose();
    }

    [Lua]
    public static void RemoveUIClickEffect(SceneObject go)
    {
        if (go.Get<UIClickTween>() is { } press) press.Enabled = false;
    }
}
