namespace Engine;

/// <summary>A thing in a scene: a name, a place in the tree, and components.</summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<Component> components = [];
    private bool activeSelf = true;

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
        if (parent != null) Transform.SetParent(parent, false);
        else if (!isTemplate) Scenes.AddRoot(Transform);
        ActiveInTree = activeSelf && (Transform.Parent?.Object.ActiveInTree ?? true);
    }

    public Transform Transform { get; private set; }

    public RectTransform? Rect => Transform as RectTransform;

    /// <summary>Null for kept objects and templates.</summary>
    public Scene? Scene => Transform.Root.Siblings is RootList roots ? roots.Scene : null;

    /// <summary>Whether this is a pattern to copy: it is in no scene and its components get no callbacks.</summary>
    public bool IsTemplate { get; private set; }

    public bool HiddenInTools { get; set; }

    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    public bool ActiveSelf => activeSelf;

    public bool ActiveInTree { get; private set; }

    /// <summary>In the order of adding, the transform first.</summary>
    internal List<Component> Components => components;

    internal static SceneObject Template(string name, SceneObject? parent = null, bool rect = false) =>
        new(name, parent?.Transform, rect, true);

    public void SetActive(bool on)
    {
        if (activeSelf == on) return;
        activeSelf = on;
        RefreshActivity();
        if (!IsTemplate) Transform.Parent?.TellChildrenChanged();
    }

    /// <summary>Keeps the root of this object's tree when its scene goes.</summary>
    public void KeepAcrossScenes() => Scenes.Keep(Transform.Root);

    /// <summary>Turns trees of templates into living objects: every creation comes before the first switching on.</summary>
    internal static void AwakenAll(IReadOnlyList<SceneObject> roots)
    {
        foreach (var root in roots)
        {
            MarkAlive(root);
            root.SetActivity(true);
        }
        Awaken(roots, false);
    }

    /// <summary>Follows a change of the own flag or of the parent: first all flags, then the callbacks.</summary>
    internal void RefreshActivity()
    {
        var parentActive = Transform.Parent?.Object.ActiveInTree ?? true;
        if ((activeSelf && parentActive) == ActiveInTree) return;
        SetActivity(parentActive);
        if (IsTemplate || IsGone) return;
        if (ActiveInTree)
        {
            Awaken([this], false);
            return;
        }
        var tree = ListPool<Component>.Take();
        Collect(tree, true);
        foreach (var component in tree) component.Refresh(false);
        ListPool<Component>.Return(tree);
    }

    private static void MarkAlive(SceneObject o)
    {
        o.IsTemplate = false;
        for (var i = 0; i < o.Transform.ChildCount; i++) MarkAlive(o.Transform.Child(i).Object);
    }

    private void SetActivity(bool parentActive)
    {
        ActiveInTree = activeSelf && parentActive;
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.SetActivity(ActiveInTree);
    }

    private static void Awaken(IReadOnlyList<SceneObject> roots, bool raise)
    {
        var tree = ListPool<Component>.Take();
        try
        {
            foreach (var root in roots) root.Collect(tree, false);
            foreach (var component in tree) component.Create(raise);
            foreach (var component in tree) component.Refresh(raise);
        }
        finally
        {
            ListPool<Component>.Return(tree);
        }
    }

    /// <summary>The components of the tree, parents first.</summary>
    private void Collect(List<Component> into, bool inactive)
    {
        if (!inactive && !ActiveInTree) return;
        into.AddRange(components);
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.Collect(into, inactive);
    }
}
