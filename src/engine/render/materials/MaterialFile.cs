namespace Engine;

/// <summary>A material as packages hold it.</summary>
internal sealed class MaterialFile
{
    /// <summary>Name of a shader that the program has.</summary>
    public string Shader = "";

    /// <summary>A shader from a package, which then counts instead.</summary>
    public Shader? PackedShader;

    [Stored] public int? Queue;
    public string[] Keywords = [];
    public MaterialFileValue[] Values = [];

    public Material Make()
    {
        var material = new Material(PackedShader ?? Engine.Shader.Find(Shader) ?? throw new FormatException($"nobody has the shader \"{Shader}\""));
        if (Queue is { } queue) material.Queue = queue;
        foreach (var keyword in Keywords) material.Keyword(keyword, true);
        foreach (var value in Values) value.SetIn(material);
        return material;
    }
}
