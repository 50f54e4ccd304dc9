using Engine;

namespace zub.Common;

/// <summary>The base of shared objects that count their users.</summary>
public abstract class BaseRefObject : IRefObject, IDisposable
{
    private float idleTm;
    private int refCnt;

    public float idleTime => idleTm;

    public int refCount => refCnt;

    public abstract void Dispose();

    public virtual void addref()
    {
        idleTm = 0;
        refCnt++;
    }

    public virtual void release()
    {
        refCnt--;
        if (refCnt == 0) idleTm = Clock.Now;
    }
}
