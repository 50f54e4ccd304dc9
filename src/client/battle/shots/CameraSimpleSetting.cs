using Engine;

namespace CameraReform;

/// <summary>Lets the camera slide a little towards each caster instead of playing the authored animations. Times are seconds.</summary>
[Stored]
public sealed class CameraSimpleSetting : DataAsset
{
    public bool Enabled;

    /// <summary>It goes back when the skill strikes, not when it ends.</summary>
    public bool FixStartTime;

    public float Duration;
    public float BackDuration;
    public Curve MoveCurve = new();
    public Curve BackCurve = new();

    /// <summary>How much of the caster's distance from the middle of the map the camera follows.</summary>
    public float AdapterX = 1, AdapterZ = 1;
}
