namespace Engine;

/// <summary>A thing in a scene: a name, a place in the tree, and components.</summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<Component> components = [];

    /// <summary>A new active object, at the root of the active scene unless it gets a parent.</summary>
    public SceneObject(string name = "", Transform? parent = null, bool rect = false)
        : this(name, parent, rect, parent?.Object.IsTemplate ?? false)
    {
    }

    private SceneObject(string name, Transform? parent, bool rect, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
        Transform = rect ? new RectTransform() : new Transform();
        Transform.Attach(this);
        components.Add(Transform);
        if (parent != null) Transform.SetParent(parent, keepWorld: false);
        else if (!isTemplate) Scenes.AddRoot(Transform);
        if (!isTemplate) Awaken(Transform, raise: false);
    }

    public Transform Transform { get; private set; }

    public RectTransform? Rect => Transform as RectTransform;

    /// <summary>Null for kept objects and templates.</summary>
    public Scene? Scene => (Transform.Root.Siblings as RootList)?.Scene;

    /// <summary>Whether this is a pattern to copy: it is in no scene and its components get no callbacks.</summary>
    public bool IsTemplate { get; private set; }

    public bool HiddenInTools { get; set; }

    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>In the order of adding, the transform first.</summary>
    internal List<Component> Components => components;

    internal static SceneObject Template(string name, SceneObject? parent = null, bool rect = false) =>
        new(name, parent?.Transform, rect, isTemplate: true);

    /// <summary>Keeps the root of this object's tree when its scene goes.</summary>
    public void KeepAcrossScenes()
    {
        if (!IsSuspended && !IsTemplate) Scenes.Keep(Transform.Root);
    }
}
