using System.Numerics;

namespace Engine;

// Names of properties, and values for all materials that do not set their own.
public sealed partial class Shader
{
    private static readonly Dictionary<string, int> propertyIds = [];
    private static readonly Dictionary<string, int> placeIds = [];

    internal static PropertyValues Globals { get; } = new();

    /// <summary>The number that stands for a property's name, the same one as long as the program runs.</summary>
    public static int PropertyId(string name)
    {
        if (propertyIds.TryGetValue(name, out var id)) return id;
        return propertyIds[name] = propertyIds.Count + 1;
    }

    /// <summary>The number of the property that holds a texture's scale and offset.</summary>
    internal static int PlaceId(string texture)
    {
        if (placeIds.TryGetValue(texture, out var id)) return id;
        return placeIds[texture] = PropertyId(PropertyValues.PlaceOf(texture));
    }

    public static void SetGlobal(string p, float v) => SetGlobal(PropertyId(p), v);

    public static void SetGlobal(int p, float v) => Globals.Set(p, new Vector4(v, 0, 0, 0));

    public static void SetGlobal(string p, Vector4 v) => SetGlobal(PropertyId(p), v);

    public static void SetGlobal(int p, Vector4 v) => Globals.Set(p, v);

    public static void SetGlobal(string p, Color v) => SetGlobal(PropertyId(p), v);

    public static void SetGlobal(int p, Color v) => Globals.Set(p, v);

    public static void SetGlobal(string p, Texture? v) => SetGlobal(PropertyId(p), v);

    public static void SetGlobal(int p, Texture? v) => Globals.Set(p, v);

    /// <summary>Switches a keyword for all materials.</summary>
    public static void GlobalKeyword(string k, bool on)
    {
        var bit = ShaderKeywords.Bit(k);
        ShaderKeywords.Global = on ? ShaderKeywords.Global | bit : ShaderKeywords.Global & ~bit;
    }
}
