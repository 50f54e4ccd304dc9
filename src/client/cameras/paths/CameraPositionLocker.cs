using System.Numerics;
using Engine;

namespace zub;

/// <summary>
/// Lets a camera follow its own object, softly and, if wanted, with a breath of unrest. The battle's camera follows until
/// somebody else moves it.
/// </summary>
[LuaClass("zub.CameraPositionLocker")]
public sealed class CameraPositionLocker : Component, ICameraLeader
{
    /// <summary>The share of the way that the camera goes in each frame.</summary>
    private const float FollowShare = 0.5f;

    private Tween? homing;

    [Lua] public Camera? Target;

    /// <summary>Follows after everything else has moved.</summary>
    [Lua] public bool IsLateUpdate;

    [Lua] public bool breathOpen;
    [Lua] public bool LockRot;
    [Lua] public bool LockFov;
    [Lua] public float Fov;
    [Lua] public Vector3 offset;
    [Lua] public bool EnableX = true, EnableY = true, EnableZ = true;
    [Lua] public float amplitude = 1;

    /// <summary>Below 1; the closer to it, the quicker the breath.</summary>
    [Lua] public float frequency = 0.98f;

    [Lua] public int octaves = 2;

    /// <summary>What each finer movement keeps of the strength of the one before.</summary>
    [Lua] public float hold = 0.2f;

    [Lua]
    public Vector3 position => Transform.Position + offset;

    public Camera? Led => IsActive() || homing is { IsOver: false } ? Target : null;

    /// <summary>Brings the camera to its place, at once without a time.</summary>
    [Lua]
    public void Homing(float time)
    {
        CameraOwner.OfBattle(Target)?.Keep(this);
        if (!Target.Alive()) return;
        homing?.Kill();
        if (time > 0)
        {
            var way = new Sequence().Insert(0, Target.Transform.Move(position, time));
            if (LockRot) way.Insert(0, Target.Transform.Rotate(Transform.Euler, time));
            if (LockFov) way.Insert(0, Target.FieldOfView(Fov, time));
            homing = way.Target(Target);
            return;
        }
        Target.Transform.Position = position;
        CopyView(Target);
    }

    [Lua]
    public Tween TweenOffset(float time, Vector3 val) => Tweens.To(() => offset, v => offset = v, val, time).Target(this);

    public void LoseCamera()
    {
        homing?.Kill();
        Target = null;
    }

    protected override void EachFrame()
    {
        if (!IsLateUpdate) Follow();
    }

    protected override void EachLateFrame()
    {
        if (IsLateUpdate) Follow();
    }

    private void Follow()
    {
        CameraOwner.OfBattle(Target)?.Keep(this);
        if (!Target.Alive()) return;
        var place = Vector3.Lerp(Target.Transform.Position, position, FollowShare);
        if (breathOpen) place += Breath(Clock.Now) * new Vector3(EnableX ? 1 : 0, EnableY ? 1 : 0, EnableZ ? 1 : 0);
        Target.Transform.Position = place;
        CopyView(Target);
    }

    private void CopyView(Camera camera)
    {
        if (LockRot) camera.Transform.Rotation = Transform.Rotation;
        if (LockFov) camera.FieldOfView = Fov;
    }

    private Vector3 Breath(float time)
    {
        var (sum, weights, weight, pace) = (Vector2.Zero, 0f, 1f, frequency);
        for (var i = 0; i < octaves; i++, weight *= hold, pace *= 20)
        {
            // Infinitely quick: the camera would leave the world for good.
            if (pace == 1) continue;
            var at = time / (1 - pace) / 10;
            sum += weight * (2 * new Vector2(MathX.Noise(at, 0.5f), MathX.Noise(0.5f, at)) - Vector2.One);
            weights += weight;
        }
        return weights == 0 ? Vector3.Zero : new Vector3(sum.X, sum.Y, sum.X) / weights * amplitude;
    }
}
