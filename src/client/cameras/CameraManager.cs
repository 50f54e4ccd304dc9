using Engine;
using Qelix;
using zub.util;

namespace zub;

/// <summary>
/// Knows which camera shows the current scene. Scripts tell it which scene camera they show; when that one goes, the one
/// before it returns, and at last the camera of the scene in which the game started.
/// </summary>
[LuaClass("zub.CameraManager")]
public sealed class CameraManager : SingletonMono<CameraManager>
{
    private static Camera? mainCamera, fightCamera;

    /// <summary>The scenes' cameras, the one shown last first.</summary>
    private readonly List<Camera> queue = [];

    /// <summary>What hides the scene at present. It is drawn while there is nothing.</summary>
    private readonly HashSet<string> covers = [];

    /// <summary>The camera that a script has switched off, and that stays so when nothing hides the scene any more.</summary>
    private Camera? switchedOff;

    /// <summary>The interface's camera, known once the registry exists.</summary>
    [Lua]
    public static Camera? UICamera { get => field.Alive() ? field : null; set; }

    /// <summary>The camera that shows the current scene.</summary>
    [Lua]
    public static Camera? MainCamera { get => mainCamera.Alive() ? mainCamera : null; set => mainCamera = value; }

    /// <summary>The camera of the scene in which the game started.</summary>
    [Lua]
    public static Camera? RootCamera { get => field.Alive() ? field : null; set; }

    /// <summary>The camera of the battle; without one the main camera.</summary>
    [Lua]
    public static Camera? FightCamera
    {
        get => HasFightCamera ? fightCamera : MainCamera;
        set => fightCamera = value;
    }

    /// <summary>Whether scripts have given the battle a camera.</summary>
    public static bool HasFightCamera => fightCamera.Alive();

    /// <summary>Makes a scene's camera the current one in place of the one before. Whoever calls activates it.</summary>
    [Lua]
    public void Show(Camera? c)
    {
        if (!c.Alive())
        {
            LoggerHelper.Error("There is no camera to show; the present one stays.", true);
            return;
        }
        if (MainCamera == c) return;
        MainCamera?.Object.SetActive(false);
        MainCamera = c;
        queue.Remove(c);
        queue.Insert(0, c);
    }

    /// <summary>
    /// Tells whether something, known by this name, hides the scene. The scene's camera is off until nothing does any more.
    /// </summary>
    public void Cover(string by, bool isCovered)
    {
        if (isCovered) covers.Add(by);
        else covers.Remove(by);
        ShowMain();
    }

    /// <summary>Switches a camera on or off; while something hides the scene, for afterwards.</summary>
    public void Switch(Camera c, bool isOn)
    {
        switchedOff = isOn ? null : c;
        c.Object.SetActive(isOn && (covers.Count == 0 || c != MainCamera));
    }

    /// <summary>Puts a camera in front of the queue without showing it.</summary>
    [Lua]
    public void Add(Camera c) => queue.Insert(0, c);

    /// <summary>Forgets a camera; if it was shown or next in turn, the next one takes its place.</summary>
    [Lua]
    public void Remove(Camera c)
    {
        var at = queue.IndexOf(c);
        if (at >= 0) queue.RemoveAt(at);
        if (at == 0 || mainCamera == c) ShowNext();
    }

    /// <summary>Empty by design, as the next three: scripts call them.</summary>
    [Lua]
    public void Hide(Camera c)
    {
    }

    [Lua]
    public void AddMainStackReference(Camera c)
    {
    }

    [Lua]
    public void RemoveMainStackReference(Camera c)
    {
    }

    [Lua]
    public void SortStack()
    {
    }

    /// <summary>A new game begins with a scene that nothing hides.</summary>
    public void ForgetCovers()
    {
        covers.Clear();
        switchedOff = null;
        ShowMain();
    }

    [Lua]
    public bool IsNull(Camera? c) => !c.Alive();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (SceneObject.Find("Root/CameraRoot/Main Camera") is not { } root) return;
        UICamera = SceneObject.Find("CameraUI")?.Get<Camera>();
        RootCamera = MainCamera = root.Get<Camera>();
        SceneHelper.OnSceneDestory += ForgetScene;
    }

    protected override void WhenDestroyed()
    {
        SceneHelper.OnSceneDestory -= ForgetScene;
        base.WhenDestroyed();
    }

    private void ForgetScene(string name)
    {
        foreach (var camera in queue.AsEnumerable().Reverse().ToArray())
        {
            if (!camera.Alive() || camera.Object.Scene?.Name == name) Remove(camera);
        }
    }

    private void ShowNext()
    {
        queue.RemoveAll(static camera => !camera.Alive());
        (MainCamera, switchedOff) = (queue.Count > 0 ? queue[0] : RootCamera, null);
        ShowMain();
    }

    private void ShowMain()
    {
        if (MainCamera is not { } camera) return;
        // Scripts can also activate it directly.
        if (camera.Object.ActiveSelf) switchedOff = null;
        camera.Object.SetActive(covers.Count == 0 && camera != switchedOff);
    }
}
