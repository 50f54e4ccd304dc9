namespace Engine;

/// <summary>Finding objects in all loaded scenes and among the kept ones. An active match wins over an inactive one.</summary>
public sealed partial class SceneObject
{
    /// <summary>"/A/B" starts at a root; "A/B" and "A" take any object named A, and then go by direct children.</summary>
    public static SceneObject? Find(string path)
    {
        var rooted = path.StartsWith('/');
        var steps = rooted ? path.AsSpan(1) : path;
        SceneObject? inactive = null;
        var roots = ListPool<Transform>.Take();
        Scenes.AddRootsTo(roots);
        var found = Follow(roots, steps, ref inactive);
        if (!rooted) found ??= Below(roots, steps, ref inactive);
        ListPool<Transform>.Return(roots);
        return found ?? inactive;
    }

    public static SceneObject? FindTagged(string tag) =>
        FirstActive(tag, static (o, tag) => o.Tag == tag ? o : null);

    /// <summary>The first active object's component of a type.</summary>
    public static T? FindFirst<T>() where T : class => FirstActive(0, static (o, _) => o.Get<T>());

    private static SceneObject? Below(List<Transform> parents, ReadOnlySpan<char> path, ref SceneObject? inactive)
    {
        foreach (var parent in parents)
        {
            var found = Follow(parent.Children, path, ref inactive) ?? Below(parent.Children, path, ref inactive);
            if (found != null) return found;
        }
        return null;
    }

    /// <summary>The active object at the end of a path that starts among the given ones.</summary>
    private static SceneObject? Follow(List<Transform> among, ReadOnlySpan<char> path, ref SceneObject? inactive)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var at in among)
        {
            if (!name.SequenceEqual(at.Object.Name)) continue;
            if (slash < 0 && at.Object.ActiveInTree) return at.Object;
            if (slash < 0) inactive ??= at.Object;
            else if (Follow(at.Children, path[(slash + 1)..], ref inactive) is { } found) return found;
        }
        return null;
    }

    private static T? FirstActive<T, TState>(TState state, Func<SceneObject, TState, T?> fitting) where T : class
    {
        var roots = ListPool<Transform>.Take();
        Scenes.AddRootsTo(roots);
        var found = FirstActive(roots, state, fitting);
        ListPool<Transform>.Return(roots);
        return found;
    }

    private static T? FirstActive<T, TState>(List<Transform> among, TState state, Func<SceneObject, TState, T?> fitting) where T : class
    {
        foreach (var at in among)
        {
            if (!at.Object.ActiveInTree) continue;
            if ((fitting(at.Object, state) ?? FirstActive(at.Children, state, fitting)) is { } found) return found;
        }
        return null;
    }
}
