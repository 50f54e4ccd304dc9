namespace Engine;

/// <summary>What a shader does with the depth buffer.</summary>
internal enum DepthKind
{
    None,
    Test,
    Write,
}
