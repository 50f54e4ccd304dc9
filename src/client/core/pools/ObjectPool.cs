/// <summary>Keeps freed objects and gives the last one out first. It has no limit and resets nothing.</summary>
public sealed class ObjectPool<T>
    where T : class
{
    private readonly CreatorDelegate? mCreator;
    private readonly CreatorDelegate1? mCreator1;
    private readonly CleanerDelegate? mCleaner;
    private readonly List<T> mFreeList = [];

    public ObjectPool(CreatorDelegate creator, CleanerDelegate? cleaner)
    {
        mCreator = creator;
        mCleaner = cleaner;
    }

    public ObjectPool(CreatorDelegate1 creator1, CleanerDelegate? cleaner)
    {
        mCreator1 = creator1;
        mCleaner = cleaner;
    }

    public delegate T CreatorDelegate();

    public delegate T CreatorDelegate1(object? obj);

    public delegate void CleanerDelegate(T obj);

    public int Length() => mFreeList.Count;

    public T GetObject() => TakeFree() ?? mCreator!();

    public T GetObject(object? obj) => TakeFree() ?? mCreator1!(obj);

    public void DisposeObject(T? obj)
    {
        if (obj != null) mFreeList.Add(obj);
    }

    /// <summary>Hands every free object to the cleaner; without one they stay.</summary>
    public void Clear()
    {
        if (mCleaner == null) return;
        foreach (var obj in mFreeList) mCleaner(obj);
        mFreeList.Clear();
    }

    private T? TakeFree()
    {
        if (mFreeList.Count == 0) return null;
        var last = mFreeList[^1];
        mFreeList.RemoveAt(mFreeList.Count - 1);
        return last;
    }
}
