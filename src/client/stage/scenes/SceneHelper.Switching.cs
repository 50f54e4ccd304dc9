/*
 * Brings a scene to the front and puts the previous one away. A scene not yet loaded passes
 * through Load and OnLoaded to Switch, which hides or unloads the current scene through DoUnload
 * and then calls SetSceneActive; UnLoadScene uses the last two directly. The steps share the
 * ordered list _openScene, the set _unloadScene and the noted root states, so their order matters.
 */
using Engine;
using zub.res;
using zub.ui.view;

namespace zub;

public static partial class SceneHelper
{
    private static void Load(string name, bool isAdd, Action<string>? onEnter)
    {
        Log.Info("加载" + name);
        if (InitConfig.SceneConfig?.LocalScene.Contains(name) == true)
        {
            Scenes.Load(name);
            OnLoaded(name, isAdd, onEnter);
        }
        else if (AssetLoader2.Instance.Alive())
        {
            // While the name is in this set, Enter ignores further requests for it; OnLoaded takes
            // it out before anything else.
            _loadingScene.Add(name);
            AssetBundleHelper.LoadScene(name, true, loaded => OnLoaded(loaded, isAdd, onEnter));
        }
    }

    private static void OnLoaded(string name, bool isAdd, Action<string>? onEnter)
    {
        _loadingScene.Remove(name);
        // Without it the scene before stays in sight.
        if (Scenes.Get(name) is { Valid: true }) Switch(name, isAdd, onEnter);
        else FallBackFrom(name);
    }

    private static void FallBackFrom(string name)
    {
        Log.Error(name + "无效场景");
        // The check stops an endless round when the fallback scene itself is invalid.
        if (name != FallbackScene) Enter(FallbackScene);
    }

    private static void Switch(string name, bool isAdd, Action<string>? onEnter)
    {
        // Comes first so that DoUnload doesn't take the old scene for the last one: [scene1]
        // becomes [main, scene1], a count of 2.
        MoveToFront(name);
        if (name != _curScene) DoUnload(_curScene, isAdd, false);
        SetSceneActive(name, onEnter);
    }

    /// <summary>Hides or unloads a scene; false when there was nothing to do or it is the last one.</summary>
    private static bool DoUnload(string name, bool isAdd, bool focusUnload)
    {
        if (string.IsNullOrEmpty(name) || !IsLoaded(name) || !_openScene.Contains(name)) return false;
        // Already hidden, so another scene is in front; false keeps UnLoadScene from activating
        // one.
        if (_unloadScene.Contains(name))
        {
            if (focusUnload) Unload(name);
            _openScene.Remove(name);
            return false;
        }
        if (_openScene.Count == 1)
        {
            Log.Warn("不可卸载仅剩的场景" + name);
            return false;
        }
        _unloadScene.Add(name);
        _openScene.Remove(name);
        var staysResident = isAdd || InitConfig.SceneConfig?.Resident.Contains(name) == true;
        if (staysResident && !focusUnload)
        {
            // Must precede hiding: afterwards every root would be noted as inactive, and without a
            // note DisplayAllGameObject does nothing.
            CacheRootState(name);
            DisplayAllGameObject(name, false);
            _openScene.Insert(0, name);
            Log.Info("隐藏" + name);
        }
        else Unload(name);
        return true;
    }

    private static void Unload(string name)
    {
        if (Scenes.Get(name) is not { Valid: true } scene) return;
        // Unloading is asynchronous, so the roots are switched off at once.
        foreach (var root in scene.Roots) root.SetActive(false);
        Listeners.Tell(OnSceneDestory, name);
        Scenes.UnloadAsync(scene);
        Log.Info("卸载" + name);
        _rootObjStates.Remove(name);
    }

    private static void SetSceneActive(string name, Action<string>? onEnter)
    {
        Log.Info("激活场景" + name);
        // Needed again after Switch, since DoUnload puts a hidden scene back at the front.
        MoveToFront(name);
        _curScene = name;
        if (Scenes.Get(name) is not { Valid: true } scene)
        {
            FallBackFrom(name);
            return;
        }
        // If the name stayed here, the next DoUnload would treat this visible scene as hidden.
        _unloadScene.Remove(name);
        if (scene.Loaded) Scenes.Active = scene;
        DisplayAllGameObject(name, true);
        Messenger.Tell(SceneActived, name);
        Announce(name, onEnter);
    }

    /// <summary>Whoever fails in what follows on an entry keeps no other from hearing of it.</summary>
    private static void Announce(string name, Action<string>? onEnter)
    {
        Listeners.Tell(onEnter, name);
        Messenger.Tell(SCENE_LOADED, 1, name);
    }

    private static void MoveToFront(string name)
    {
        _openScene.Remove(name);
        _openScene.Insert(0, name);
    }

    private static void CacheRootState(string name)
    {
        if (Scenes.Get(name) is { Valid: true } scene) _rootObjStates[name] = new RootObjState(scene.Roots);
    }

    private static void DisplayAllGameObject(string name, bool display)
    {
        if (Scenes.Get(name) is not { Valid: true } scene || !_rootObjStates.TryGetValue(name, out var states)) return;
        // A root noted as inactive stays off when the scene returns: true && false.
        foreach (var root in scene.Roots) root.SetActive(display && states.Get(RootObjState.KeyOf(root)));
        // What is seen again may change, so what was noted of it is used up.
        if (display) _rootObjStates.Remove(name);
    }
}
