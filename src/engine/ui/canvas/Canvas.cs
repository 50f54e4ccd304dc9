namespace Engine;

/// <summary>
/// Draws the graphics on its object and below it, up to the next canvas. What it draws is kept, and made anew only when
/// something of its own changes.
/// </summary>
[NeedsRect]
public sealed partial class Canvas : Component, ITreeListener
{
    private static readonly List<Canvas> enabled = [];

    /// <summary>Grows when canvases come, go or move in the tree, so that canvases are looked up again.</summary>
    private static int treeVersion;

    private CanvasMode mode = CanvasMode.Overlay;
    private Camera? camera;
    private Canvas? above;
    private int aboveSeen = -1;

    /// <summary>The mode of the root canvas, which nested ones follow.</summary>
    [Stored]
    public CanvasMode Mode
    {
        get => Root.mode;
        set => mode = value;
    }

    /// <summary>The camera of the root canvas; null on overlays.</summary>
    [Stored]
    public Camera? Camera
    {
        get => Root is { mode: not CanvasMode.Overlay } root && root.camera.Alive() ? root.camera : null;
        set => camera = value;
    }

    /// <summary>Way from the camera to the canvas.</summary>
    [Stored] public float PlaneDistance { get; set; } = 100;

    /// <summary>Lets a nested canvas take its own place in the drawing order.</summary>
    [Stored] public bool OverrideSorting { get; set; }

    [Stored] public int SortingOrder { get; set; }

    [Stored] public int SortingLayer { get; set; }

    /// <summary>Pixels a unit.</summary>
    public float ScaleFactor => Root.scaleFactor;

    /// <summary>The graphics in their drawing order, as of the last update.</summary>
    public IReadOnlyList<Graphic> Graphics => graphics;

    /// <summary>The canvas whose order decides when this one is drawn.</summary>
    public Canvas SortedBy => OverrideSorting || Above == null ? this : Above.SortedBy;

    internal static int TreeVersion => treeVersion;

    /// <summary>The topmost canvas of the tree.</summary>
    internal Canvas Root => Above?.Root ?? this;

    private Canvas? Above
    {
        get
        {
            if (aboveSeen != treeVersion) (above, aboveSeen) = (At(Transform.Parent), treeVersion);
            return above;
        }
    }

    /// <summary>Brings all layouts and meshes up to date, now.</summary>
    public static void UpdateAll()
    {
        UiText.FollowScreen();
        for (var i = 0; i < enabled.Count; i++)
        {
            if (enabled[i].Above == null) enabled[i].PlaceOnScreen();
        }
        Layout.Update();
        RefreshAll();
    }

    /// <summary>The nearest canvas at or above a transform.</summary>
    internal static Canvas? At(Transform? t)
    {
        for (var at = t; at != null; at = at.Parent)
        {
            if (at.Object.Get<Canvas>() is { } canvas) return canvas;
        }
        return null;
    }

    /// <summary>The camera through which an object of the interface is seen; null on overlays.</summary>
    internal static Camera? CameraOf(SceneObject? o) => o.Alive() ? At(o.Transform)?.SeenBy : null;

    /// <summary>After a change of something that everything below an object inherits.</summary>
    internal static void MarkBelow(SceneObject o) => At(o.Transform)?.MarkOrder();

    protected override void WhenCreated() => ChangeTree();

    protected override void WhenEnabled()
    {
        enabled.Add(this);
        DrawList.Sources.Add(this);
        Above?.MarkOrder();
        MarkMeshes();
    }

    protected override void WhenDisabled()
    {
        enabled.Remove(this);
        DrawList.Sources.Remove(this);
        Above?.MarkOrder();
    }

    protected override void WhenDestroyed()
    {
        ChangeTree();
        geometry.Dispose();
    }

    void ITreeListener.SizeChanged()
    {
    }

    void ITreeListener.ChildrenChanged()
    {
    }

    void ITreeListener.ParentChanged()
    {
        ChangeTree();
        MarkOrder();
    }

    /// <summary>Graphics may belong to another canvas now.</summary>
    private void ChangeTree()
    {
        treeVersion++;
        Above?.MarkOrder();
    }
}
