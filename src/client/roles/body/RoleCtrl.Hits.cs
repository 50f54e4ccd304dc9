using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.skill.SkillAnimaShow;

namespace zub;

/// <summary>How the unit reacts to hits, and how it burns and glows.</summary>
public sealed partial class RoleCtrl
{
    /// <summary>Seconds for which a hit lights up the model's edges, and how bright.</summary>
    private const float hitTime = 0.2f, HitLight = 4;

    private static readonly int rimLight = Shader.PropertyId(ModelShader.EdgeLight);

    private Renderer? bodyRender;

    /// <summary>Game time at which the light of a hit ends; -1 without one.</summary>
    private float bodyColorRestoreTm = -1;

    /// <summary>Lights up its edges for a moment.</summary>
    public void ShowHit(string target, Vector3 dir, float hitForce)
    {
        if (!bodyRender.Alive()) return;
        LightEdges(HitLight);
        bodyColorRestoreTm = Clock.Now + hitTime;
    }

    /// <summary>Throws it away from its attacker, along the authored way of that name.</summary>
    public void DoHitAnim(Role? src, string animName, float duration, float dist, float height)
    {
        if (SkillAnimDataRepo.getAnimData(Names.Hash(animName)) is { } way) parent?.moveHelper.Throw(way, duration, src?.Position, dist, height);
    }

    /// <summary>Whether it can move: it has a model, and no buff holds it still.</summary>
    public bool CanPlayBeatedAnimation() => parent is { body: not null } && !parent.buffManager.HasMechanism(116, 132, 117, 201);

    public void Beated() => roleRender?.PlayHurt(1);

    public void StartInvincibility() => NeedRender().StartInvincibility();

    public void EndInvincibility() => roleRender?.RevertShader();

    public void StartBurnEffect(float maxTime) => NeedRender().StartBurnEffect(maxTime);

    public void EndBurnEffect() => roleRender?.RevertShader();

    public void EndHurtEffect() => roleRender?.EndHurtEffect();

    internal RoleRender NeedRender() => roleRender ??= new RoleRender(trans, parent?.weapon, parent?.weapon2);

    private void FindBody() => bodyRender = Object.GetDown<SkinnedRenderer>();

    private void EndFlash()
    {
        LightEdges(0);
        bodyColorRestoreTm = -1;
    }

    private void LightEdges(float strength)
    {
        if (bodyRender.Alive()) bodyRender.Values.Set(rimLight, strength);
    }
}
