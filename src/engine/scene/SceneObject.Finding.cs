namespace Engine;

/// <summary>Finding objects in all loaded scenes and among the kept ones. An active match wins over an inactive one.</summary>
public sealed partial class SceneObject
{
    /// <summary>"/A/B" starts at a root; "A/B" and "A" take any object named A, and then go by direct children.</summary>
    public static SceneObject? Find(string path)
    {
        if (path.Length == 0) return null;
        var rooted = path[0] == '/';
        var steps = rooted ? path[1..] : path;
        var slash = steps.IndexOf('/');
        var (first, rest) = slash < 0 ? (steps, "") : (steps[..slash], steps[(slash + 1)..]);

        SceneObject? inactive = null;
        return Search(o =>
        {
            if (o.Name != first || rooted && o.Transform.Parent != null) return false;
            var found = rest.Length == 0 ? o : o.Transform.Find(rest)?.Object;
            if (found == null) return false;
            if (!found.ActiveInTree) inactive ??= found;
            return found.ActiveInTree;
        }, rooted) is { } start ? rest.Length == 0 ? start : start.Transform.Find(rest)!.Object : inactive;
    }

    public static SceneObject? FindTagged(string tag) => Search(o => o.ActiveInTree && o.Tag == tag, false);

    /// <summary>The first active object's component of a type.</summary>
    public static T? FindFirst<T>() where T : class => Search(o => o.ActiveInTree && o.Get<T>() != null, false)?.Get<T>();

    /// <summary>Roots first, then what is below them, level by level.</summary>
    private static SceneObject? Search(Func<SceneObject, bool> fits, bool rootsOnly)
    {
        var level = new Queue<Transform>(Scenes.AllRoots());
        while (level.TryDequeue(out var at))
        {
            if (fits(at.Object)) return at.Object;
            if (rootsOnly) continue;
            for (var i = 0; i < at.ChildCount; i++) level.Enqueue(at.Child(i));
        }
        return null;
    }
}
