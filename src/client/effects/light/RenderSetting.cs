using System.Numerics;
using Engine;
using zub.res;

/// <summary>Tells the shaders where a scene's flat shadows fall and how dark they are.</summary>
public sealed class RenderSetting : Component
{
    private const int LodWithShadow = 151, LodWithoutShadow = 101;

    public Light? mainLight;
    public Color shadowColor = new(0, 0, 0, 0.3f);

    public static bool s_allowShadow { get; private set; } = true;

    public static void SetShadow(bool isAllowed) => s_allowShadow = isAllowed;

    /// <summary>Lets units be drawn with or without their shadow.</summary>
    public static void UpdateLod()
    {
        if (AssetLoader2.Instance?.FindShader("Custom/role") is { } shader) shader.MaxLod = s_allowShadow ? LodWithShadow : LodWithoutShadow;
    }

    protected override void WhenStarted()
    {
        var yaw = MathX.FromEuler(new Vector3(0, Transform.LocalEuler.Y, 0));
        var way = mainLight.Alive() ? mainLight.Transform.Forward : Vector3.Normalize(Vector3.Transform(new Vector3(-0.5f, -1, 1), yaw));
        Shader.SetGlobal("_ShadowDir", new Vector4(way, 0));
        Shader.SetGlobal("_ShadowColor", shadowColor);
        Shader.SetGlobal("_H", 0f);
    }
}
