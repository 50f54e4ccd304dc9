using Engine;

namespace zub;

/// <summary>
/// Switches scenes: it enters them, hides or unloads the one before, and shows a hidden scene again as it was left.
/// </summary>
[LuaClass("zub.SceneHelper")]
public static partial class SceneHelper
{
    /// <summary>The program's own, with which each start begins.</summary>
    public const string FirstScene = "scene1";

    private const string FallbackScene = "scene_main";

    private static readonly List<string> _openScene = [FirstScene];
    private static readonly Dictionary<string, RootObjState> _rootObjStates = [];
    private static readonly HashSet<string> _loadingScene = [];

    /// <summary>Scenes that are hidden or being unloaded.</summary>
    private static readonly HashSet<string> _unloadScene = [];

    private static string _curScene = FirstScene;

    /// <summary>The event that follows on a scene having become the current one.</summary>
    [Lua]
    public static string SCENE_LOADED { get; set; } = "scene.loader.loaded";

    [Lua]
    public static string SceneActived { get; set; } = "onsceneactived";

    /// <summary>Called with a scene's name just before it is unloaded.</summary>
    [Lua]
    public static event Action<string>? OnSceneDestory;

    /// <summary>The open scenes, the current one first.</summary>
    [Lua]
    public static string[] OpenedScene => [.. _openScene];

    [Lua]
    public static void Enter(string name, Action<string>? onEnter = null) => Enter(name, false, onEnter);

    /// <summary>Enters a scene; with <paramref name="isAdd"/> the one before is hidden and not unloaded.</summary>
    [Lua]
    public static void Enter(string name, bool isAdd, Action<string>? onEnter = null)
    {
        if (string.IsNullOrEmpty(name) || _loadingScene.Contains(name)) return;
        if (name == _curScene && IsLoaded(name))
        {
            // A restart has emptied the list.
            MoveToFront(name);
            DisplayAllGameObject(name, true);
            Announce(name, onEnter);
            return;
        }
        if (IsLoaded(name)) Switch(name, isAdd, onEnter);
        else Load(name, isAdd, onEnter);
    }

    [Lua]
    public static void UnLoadScene(string name, bool focusUnload = false, Action<string>? onEnter = null)
    {
        // One that is only hidden stays in the list.
        if (DoUnload(name, false, focusUnload)) SetSceneActive(_openScene.First(open => open != name), onEnter);
    }

    [Lua]
    public static void UnLoadCurrentScene(bool focusUnload = false) => UnLoadScene(_curScene, focusUnload);

    /// <summary>Unloads all open scenes but one, which is then entered.</summary>
    [Lua]
    public static void UnloadAllExclude(string name)
    {
        foreach (var scene in OpenedScene)
        {
            if (scene != name) UnLoadScene(scene, true);
        }
        Enter(name);
    }

    /// <summary>A root object of a scene, or what lies below it at a path.</summary>
    [Lua]
    public static Transform? GetTranInScene(string sceneName, string rootName, string transPath = "")
    {
        var root = Scenes.Get(sceneName)?.Roots.FirstOrDefault(root => root.Name == rootName);
        return string.IsNullOrEmpty(transPath) ? root?.Transform : root?.Transform.Find(transPath);
    }

    [Lua]
    public static void RestartGame() => _openScene.Clear();

    /// <summary>Starts afresh: forgets hidden scenes and unloads all but the active one.</summary>
    public static void Clear()
    {
        _rootObjStates.Clear();
        _loadingScene.Clear();
        _unloadScene.Clear();
        foreach (var scene in Scenes.Open)
        {
            if (scene.Name != Scenes.Active.Name) Scenes.UnloadAsync(scene);
        }
    }

    /// <summary>Empty by design: whoever enters a scene shows its camera.</summary>
    public static void ActiveSceneMainCamera(string name)
    {
    }

    internal static bool IsLoaded(string name) => Scenes.Get(name) is { Loaded: true };
}
