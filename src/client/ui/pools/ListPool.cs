namespace uiext;

/// <summary>Lends lists, which are always empty when they are taken.</summary>
public static class ListPool<T>
{
    private static readonly UIObjectPool<List<T>> s_ListPool = new(null, static list => list.Clear());

    public static List<T> Get() => s_ListPool.Get();

    public static void Release(List<T> list) => s_ListPool.Release(list);
}
