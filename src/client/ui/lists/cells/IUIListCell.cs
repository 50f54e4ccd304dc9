using System.Numerics;
using Engine;

/// <summary>Fills one cell of a list in native code. The object stays while the cell shows one item after another.</summary>
public abstract class IUIListCell
{
    public SceneObject Obj { get; internal set; } = null!;

    public virtual Vector2 GetCellSize() => default;

    public virtual void OnAwake()
    {
    }

    public abstract void OnData(object? data);

    public virtual void OnSelect(bool select)
    {
    }
}
