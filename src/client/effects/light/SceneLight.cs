/*
 * Publishes the light's colour and direction as global shader values on creation and again each
 * frame, so changes to the light reach the shaders.
 */
using System.Numerics;
using Engine;

/// <summary>Tells the shaders of scenery about the scene's key light.</summary>
public sealed class SceneLight : Component
{
    private static readonly int colorId = Shader.PropertyId("_SceneLightColor"), wayId = Shader.PropertyId("_SceneLightDir");

    public Light? lit;

    protected override void WhenCreated() => Tell();

    protected override void EachFrame() => Tell();

    private void Tell()
    {
        // Without a living light the shaders keep the values they were last told.
        if (!lit.Alive()) return;
        Shader.SetGlobal(colorId, (Vector4)lit.Color * lit.Intensity);
        Shader.SetGlobal(wayId, new Vector4(-lit.Transform.Forward, 0));
    }
}
