using Engine;
using zub.res;

namespace zub.Story;

/// <summary>A clip that shows something of the interface, which stands below the story's object.</summary>
public abstract class PlayableBaseUIBehaviour(SceneObject owner) : ClipBehaviour
{
    private const string Root = "StoryUIRoot";

    private Transform? _uiRoot;

    /// <summary>Where the story's interface stands. All clips share it; the first one makes it.</summary>
    public Transform? GetUIRoot()
    {
        if (_uiRoot.Alive()) return _uiRoot;
        var root = owner.Transform.Find(Root)?.Object ?? Load(Root, owner.Transform);
        if (root == null) return null;
        root.Name = Root;
        // Templates cannot name the interface's camera, which alone draws it below the dialogs.
        if (root.Get<Canvas>() is { } canvas) canvas.Camera = CameraManager.UICamera;
        return _uiRoot = root.Transform.Find("UIRoot");
    }

    /// <summary>Calls back with a new object of a template, or with nothing when it cannot be loaded.</summary>
    public void LoadUI(string uiName, Action<Transform?> callback) =>
        callback(GetUIRoot() is { } root ? Load(uiName, root)?.Transform : null);

    private static SceneObject? Load(string name, Transform parent) =>
        UIModelPool.GetInst().LoadUI(ResUtil.GetBundleName(name + ".prefab"), name, false, parent, true);
}
