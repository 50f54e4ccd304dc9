using System.Numerics;

namespace zub;

/// <summary>How the unit reacts to hits, and how it burns and glows.</summary>
public sealed partial class RoleCtrl
{
    public void ShowHit(string target, Vector3 dir, float hitForce)
    {
    }

    public void DoHitAnim(Role? src, string animName, float duration, float dist, float height)
    {
    }

    public bool CanPlayBeatedAnimation() => false;

    public void Beated()
    {
    }

    public void StartInvincibility()
    {
    }

    public void EndInvincibility()
    {
    }

    public void StartBurnEffect(float maxTime)
    {
    }

    public void EndBurnEffect()
    {
    }

    public void EndHurtEffect()
    {
    }
}
