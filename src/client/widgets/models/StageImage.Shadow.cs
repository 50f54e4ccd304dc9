using System.Numerics;
using Engine;
using uiext;
using zub.game.service.ModelRes;

namespace zub.ui.ext;

/// <summary>The shadow that a role throws on the floor of its stage. It follows the light, which players may swing.</summary>
public sealed partial class StageImage
{
    private const float AboveFloor = 0.01f;
    private const float Strength = 0.5f;

    private static readonly int heightId = Shader.PropertyId(ModelShader.Ground), wayId = Shader.PropertyId(ModelShader.Shadow);

    private Vector3 shadowWay;

    protected override void EachLateFrame()
    {
        base.EachLateFrame();
        if (isChangeShader && Shown is { } role && _light.Alive() && -_light.Forward != shadowWay) ThrowShadow(role);
    }

    private void ThrowShadow(Transform role)
    {
        if (!_light.Alive()) return;
        shadowWay = -_light.Forward;
        var renderers = ListPool<Renderer>.Get();
        role.Object.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers)
        {
            renderer.Values.Set(heightId, role.Position.Y + AboveFloor);
            renderer.Values.Set(wayId, new Vector4(shadowWay, Strength));
        }
        ListPool<Renderer>.Release(renderers);
    }

    /// <summary>Whoever has the model next stands on another floor.</summary>
    private static void TakeShadow(SceneObject role)
    {
        var renderers = ListPool<Renderer>.Get();
        role.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers) renderer.SetBlock(null);
        ListPool<Renderer>.Release(renderers);
    }
}
