using System.Numerics;
using Engine;

namespace BattleScene;

/// <summary>
/// Lets scripts light up a thing of the scene: its glow grows from dark to warm, and turns from warm to blue. It changes the
/// materials themselves, and so everything that uses them.
/// </summary>
[LuaClass("BattleScene.ChessGameAgent")]
public sealed class ChessGameAgent : Component
{
    private const float Intensity = 24.760988f, Brightness = 0.75f;

    private static readonly int emission = Shader.PropertyId("_EmissionColor");

    private static readonly Glow circle = new(12, 0.96f, 241, 0.96f), platform = new(11, 0.96f, 240, 0.95f);
    private static readonly Glow point = new(13, 0.96f, 239, 0.95f), other = new(24, 0.1f, 232, 1);

    private float _progress;
    private float _val;

    /// <summary>The magic circle.</summary>
    [Lua, Stored]
    public Material? fazhen { get; set; }

    /// <summary>The platform.</summary>
    [Lua, Stored]
    public Material? pingtai { get; set; }

    /// <summary>The main point.</summary>
    [Lua, Stored]
    public Material? zhudian { get; set; }

    [Lua, Stored]
    public Material? NewMaterial { get; set; }

    /// <summary>0 is warm, 1 is blue.</summary>
    [Lua]
    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            Paint(glow => Vector4.Lerp(glow.Warm(Brightness), glow.Blue, value));
        }
    }

    /// <summary>Turns from warm to blue within some seconds.</summary>
    [Lua]
    public void Do(float seconds, LuaFunction? onComplete)
    {
        _progress = 0;
        Tweens.To(() => Progress, value => Progress = value, 1, seconds).Ease(EaseKind.Linear).Target(this).OnDone(() => onComplete?.Run());
    }

    /// <summary>Lights up within some seconds, once.</summary>
    [Lua]
    public void Light(float seconds) => Tweens.To(() => _val, LightTo, 1, seconds).Ease(EaseKind.Linear).Target(this);

    /// <summary>Puts the warm glow out or on again.</summary>
    [Lua]
    public void Gray(bool grey)
    {
        Paint(glow => glow.Warm(grey ? 0 : Brightness));
        if (grey) Set(NewMaterial, MathX.FromHsv(other.WarmHue / 360, other.WarmDepth, 0));
    }

    private void LightTo(float value)
    {
        _val = value;
        Paint(glow => Vector4.Lerp(glow.Warm(0), glow.Warm(Brightness), value));
    }

    private void Paint(Func<Glow, Vector4> colour)
    {
        Set(fazhen, colour(circle));
        Set(pingtai, colour(platform));
        Set(zhudian, colour(point));
        Set(NewMaterial, colour(other));
    }

    private static void Set(Material? material, Color colour)
    {
        if (material.Alive()) material.Set(emission, colour);
    }

    /// <summary>Hues are degrees; the depth of a colour goes from 0 to 1.</summary>
    private sealed record Glow(float WarmHue, float WarmDepth, float BlueHue, float BlueDepth)
    {
        public Vector4 Blue { get; } = MathX.FromHsv(BlueHue / 360, BlueDepth, Brightness) * Intensity;

        public Vector4 Warm(float brightness) => MathX.FromHsv(WarmHue / 360, WarmDepth, brightness) * Intensity;
    }
}
