using Engine;
using zub.res;

namespace zub.game.service.ModelRes;

/// <summary>
/// A model as somebody has it now. Pooled models are used again; what was meant for the use before must not arrive at the
/// next one.
/// </summary>
internal readonly struct ModelUse
{
    private readonly PoolGameObject? pooled;
    private readonly int number;

    public ModelUse(Transform target)
    {
        Target = target;
        pooled = target.Object.GetUp<PoolGameObject>();
        number = pooled?.Uses ?? 0;
    }

    public Transform Target { get; }

    public bool GoesOn => Target.Alive() && (pooled == null || !pooled.disposed && pooled.Uses == number);
}
