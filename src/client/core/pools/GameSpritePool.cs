using System.Numerics;
using Engine;
using zub.display;

namespace zub.util;

/// <summary>A pool of display objects, which wait switched off under a root far away from every camera.</summary>
public sealed class GameSpritePool<T> : TypeObjectPool<T>
    where T : GameSprite, new()
{
    private readonly Transform poolroot;

    public GameSpritePool()
    {
        var root = new SceneObject("gspool_" + typeof(T).Name);
        root.KeepAcrossScenes();
        poolroot = root.Transform;
        poolroot.Position = new Vector3(999999);
    }

    protected override void Park(T idle)
    {
        idle.obj.Transform.SetParent(poolroot);
        idle.obj.Transform.LocalPosition = Vector3.Zero;
        idle.obj.SetActive(false);
    }
}
