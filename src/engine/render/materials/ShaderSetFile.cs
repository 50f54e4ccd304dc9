namespace Engine;

/// <summary>A shader set as packages hold it.</summary>
internal sealed class ShaderSetFile
{
    public Shader[] Shaders = [];
}
