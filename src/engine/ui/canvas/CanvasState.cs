using System.Numerics;

namespace Engine;

/// <summary>What an object of the interface inherits.</summary>
internal readonly record struct CanvasState(Matrix4x4 ToCanvas, Vector4 Clip, float Alpha, bool Grey)
{
    public static readonly CanvasState Plain = new(Matrix4x4.Identity, CanvasVertex.NoClip, 1, false);

    /// <summary>The group alpha as shaders read it: negative = grey.</summary>
    public float SignedAlpha => Grey ? -Alpha : Alpha;

    public CanvasState Below(Transform child)
    {
        var own = Matrix4x4.CreateScale(child.LocalScale);
        if (!child.LocalRotation.IsIdentity) own *= Matrix4x4.CreateFromQuaternion(child.LocalRotation);
        own.Translation = child.LocalPosition;
        return this with { ToCanvas = own * ToCanvas };
    }

    public CanvasState In(CanvasGroup group) => this with { Alpha = Alpha * group.Alpha, Grey = Grey || group.Grey };

    public CanvasState Unclipped() => this with { Clip = CanvasVertex.NoClip };

    /// <summary>Cuts off what lies outside of a rectangle of the current object.</summary>
    public CanvasState Within(Rect rect) => this with { Clip = BoxOf(rect) };

    /// <summary>The same for the inside of a nested canvas, which has a space of its own.</summary>
    public CanvasState Inside()
    {
        if (Clip == CanvasVertex.NoClip || !Matrix4x4.Invert(ToCanvas, out var back)) return Plain with { Alpha = Alpha, Grey = Grey };
        var clip = BoxOf(new Rect(Clip.X, Clip.Y, Clip.Z - Clip.X, Clip.W - Clip.Y), back);
        return Plain with { Alpha = Alpha, Grey = Grey, Clip = clip };
    }

    /// <summary>What can be seen of a rectangle of the current object: the box around it in the canvas's space, as two corners.</summary>
    public Vector4 BoxOf(Rect rect)
    {
        var box = BoxOf(rect, ToCanvas);
        return new Vector4(MathF.Max(Clip.X, box.X), MathF.Max(Clip.Y, box.Y), MathF.Min(Clip.Z, box.Z), MathF.Min(Clip.W, box.W));
    }

    /// <summary>Whether a ray in the canvas's space meets the front, or also the back, of the object's rectangle, and after how many of its lengths.</summary>
    public bool IsUnder(Vector3 from, Vector3 way, Rect rect, bool backsToo, out float distance)
    {
        var m = ToCanvas;
        Vector3 right = new(m.M11, m.M12, m.M13), up = new(m.M21, m.M22, m.M23), forward = new(m.M31, m.M32, m.M33);
        var normal = Vector3.Cross(right, up);
        var slope = Vector3.Dot(way, normal);
        distance = slope == 0 ? -1 : Vector3.Dot(m.Translation - from, normal) / slope;
        if (distance < 0 || !backsToo && Vector3.Dot(way, forward) < 0) return false;

        // The hit point as so much right and so much up, which need not be at right angles.
        var place = from + way * distance - m.Translation;
        var (a, b, c) = (right.LengthSquared(), Vector3.Dot(right, up), up.LengthSquared());
        var (x, y) = (Vector3.Dot(place, right), Vector3.Dot(place, up));
        return rect.Contains(new Vector2(c * x - b * y, a * y - b * x) / (a * c - b * b));
    }

    private static Vector4 BoxOf(Rect rect, in Matrix4x4 by)
    {
        var a = Vector2.Transform(rect.Min, by);
        var b = Vector2.Transform(rect.Max, by);
        var c = Vector2.Transform(new Vector2(rect.X, rect.Max.Y), by);
        var d = Vector2.Transform(new Vector2(rect.Max.X, rect.Y), by);
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new Vector4(min, max.X, max.Y);
    }
}
