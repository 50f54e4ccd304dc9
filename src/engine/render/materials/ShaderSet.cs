namespace Engine;

/// <summary>Shaders that are made ready together, before they are first seen.</summary>
public sealed class ShaderSet(Shader[] shaders) : EngineObject
{
    public void Compile()
    {
        foreach (var shader in shaders)
        {
            if (!shader.Supported) Log.Warn($"Shader \"{shader.Name}\" does not run on this graphics card");
        }
    }
}
