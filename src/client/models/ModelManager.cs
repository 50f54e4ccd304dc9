using System.Numerics;
using Engine;
using zub.res;

namespace zub.game.service.ModelRes;

/// <summary>
/// Loads the models of the game: roles, weapons, shadows and effects, for battles, places and the interface. A model is
/// made from its package once and then used again; it goes back with <see cref="util.GameObjectUtil.DisposeGameObject"/>,
/// and so does all that hangs on it.
/// </summary>
[LuaClass("zub.game.service.ModelRes.ModelManager")]
public sealed partial class ModelManager
{
    [Lua] public const string PRELOAD_ABORT = "model.preload.abort";
    [Lua] public const string PRELOAD_SUCCESS = "model.preload.success";
    [Lua] public const string PRELOAD_PROGRESS = "model.preload.progress";
    [Lua] public const string PRELOAD_AUDIO_SUCCESS = "model.preload.audio.success";

    private const float ReleaseSeconds = 15;

    private static ModelManager? m_inst;

    private readonly CommonObjectPool pool = new("model", ReleaseSeconds)
    {
        OnSpawned = static (_, model) =>
        {
            model.GetOrAddComponent<OwnLook>().Restore();
            Place(model, null, Vector3.One);
        },
        OnRefAsset = static key => AssetLoader2.Instance?.AddDepAssetRef(key),
        OnReleaseAsset = static key => AssetLoader2.Instance?.ReleaseDepAssetRef(key),
    };

    private ModelManager()
    {
    }

    [Lua] public static ModelManager GetInst() => m_inst is { pool.IsOpen: true } ? m_inst : m_inst = new ModelManager();

    /// <summary>Whether unused models are let go by time. Battles switch it off, to load nothing twice.</summary>
    [Lua] public void setCanGcState(bool b) => pool.canGC = b;

    /// <summary>Forgets all models, and whoever still waits for one.</summary>
    [Lua]
    public void ClearPoolModel()
    {
        pendingLoad.Clear();
        pool.Clear();
    }

    /// <summary>Puts an object below a parent, or at the root of the scene.</summary>
    private static void Place(SceneObject model, Transform? parent, Vector3 scale)
    {
        var at = model.Transform;
        at.SetParent(parent, keepWorld: false);
        at.LocalPosition = Vector3.Zero;
        at.LocalRotation = Quaternion.Identity;
        at.LocalScale = scale;
    }
}
