using Engine;
using zub.res;

namespace zub.game.service.ModelRes;

/// <summary>
/// A model, or a part of one, as somebody has it now. Pooled models are used again; what was meant for the use before must
/// not arrive at the next one. The default value holds nothing.
/// </summary>
internal readonly struct ModelUse
{
    /// <summary>Not its transform: a part that becomes one of the interface gets another.</summary>
    private readonly SceneObject? part;

    private readonly PoolGameObject? pooled;
    private readonly int number;

    public ModelUse(Transform? target)
    {
        if (!target.Alive()) return;
        part = target.Object;
        pooled = part.GetUp<PoolGameObject>();
        number = pooled?.Uses ?? 0;
    }

    /// <summary>For whoever knows that there is one.</summary>
    public Transform Target => part?.Transform!;

    public bool GoesOn => part.Alive() && (pooled == null || !pooled.disposed && pooled.Uses == number);

    /// <summary>The target while the use goes on.</summary>
    public Transform? Held => GoesOn ? Target : null;
}
