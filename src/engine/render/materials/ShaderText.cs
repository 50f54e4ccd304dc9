using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// A shader as it is written. First come lines with properties and settings, then one or more passes:
/// <code>
/// like UI/Default                  everything as in that shader (alone in its file)
/// like UI/Default with _SOFT       the same with a keyword that is always on
/// queue 3000                       place in the drawing order
/// texture _MainTex white           white, black, grey or clear
/// color _Color 1 1 1 1             also: float, vector
/// keyword _CLIP_ON                 defined in the programs while it is on
/// keyword _MASK when _MaskPower    on whenever that value is not 0, or a texture that is not plain white
/// [pass]
/// blend over                       none, over, add, multiply
/// depth test                       none, test, write
/// faces both                       both, front, back
/// rough                            draws fewer triangles where a mesh offers them
/// lod 151                          left out when less detail is wanted
/// changed _Alpha _Color            left out while all these values are the shader's own
/// [vertex]                         may be missing
/// [fragment]
/// </code>
/// The programs are GLSL; what they find declared stands in <c>shaders/*.glsl</c> beside the engine's code.
/// </summary>
internal sealed class ShaderText
{
    /// <summary>Properties that every program may read, whether or not its shader names them.</summary>
    private static readonly ShaderText always = Parse("texture _MainTex white\nvector _ClipRect 0 -1 -1 1\n[pass]");

    private readonly StringBuilder program = new();

    private ShaderText()
    {
    }

    /// <summary>The shader that this one only gives another name; otherwise empty.</summary>
    public string Like { get; private set; } = "";

    /// <summary>The keyword that <see cref="Like"/> adds to the other shader; otherwise empty.</summary>
    public string LikeWith { get; private set; } = "";

    public int Queue { get; private set; } = 2000;

    public List<ShaderProperty> Properties { get; } = [];

    /// <summary>Every shader knows how to clip, and how to draw grey groups.</summary>
    public List<string> Keywords { get; } = ["_CLIP_ON", "_GREY_GROUPS"];

    /// <summary>Keywords that follow a value: the bit, and the property.</summary>
    public List<(ulong Bit, int Property)> Switches { get; } = [];

    public List<ShaderPass> Passes { get; } = [];

    /// <summary>Raises <see cref="FormatException"/> with the line that it does not understand.</summary>
    public static ShaderText Parse(string text)
    {
        var shader = new ShaderText();
        var part = "";
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            if (line.StartsWith('['))
            {
                shader.EndPart(part);
                part = line.Trim();
                if (part == "[pass]") shader.Passes.Add(new ShaderPass());
                else if (part is not ("[vertex]" or "[fragment]") || shader.Passes.Count == 0) throw new FormatException($"line {number}: {part} has no place here");
            }
            else if (part is "[vertex]" or "[fragment]") shader.program.Append(line).Append('\n');
            else if (line.Split("//")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is { Length: > 0 } words && !shader.Read(words))
            {
                throw new FormatException($"line {number}: \"{line.Trim()}\"");
            }
        }
        shader.EndPart(part);
        if (shader.Like == "" && shader.Passes.Count == 0) throw new FormatException("no pass");
        return shader;
    }

    /// <summary>What a property is when nobody sets it.</summary>
    public PropertyValue DefaultOf(int id)
    {
        foreach (var property in Properties)
        {
            if (property.Default.Id == id) return property.Default;
        }
        return this == always ? default : always.DefaultOf(id);
    }

    private void EndPart(string part)
    {
        if (part == "[vertex]") Passes[^1].Vertex = program.ToString();
        if (part == "[fragment]") Passes[^1].Fragment = program.ToString();
        program.Clear();
    }

    private bool Read(string[] words) => Passes.Count > 0 ? ReadPassLine(Passes[^1], words) : ReadHeadLine(words);

    private bool ReadHeadLine(string[] words)
    {
        switch (words)
        {
            case ["like", var name]: Like = name; return true;
            case ["like", var name, "with", var keyword]: (Like, LikeWith) = (name, keyword); return true;
            case ["queue", var n] when int.TryParse(n, out var queue): Queue = queue; return true;
            case ["keyword", var name]: Keywords.Add(name); return true;
            case ["keyword", var name, "when", var property]:
                Keywords.Add(name);
                Switches.Add((ShaderKeywords.Bit(name), Shader.PropertyId(property)));
                return true;
            case ["texture", var name, "white" or "black" or "grey" or "clear"]:
                Add(name, "sampler2D", new PropertyValue { Texture = PlainTextures.Of(words[2]) });
                Add(PropertyValues.PlaceOf(name), "vec4", new PropertyValue { Vector = new Vector4(1, 1, 0, 0) });
                return true;
            case ["float", var name, .. { Length: 1 } numbers]: return ReadNumbers(name, "float", numbers);
            case ["color" or "vector", var name, .. { Length: 4 } numbers]: return ReadNumbers(name, "vec4", numbers);
            default: return false;
        }
    }

    private bool ReadNumbers(string name, string type, string[] numbers)
    {
        var value = default(Vector4);
        for (var i = 0; i < numbers.Length; i++)
        {
            if (!float.TryParse(numbers[i], CultureInfo.InvariantCulture, out var number)) return false;
            value[i] = number;
        }
        Add(name, type, new PropertyValue { Vector = value });
        return true;
    }

    private void Add(string name, string type, PropertyValue value)
    {
        value.Id = Shader.PropertyId(name);
        Properties.Add(new ShaderProperty(name, type, value));
    }

    private static bool ReadPassLine(ShaderPass pass, string[] words)
    {
        switch (words)
        {
            case ["blend", var word] when Enum.TryParse(word, true, out BlendKind blend): pass.Blend = blend; return true;
            case ["depth", var word] when Enum.TryParse(word, true, out DepthKind depth): pass.Depth = depth; return true;
            case ["faces", var word] when Enum.TryParse(word, true, out FaceKind faces): pass.Faces = faces; return true;
            case ["rough"]: pass.IsRough = true; return true;
            case ["lod", var word] when int.TryParse(word, out var lod): pass.Lod = lod; return true;
            case ["changed", _, ..]: pass.Changed = [.. words.Skip(1).Select(Shader.PropertyId)]; return true;
            default: return false;
        }
    }
}
