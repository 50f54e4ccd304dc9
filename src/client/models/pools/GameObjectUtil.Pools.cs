using Engine;
using zub.res;

namespace zub.util;

public static partial class GameObjectUtil
{
    /// <summary>Gives an object back to its pool, or destroys it when it has none.</summary>
    [Lua]
    public static void DisposeGameObject(SceneObject? go)
    {
        if (!go.Alive()) return;
        if (go.Get<PoolGameObject>() is { } pooled) pooled.Dispose();
        else Life.Destroy(go);
    }
}
