using System.Numerics;

namespace Engine;

// What the canvas takes from a graphic: the finished mesh and what multiplies its colours.
public abstract partial class Graphic
{
    private static readonly UiMesh scratch = new();

    private UiVertex[] vertices = [];
    private int[] indices = [];
    private int vertexCount;
    private int indexCount;
    private Canvas? canvas;
    private int canvasSeen = -1;

    public static Material DefaultMaterial => PlainMaterials.Interface;

    /// <summary>For pictures whose alpha lies in a texture of its own elsewhere; here both are one.</summary>
    public static Material SplitAlphaMaterial { get; } = new(Shader.Find("UI/DefaultETC1")!);

    /// <summary>The nearest canvas at or above the object.</summary>
    public Canvas? Canvas
    {
        get
        {
            if (canvasSeen != Canvas.TreeVersion) (canvas, canvasSeen) = (Canvas.At(Transform), Canvas.TreeVersion);
            return canvas;
        }
    }

    /// <summary>Place in the drawing order, -1 while inactive.</summary>
    public int Depth => IsActive() ? Place : -1;

    internal int Place { get; set; }

    internal ReadOnlySpan<UiVertex> Vertices => vertices.AsSpan(0, vertexCount);

    internal ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    /// <summary>Multiplies the colours without touching the mesh; widgets show by it that they are pressed.</summary>
    internal Color Tint
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Canvas?.MarkMeshes();
        }
    } = Color.White;

    /// <summary>Whether the coordinates run over whole layers of the picture array, and tell the layer in w.</summary>
    internal virtual bool ShowsGlyphs => false;

    /// <summary>Whether its picture was destroyed: then it shows nothing, while a graphic without any shows a plain colour.</summary>
    internal virtual bool HasLostPicture => DrawTexture is { IsGone: true };

    /// <summary>A point of the mesh that must not lie inside a pixel of the screen, or the glyphs around it turn blurred.</summary>
    internal virtual Vector2? SharpPoint => null;

    internal Color32 Tinted(Color32 color) => Tint == Color.White ? color : (Color)color * Tint;

    private protected override void WhenParentChanged()
    {
        canvasSeen = -1;
        Canvas?.MarkOrder();
    }

    private void BuildMesh()
    {
        scratch.Clear();
        FillMesh(scratch);
        using (var modifiers = Components<IMeshModifier>.Of(Object))
        {
            foreach (var modifier in modifiers.List) modifier.ModifyMesh(scratch);
        }
        vertexCount = Keep(scratch.Vertices, ref vertices);
        indexCount = Keep(scratch.Indices, ref indices);
        Canvas?.MarkMeshes();
    }

    private static int Keep<T>(ReadOnlySpan<T> from, ref T[] into)
    {
        if (into.Length < from.Length) into = new T[from.Length];
        from.CopyTo(into);
        return from.Length;
    }
}
