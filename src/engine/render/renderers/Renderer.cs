namespace Engine;

/// <summary>Draws something at its object's place in the scene.</summary>
public abstract class Renderer : Component, IDrawSource
{
    /// <summary>Null stands for one that could not be read: nothing is drawn with it.</summary>
    [Stored("materials")] private Material?[] materials = [];
    private bool ownsMaterials;
    private PropertyBlock? block;

    [Stored] public int SortingLayer { get; set; }

    [Stored] public int SortingOrder { get; set; }

    /// <summary>Its turn in the drawing order instead of the material's.</summary>
    public int? Queue { get; set; }

    /// <summary>Which of the scene's lightmaps lies on it; −1 = none.</summary>
    [Stored] public int LightmapIndex { get; set; } = -1;

    /// <summary>The box in the world that holds everything it draws.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The first material, as other renderers may use it, too.</summary>
    public Material? Shared
    {
        get => Used is [var first, ..] ? first : null;
        set => (materials, ownsMaterials) = (value == null ? [] : [value, .. Used.Skip(1)], false);
    }

    /// <summary>The first material, which becomes a copy for this renderer alone when first read.</summary>
    public Material? Own
    {
        get
        {
            TakeMaterials();
            return Shared;
        }
        set => Shared = value;
    }

    public Material[] SharedAll
    {
        get => [.. Used.OfType<Material>()];
        set => (materials, ownsMaterials) = ([.. value], false);
    }

    public Material[] OwnAll
    {
        get
        {
            TakeMaterials();
            return SharedAll;
        }
        set => SharedAll = value;
    }

    /// <summary>The values of this renderer alone.</summary>
    public PropertyBlock Values => block ??= new PropertyBlock();

    /// <summary>What it draws with as long as nobody gives it a material.</summary>
    private protected virtual Material[] Plain => [];

    private Material?[] Used => materials.Length > 0 ? materials : Plain;

    public void GetBlock(PropertyBlock into)
    {
        into.Clear();
        if (block != null) into.Values.CopyFrom(block.Values);
    }

    /// <summary>Copies the values; null takes them away.</summary>
    public void SetBlock(PropertyBlock? b)
    {
        if (b == null) block = null;
        else Values.Values.CopyFrom(b.Values);
    }

    void IDrawSource.AddTo(DrawList list)
    {
        if (!IsRunning || !list.Shows(Object.Layer) || list.Camera == null) return;
        var bounds = Bounds;
        if (!list.Sees(bounds)) return;

        var item = new DrawItem
        {
            SortingLayer = SortingLayer,
            SortingOrder = SortingOrder,
            Distance = list.DistanceTo(bounds.Center),
            Transform = Transform,
            ToWorld = Transform.ToWorld,
            Block = block,
            Lightmap = (uint)LightmapIndex < SceneLook.Lightmaps.Length ? SceneLook.Lightmaps[LightmapIndex] : null,
        };
        if (!Fill(ref item, list)) return;
        foreach (var material in Used)
        {
            if (!material.Alive() || !material.Shader.Alive()) continue;
            item.Material = material;
            item.Queue = Queue ?? material.Queue;
            Add(item, list);
        }
    }

    private void TakeMaterials()
    {
        if (!ownsMaterials) materials = [.. Used.Select(m => m?.Copy())];
        ownsMaterials = true;
    }

    /// <summary>Says what is drawn; false = nothing.</summary>
    private protected abstract bool Fill(ref DrawItem item, DrawList list);

    /// <summary>Adds what <see cref="Fill"/> said, drawn with one of the materials; in pieces where its textures change.</summary>
    private protected virtual void Add(in DrawItem item, DrawList list) => list.Add(item);

    protected override void WhenEnabled() => DrawList.Sources.Add(this);

    protected override void WhenDisabled() => DrawList.Sources.Remove(this);
}
