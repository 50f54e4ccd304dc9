using System.Numerics;
using Engine;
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
        foreach (var renderer in role.Object.GetAllDown<Renderer>(inactive: true))
        {
            renderer.Values.Set(heightId, role.Position.Y + AboveFloor);
            renderer.Values.Set(wayId, new Vector4(shadowWay, Strength));
        }
    }
}
