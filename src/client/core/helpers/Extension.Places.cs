/*
 * Helps scripts with turning vectors, wrapping angles, clamping points and walking the object
 * tree. The tree methods go through a transform's children by index; the searching and collecting
 * ones call themselves for each child, so their recursion goes as deep as the tree. Apart from
 * positioning a rectangle and clearing children, the methods leave what they are given unchanged.
 */
using System.Numerics;
using Engine;

namespace zub;

public static partial class Extension
{
    /// <summary>Turns a vector about an axis.</summary>
    [Lua]
    public static Vector3 Rotate(this Vector3 source, Vector3 axis, float angle)
    {
        var length = axis.Length();
        // An axis without length has no direction, and dividing by it below would give NaN.
        if (length == 0) return source;
        return Vector3.Transform(source, Quaternion.CreateFromAxisAngle(axis / length, float.DegreesToRadians(angle)));
    }

    [Lua]
    public static Vector3 RotateAxis(this Vector3 source, Vector3 axis, float angle) => source.Rotate(axis, angle);

    /// <summary>Every angle as whole degrees from 0 to 359.</summary>
    [Lua]
    public static Vector3 ClampAngle(this Vector3 rot) => new(ClampAngle(rot.X), ClampAngle(rot.Y), ClampAngle(rot.Z));

    [Lua]
    public static Vector2 ClampInRect(this Rect rect, Vector2 point) => Vector2.Clamp(point, rect.Min, rect.Max);

    [Lua]
    public static void Pos(this RectTransform rect, float x, float y) => rect.anchoredPosition = new Vector2(x, y);

    /// <summary>The child of this name or path, or else the first such descendant.</summary>
    [Lua]
    public static Transform? FindDepth(this Transform self, string name)
    {
        if (self.Find(name) is { } child) return child;
        for (var i = 0; i < self.ChildCount; i++)
        {
            // Each branch is searched to its end before the next, so a deep match under the first
            // child wins over a shallower one under the second.
            if (self.Child(i).FindDepth(name) is { } found) return found;
        }
        return null;
    }

    [Lua]
    public static Transform[] Children(this Transform transform)
    {
        var children = new Transform[transform.ChildCount];
        for (var i = 0; i < children.Length; i++) children[i] = transform.Child(i);
        return children;
    }

    /// <summary>Every descendant, each followed by its own descendants.</summary>
    [Lua]
    public static SceneObject[] FindAllChildren(this SceneObject obj)
    {
        var found = new List<SceneObject>();
        Collect(obj.Transform, found);
        return [.. found];
    }

    [Lua]
    public static void ClearChildren(this Transform self)
    {
        // Runs backwards so that the indexes still to come stay valid even if a destroyed child
        // leaves the list at once.
        for (var i = self.ChildCount - 1; i >= 0; i--) Life.Destroy(self.Child(i).Object);
    }

    [Lua]
    public static bool TryGetComponent(this SceneObject obj, Type type, out Component? component)
    {
        component = obj.Get(type);
        return component != null;
    }

    /// <summary>
    /// Rounds up, then wraps: -90.5 becomes -90 and then 270, while 359.5 becomes 360 and then 0.
    /// </summary>
    private static float ClampAngle(float degrees) => ((int)MathF.Ceiling(degrees % 360) + 360) % 360;

    private static void Collect(Transform parent, List<SceneObject> into)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            into.Add(parent.Child(i).Object);
            Collect(parent.Child(i), into);
        }
    }
}
