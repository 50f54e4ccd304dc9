namespace Engine;

/// <summary>Shaders that are made ready together, before they are first seen.</summary>
public sealed class ShaderSet(Shader[] shaders) : EngineObject
{
    [AssetReader]
    internal static ShaderSet Read(AssetSource source) => new([.. source.Read<ShaderSetFile>().Shaders.Where(s => s != null)]);

    public void Compile()
    {
        foreach (var shader in shaders)
        {
            if (Gpu.Gl is { } gl) shader.Compile(gl);
            if (!shader.Supported) Log.Warn($"Shader \"{shader.Name}\" does not run on this graphics card");
        }
    }
}
