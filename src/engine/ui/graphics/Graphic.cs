using System.Numerics;

namespace Engine;

/// <summary>Something that a canvas draws inside the rectangle of its object.</summary>
public abstract partial class Graphic : UiComponent, ICanvasElement
{
    private bool meshStale = true;
    private bool materialStale = true;

    /// <summary>Raised when the material may look different, also when a font moved its glyphs.</summary>
    public event Action? MaterialMarked;

    [Stored]
    public Color Color
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkMesh();
        }
    } = new(1, 1, 1, 1);

    /// <summary>Null: the material that all plain graphics share.</summary>
    [Stored]
    public virtual Material? Material
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkMaterial();
        }
    }

    /// <summary>Off: the pointer passes through.</summary>
    [Stored] public bool TakesPointer { get; set; } = true;

    public virtual Material DrawMaterial => Material ?? DefaultMaterial;

    /// <summary>The texture that the mesh's coordinates run over; null: plain colour.</summary>
    public virtual Texture? DrawTexture => null;

    public float PixelsPerUnit => Canvas is { ScaleFactor: > 0 } canvas ? canvas.ScaleFactor : 1;

    /// <summary>The rectangle that the graphic fills, seen from its pivot.</summary>
    public Rect PixelRect() => OwnRect.Rect;

    public virtual void MarkAll()
    {
        MarkLayout();
        MarkMesh();
        MarkMaterial();
    }

    public virtual void MarkLayout()
    {
        if (IsActive()) Layout.Mark(OwnRect);
    }

    public virtual void MarkMesh()
    {
        meshStale = true;
        if (IsActive()) Layout.Register(this);
    }

    public virtual void MarkMaterial()
    {
        materialStale = true;
        if (IsActive()) Layout.Register(this);
        MaterialMarked?.Invoke();
    }

    /// <summary>Gives the rectangle the size of the picture, for graphics that have one.</summary>
    public virtual void UseNativeSize()
    {
    }

    public virtual void Rebuild(CanvasStage stage)
    {
        if (stage != CanvasStage.PreRender) return;
        var (hasNewMaterial, hasNewMesh) = (materialStale, meshStale);
        // What changes from here on is work for the next update.
        (materialStale, meshStale) = (false, false);
        if (hasNewMaterial) UpdateMaterial();
        if (hasNewMesh) BuildMesh();
    }

    public virtual void LayoutDone()
    {
    }

    public virtual void MeshesDone()
    {
    }

    /// <summary>Lets a graphic refuse the pointer at some places of its rectangle.</summary>
    public virtual bool IsRaycastLocationValid(Vector2 screen, Camera? camera) => true;

    /// <summary>Builds the mesh in the units of the own rectangle, origin at the pivot. Here: one plain quad.</summary>
    protected virtual void FillMesh(UiMesh mesh) => mesh.AddRect(PixelRect(), new Rect(0, 0, 1, 1), Color);

    protected virtual void UpdateMaterial() => Canvas?.MarkMeshes();

    protected override void WhenEnabled()
    {
        Canvas?.MarkMeshes();
        MarkAll();
    }

    protected override void WhenDisabled()
    {
        Canvas?.MarkMeshes();
        Layout.Unregister(this);
        Layout.Mark(OwnRect);
    }

    protected override void WhenResized()
    {
        MarkMesh();
        if (!Layout.InPass) MarkLayout();
    }

    protected override void WhenAnimated() => MarkAll();
}
