using System.Numerics;
using Engine;

/// <summary>Tells the shaders where the scene's shadows fall and how they are coloured.</summary>
public sealed class ShadowConfig : Component
{
    public Light? lit;
    public Color _ShadowColor;

    protected override void WhenCreated() => Apply();

    protected override void EachFrame() => Apply();

    private void Apply()
    {
        if (!lit.Alive()) return;
        Shader.SetGlobal("_ShadowColor", new Vector4(_ShadowColor.R, _ShadowColor.G, _ShadowColor.B, _ShadowColor.A));
        Shader.SetGlobal("_ShadowDir", new Vector4(-lit.Transform.Forward, 0));
        Shader.SetGlobal("_H", 0f);
    }
}
