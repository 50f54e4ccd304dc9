using Engine;
using zub.util;

namespace zub.game.service.ModelRes;

/// <summary>Loading ahead, for battles.</summary>
public sealed partial class ModelManager
{
    /// <summary>Between a model's feet and its shadow, which would flicker otherwise.</summary>
    private const float AboveGround = 0.01f;

    /// <summary>Models of the latest batch that are still on their way; empty once the event has told of the first.</summary>
    private readonly HashSet<string> preloadDict = [];

    /// <summary>
    /// Loads model packages, separated by commas, into the pool. An event tells when the first one has arrived, or at once
    /// when all are known: the rest comes while the battle begins.
    /// </summary>
    [Lua]
    public void PreloadRes(string res)
    {
        var names = Names(res);
        preloadDict.Clear();
        preloadDict.UnionWith(names.Where(name => !pool.havePrefab(KeyOf(name))));
        if (preloadDict.Count == 0) Messenger.Tell(PRELOAD_SUCCESS);
        else foreach (var name in names) LoadModel(name, -1, OnPreloaded, null, [name]);
    }

    /// <summary>Loads sounds, separated by commas, each with its folder; an event tells when all are there.</summary>
    [Lua]
    public void PreloadAudio(string audio)
    {
        LoggerHelper.Info("PreloadAudio:" + audio, false);
        AudioManager.Instance.PreLoadSound(Names(audio), () => Messenger.Tell(PRELOAD_AUDIO_SUCCESS));
    }

    /// <summary>Loads the templates of roles and calls back when none is on its way any more.</summary>
    [Lua]
    public void PreLoadModel(string[] arrayModelNames, Action? loadOver)
    {
        var names = CheckPreLoadModel(arrayModelNames);
        var open = names.Count;
        if (open == 0) loadOver?.Invoke();
        foreach (var name in names)
        {
            var key = KeyOf(RoleFolder + name);
            if (pool.havePrefab(key)) CountDone();
            else LoadTemplate(key, name, (_, template) =>
            {
                if (template != null) pool.AddPrefab(key, template);
                CountDone();
            });
        }

        void CountDone()
        {
            if (--open == 0) loadOver?.Invoke();
        }
    }

    /// <summary>The names without repetitions.</summary>
    public static List<string> CheckPreLoadModel(IEnumerable<string> names) => [.. names.Distinct()];

    /// <summary>What was loaded ahead goes with everything else.</summary>
    [Lua]
    public void ClearPreLoadModel()
    {
    }

    /// <summary>Loads a model and calls a script with it; its shadow can fall on the ground that it stands on.</summary>
    [Lua]
    public void LoadModelPrefab(string bundleName, string modelName, int layer, Action<SceneObject?>? onprefabload, bool isShowShadow) =>
        LoadModel(bundleName, modelName, layer, (asset, _) =>
        {
            var model = asset as SceneObject;
            onprefabload?.Invoke(model);
            if (isShowShadow && model.Alive()) ProjectShadow(model, model.Transform.Position.Y + AboveGround);
        }, null, []);

    private static string[] Names(string list) => list.Split(',', StringSplitOptions.RemoveEmptyEntries);

    private void OnPreloaded(EngineObject? model, object?[] param)
    {
        GameObjectUtil.DisposeGameObject(model as SceneObject);
        if (!preloadDict.Remove((string)param[0]!)) return;
        preloadDict.Clear();
        Messenger.Tell(PRELOAD_SUCCESS);
    }

    /// <summary>Tells the model's shaders the height of the ground.</summary>
    internal static void ProjectShadow(SceneObject model, float ground)
    {
        foreach (var renderer in model.GetAllDown<Renderer>(true)) renderer.Values.Set(ModelShader.Ground, ground);
    }
}
