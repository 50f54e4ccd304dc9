using Engine;

/// <summary>On an effect: lets its particles and movements run on real time, while the game is slowed or stands still.</summary>
public sealed class ParticleMeshScale : Component
{
    private readonly List<ParticleSystem> _particle = [];

    protected override void WhenStarted()
    {
        Object.GetAllDown(_particle);
        foreach (var animator in Object.GetAllDown<Animator>()) animator.RealTime = true;
    }

    protected override void EachFrame()
    {
        foreach (var system in _particle)
        {
            if (system.Alive()) system.Advance(Clock.RealStep);
        }
    }
}
