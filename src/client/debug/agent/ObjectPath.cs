using System.Globalization;
using Engine;

namespace zub.test;

/// <summary>
/// The text that names an object of the scenes for test controllers: "/" and a part for each object from its root on. The
/// second of two siblings named btn has the part "btn[1]", and a "/" in a name is written "$".
/// </summary>
internal static class ObjectPath
{
    public static string Of(SceneObject o)
    {
        if (o.Transform.Parent is not { } parent) return "/" + Part(o.Name, 0);
        var before = 0;
        for (var i = 0; i < o.Transform.Index; i++) before += parent.Child(i).Object.Name == o.Name ? 1 : 0;
        return Of(parent.Object) + "/" + Part(o.Name, before);
    }

    public static SceneObject? Find(string path)
    {
        if (path.Split('/') is not [_, var root, .. var parts]) return null;
        var at = SceneObject.Find("/" + root)?.Transform;
        foreach (var part in parts) at = at == null ? null : Child(at, part);
        return at?.Object;
    }

    /// <summary>Visits all active objects below one, each with its path.</summary>
    public static void Walk(SceneObject top, Action<string, SceneObject> visit) => Walk(top.Transform, Of(top), visit);

    private static void Walk(Transform parent, string path, Action<string, SceneObject> visit)
    {
        var known = new Dictionary<string, int>();
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            var before = known.GetValueOrDefault(child.Object.Name);
            known[child.Object.Name] = before + 1;
            if (!child.Object.ActiveInTree) continue;
            var own = path + "/" + Part(child.Object.Name, before);
            visit(own, child.Object);
            Walk(child, own, visit);
        }
    }

    private static string Part(string name, int before) =>
        name.Replace('/', '$') + (before > 0 ? string.Create(CultureInfo.InvariantCulture, $"[{before}]") : "");

    private static Transform? Child(Transform parent, string part)
    {
        var (name, before) = (part, 0);
        if (part.EndsWith(']') && part.LastIndexOf('[') is > 0 and var bracket
            && int.TryParse(part.AsSpan(bracket + 1, part.Length - bracket - 2), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
        {
            (name, before) = (part[..bracket], number);
        }
        name = name.Replace('$', '/');
        for (var i = 0; i < parent.ChildCount; i++)
        {
            if (parent.Child(i).Object.Name == name && before-- <= 0) return parent.Child(i);
        }
        return null;
    }
}
