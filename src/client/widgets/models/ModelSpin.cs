using System.Numerics;
using Engine;

namespace zub.util;

/// <summary>Turns a model about its own up axis while the player drags across this object.</summary>
public sealed class ModelSpin : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float DegreesPerPixel = -0.5f;

    public Transform? m_target;
    public float m_speed = 1;

    public void OnBeginDrag(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        if (m_target.Alive()) m_target.Turn(Vector3.UnitY, m_speed * e.Delta.X * DegreesPerPixel);
    }

    /// <summary>Empty by design: the model stays as it was turned.</summary>
    public void OnEndDrag(PointerEvent e)
    {
    }
}
