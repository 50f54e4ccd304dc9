using System.Numerics;
using Engine;

namespace zub;

/// <summary>Its model with weapons and shadow, and where it stands.</summary>
public sealed partial class Role
{
    public RoleCtrl? ctrl { get; set; }

    public Transform? body { get; set; }

    public Transform? weapon { get; set; }

    public Transform? weapon2 { get; set; }

    public Transform? shadow { get; set; }

    /// <summary>Which way its side looks: 1 or -1.</summary>
    public int originalDir { get; set; }

    /// <summary>Where it began: x, and the depth of the ground in y.</summary>
    public Vector3 originalPos { get; set; }

    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; }

    public Vector3 Scale { get; set; }

    /// <summary>How large its effects are.</summary>
    public float EffectScale => cfg?.effectproportion ?? 1;

    /// <summary>Gives it a model in place of the one it has; null takes it away.</summary>
    public void SetBody(SceneObject? body, bool keepPos)
    {
    }

    public void SetWeapon(SceneObject? weapon)
    {
    }

    public void SetWeapon2(SceneObject? weapon)
    {
    }

    public void SetShadow(SceneObject? shadow)
    {
    }

    public Transform? GetBody() => body;

    public Transform? GetWeapon() => weapon;

    public Transform? GetWeapon2() => weapon2;

    public bool BodyIsNull() => !body.Alive();

    public Vector3 GetModelScale() => new(unitInfo?.modelScale ?? 1);

    public void SetRolePos(float x, float y)
    {
    }

    public void LookAt(Vector3 dir)
    {
    }

    public Transform? GetBone(string name) => null;

    public void ShadowTweenScale(float scale, float time)
    {
    }

    /// <summary>Shows it with its effect of birth, after a delay.</summary>
    public void StartBorn(string bornFx, float bornDelay, float speed)
    {
    }

    public void DoBorn()
    {
    }
}
