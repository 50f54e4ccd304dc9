namespace Engine;

/// <summary>
/// The active components of one kind on an object, in a list that is lent until the end of the <c>using</c> block.
/// </summary>
internal readonly struct Components<T> : IDisposable
    where T : class
{
    private Components(List<T> list)
    {
        List = list;
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (!((Component)(object)list[i]).IsActive()) list.RemoveAt(i);
        }
    }

    public List<T> List { get; }

    public static Components<T> Of(SceneObject o)
    {
        var list = ListPool<T>.Take();
        o.GetAll(list);
        return new Components<T>(list);
    }

    /// <summary>Those of everything below the object, too.</summary>
    public static Components<T> Below(SceneObject top)
    {
        var list = ListPool<T>.Take();
        top.GetAllDown(list);
        return new Components<T>(list);
    }

    public void Dispose() => ListPool<T>.Return(List);
}
