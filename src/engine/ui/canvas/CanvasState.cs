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

    public CanvasState In(CanvasGroup group) =>
        group.Alpha == CanvasGroup.GreyAlpha ? this with { Grey = true } : this with { Alpha = Alpha * group.Alpha };

    public CanvasState Unclipped() => this with { Clip = CanvasVertex.NoClip };

    /// <summary>Cuts off what lies outside of a rectangle of the current object.</summary>
    public CanvasState Within(Rect rect)
    {
        var box = BoxOf(rect, ToCanvas);
        return this with
        {
            Clip = new Vector4(
                MathF.Max(Clip.X, box.X), MathF.Max(Clip.Y, box.Y), MathF.Min(Clip.Z, box.Z), MathF.Min(Clip.W, box.W)),
        };
    }

    /// <summary>The same for the inside of a nested canvas, which has a space of its own.</summary>
    public CanvasState Inside()
    {
        if (Clip == CanvasVertex.NoClip || !Matrix4x4.Invert(ToCanvas, out var back)) return Plain with { Alpha = Alpha, Grey = Grey };
        var clip = BoxOf(new Rect(Clip.X, Clip.Y, Clip.Z - Clip.X, Clip.W - Clip.Y), back);
        return Plain with { Alpha = Alpha, Grey = Grey, Clip = clip };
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
