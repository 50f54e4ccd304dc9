using System.Numerics;

namespace Engine;

/// <summary>A shader with values for its properties. What it does not set comes from the globals, then from the shader.</summary>
public sealed class Material : EngineObject
{
    private static readonly int colorId = Shader.PropertyId("_Color");
    internal static readonly int MainTextureId = Shader.PropertyId("_MainTex");

    private int? queue;

    public Material(Shader s)
    {
        Shader = s;
        Name = s.Name;
    }

    public Shader Shader { get; set; }

    /// <summary>Its turn in the drawing order; below 2500 solid, from there on see-through. Starts as the shader's.</summary>
    public int Queue { get => queue ?? Shader.Queue; set => queue = value; }

    public Color Color { get => ColorOf(colorId); set => Set(colorId, value); }

    public Texture? MainTexture { get => TextureOf(MainTextureId); set => Set(MainTextureId, value); }

    internal PropertyValues Values { get; } = new();

    /// <summary>One bit for each keyword that is on.</summary>
    internal ulong Keywords { get; private set; }

    /// <summary>Whether the shader has such a property.</summary>
    public bool Has(string p) => Has(Shader.PropertyId(p));

    public bool Has(int p) => Shader.Declares(p);

    public float Float(string p) => Float(Shader.PropertyId(p));

    public float Float(int p) => ValueOf(p).Vector.X;

    public Vector4 Vector(string p) => Vector(Shader.PropertyId(p));

    public Vector4 Vector(int p) => ValueOf(p).Vector;

    public Color ColorOf(string p) => ColorOf(Shader.PropertyId(p));

    public Color ColorOf(int p) => ValueOf(p).Vector;

    public Texture? TextureOf(string p) => TextureOf(Shader.PropertyId(p));

    public Texture? TextureOf(int p) => ValueOf(p).Texture;

    public void Set(string p, float v) => Set(Shader.PropertyId(p), v);

    public void Set(int p, float v) => Values.Set(p, new Vector4(v, 0, 0, 0));

    public void Set(string p, Vector4 v) => Set(Shader.PropertyId(p), v);

    public void Set(int p, Vector4 v) => Values.Set(p, v);

    public void Set(string p, Color v) => Set(Shader.PropertyId(p), v);

    public void Set(int p, Color v) => Values.Set(p, v);

    public void Set(string p, Texture? v) => Set(Shader.PropertyId(p), v);

    public void Set(int p, Texture? v) => Values.Set(p, v);

    /// <summary>Which part of a texture the coordinates 0 to 1 cover.</summary>
    public void SetScaleOffset(string p, Vector2 scale, Vector2 offset) =>
        Set(Shader.PlaceId(p), new Vector4(scale, offset.X, offset.Y));

    public void Keyword(string k, bool on)
    {
        var bit = ShaderKeywords.Bit(k);
        Keywords = on ? Keywords | bit : Keywords & ~bit;
    }

    /// <summary>A material of its own with the same values.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name, queue = queue, Keywords = Keywords };
        copy.Values.CopyFrom(Values);
        return copy;
    }

    [AssetReader]
    internal static Material Read(AssetSource source) => source.Read<MaterialFile>().Make();

    private PropertyValue ValueOf(int p) => Values.TryGet(p, out var value) ? value : Shader.DefaultOf(p);
}
