using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A program of the graphics card with named properties, made from a <see cref="ShaderText"/>.</summary>
public sealed partial class Shader : EngineObject
{
    private static readonly Dictionary<string, Shader> known = [];

    private readonly ShaderText text;
    private readonly Dictionary<(ShaderPass, VertexStage, ulong), ShaderProgram?> programs = [];
    private readonly ulong ownKeywords;
    private readonly ulong fixedKeywords;
    private bool isRefusalTold;

    private Shader(string name, ShaderText text, string fixedKeyword = "")
    {
        (Name, this.text) = (name, text);
        if (fixedKeyword != "") fixedKeywords = ShaderKeywords.Bit(fixedKeyword);
        foreach (var keyword in text.Keywords) ownKeywords |= ShaderKeywords.Bit(keyword);
        known[name] = this;
    }

    /// <summary>Whether the graphics card can run it.</summary>
    public bool Supported => Gpu.Gl is not { } gl || text.Passes.TrueForAll(p => Program(gl, p, VertexStage.Mesh, 0) != null);

    /// <summary>Where its materials start in the drawing order.</summary>
    public int Queue => text.Queue;

    /// <summary>Passes that ask for more are left out.</summary>
    public int MaxLod { get; set; } = int.MaxValue;

    internal List<ShaderPass> Passes => text.Passes;

    /// <summary>Whether what it draws hides what is farther away.</summary>
    internal bool Hides => text.Passes.Exists(static pass => pass.Depth == DepthKind.Write);

    /// <summary>Keywords that follow a value: the bit, and the property.</summary>
    internal List<(ulong Bit, int Property)> Switches => text.Switches;

    /// <summary>A shader by its name; null when neither an open package nor the program itself has it.</summary>
    public static Shader? Find(string name)
    {
        if (known.TryGetValue(name, out var shader) && shader.Alive()) return shader;
        return EngineFiles.Find($"shaders/{name}.shader") is { } text ? Make(name, text) : BuiltIn.Load<Shader>(name);
    }

    [AssetReader]
    internal static Shader Read(AssetSource source) => Parse(source.Name, source.Text);

    /// <summary>A shader from its text; null with an error in the log when the text is wrong.</summary>
    internal static Shader? Make(string name, string text)
    {
        try
        {
            return Parse(name, text);
        }
        catch (FormatException wrong)
        {
            Log.Error($"Shader \"{name}\" cannot be read: {wrong.Message}");
            return null;
        }
    }

    /// <summary>Asked in every frame of a fade, so it makes no closure.</summary>
    internal bool Declares(int property)
    {
        foreach (var declared in text.Properties)
        {
            if (declared.Default.Id == property) return true;
        }
        return false;
    }

    internal PropertyValue DefaultOf(int property) => text.DefaultOf(property);

    internal bool Draws(ShaderPass pass) => pass.Lod <= MaxLod && pass.Lod <= SceneLook.MaxShaderLod;

    /// <summary>Makes the programs ready that its materials usually need: plain, and with each of its switches.</summary>
    internal void Compile(GL gl)
    {
        foreach (var pass in Passes)
        {
            Program(gl, pass, VertexStage.Mesh, 0);
            foreach (var (bit, _) in Switches) Program(gl, pass, VertexStage.Mesh, bit);
        }
    }

    /// <summary>The program for a pass; null when the card refuses it, which is logged once.</summary>
    internal ShaderProgram? Program(GL gl, ShaderPass pass, VertexStage stage, ulong keywords)
    {
        var key = (pass, stage, (keywords | fixedKeywords) & ownKeywords);
        if (programs.TryGetValue(key, out var program) && program is not { Lives: false }) return program;
        return programs[key] = Compile(gl, pass, stage, key.Item3);
    }

    private static Shader Parse(string name, string text)
    {
        var parsed = ShaderText.Parse(text);
        if (parsed.Like == "") return new Shader(name, parsed);
        return Find(parsed.Like) is { } other ? new Shader(name, other.text, parsed.LikeWith) : throw new FormatException($"there is no shader \"{parsed.Like}\"");
    }

    private ShaderProgram? Compile(GL gl, ShaderPass pass, VertexStage stage, ulong keywords)
    {
        try
        {
            return ShaderProgram.Make(gl, text, pass, stage, keywords);
        }
        catch (FormatException wrong)
        {
            if (!isRefusalTold) Log.Error($"Shader \"{Name}\", pass {text.Passes.IndexOf(pass)}, is refused by the graphics card: {wrong.Message}");
            isRefusalTold = true;
            return null;
        }
    }
}
