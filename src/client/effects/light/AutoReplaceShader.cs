using Engine;
using zub.res;

/// <summary>Asks for the client's own shaders for its object.</summary>
public sealed class AutoReplaceShader : Component
{
    protected override void WhenCreated() => AssetLoader2.Instance?.ReplaceShader(Object);
}
