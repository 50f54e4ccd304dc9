using Engine;
using zub.util;

namespace zub.display;

/// <summary>A display object that can go back to a pool.</summary>
public class GameSprite : IPoolObj
{
    private Action<IPoolObj>? _disposeHandler;
    private bool disposed;

    public SceneObject obj { get; } = new(nameof(GameSprite));

    public Action<IPoolObj> DisposeHandler { set => _disposeHandler = value; }

    public virtual void SetupObject(params object?[] setupParameters) => disposed = false;

    public virtual void Dispose()
    {
        if (disposed) return;
        disposed = true;
        obj.Transform.SetParent(null);
        if (_disposeHandler != null) _disposeHandler(this);
        else Life.Destroy(obj);
    }
}
