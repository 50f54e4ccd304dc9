using Engine;

namespace zub.game.service.effect;

/// <summary>
/// On a loaded effect: changes it for its present use, and gives it back to its pool as it was, whoever returns it.
/// </summary>
internal sealed class EffectInstance : Component
{
    private static readonly int speedId = Shader.PropertyId("_TimeFlag");

    private readonly List<ParticleSystem> fxArr = [];
    private readonly List<Animator> animators = [];
    private readonly List<float> ownSpeeds = [];
    private readonly List<float> ownSizes = [];

    /// <summary>The effect that it shows at present; none while it is idle.</summary>
    public EffectItem? User { get; private set; }

    public void Begin(EffectItem user)
    {
        User = user;
        if (ownSpeeds.Count > 0) return;
        Object.GetAllDown(fxArr, inactive: true);
        Object.GetAllDown(animators, inactive: true);
        foreach (var system in fxArr)
        {
            ownSpeeds.Add(system.Speed);
            ownSizes.Add(system.StartSize);
        }
        foreach (var animator in animators) ownSpeeds.Add(animator.Speed);
    }

    public void SetSpeed(float speed)
    {
        SetSpeed(fxArr, animators, speed);
        foreach (var animator in animators)
        {
            if (animator.Alive() && animator.IsActive()) animator.ResetTrigger(EffectItem.FinishTrigger);
        }
    }

    /// <summary>Makes its particles so much larger than authored. They hang on a place that has grown as much, which counts only once.</summary>
    public void SetScale(float scale)
    {
        for (var i = 0; i < fxArr.Count; i++)
        {
            if (fxArr[i].Alive()) (fxArr[i].StartSize, fxArr[i].GrownBy) = (ownSizes[i] * scale, scale);
        }
    }

    /// <summary>Takes its particles away and stops what moves.</summary>
    public void Halt()
    {
        foreach (var system in fxArr)
        {
            if (system.Alive()) system.Clear();
        }
        foreach (var animator in animators)
        {
            if (animator.Alive()) animator.Speed = 0;
        }
    }

    public static void SetSpeed(List<ParticleSystem> systems, List<Animator> animators, float speed)
    {
        foreach (var system in systems)
        {
            if (!system.Alive()) continue;
            system.Speed = speed;
            SetPictureSpeed(system, speed);
        }
        foreach (var animator in animators)
        {
            if (animator.Alive()) animator.Speed = speed;
        }
    }

    /// <summary>A message of the pool.</summary>
    public void OnDespawn() => End();

    protected override void WhenDestroyed() => End();

    /// <summary>Textures that move by themselves keep to the speed, too.</summary>
    private static void SetPictureSpeed(ParticleSystem system, float speed)
    {
        if (system.Shared is { } material && material.Has(speedId)) system.Values.Set(speedId, speed);
    }

    private void End()
    {
        if (User == null) return;
        User = null;
        EffectRenderManager.Instance.RemoveEffect(Object);
        SetScale(1);
        for (var i = 0; i < fxArr.Count; i++)
        {
            if (!fxArr[i].Alive()) continue;
            fxArr[i].Speed = ownSpeeds[i];
            SetPictureSpeed(fxArr[i], ownSpeeds[i]);
        }
        for (var i = 0; i < animators.Count; i++)
        {
            if (animators[i].Alive()) animators[i].Speed = ownSpeeds[fxArr.Count + i];
        }
    }
}
