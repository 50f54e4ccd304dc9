using System.Numerics;

namespace Engine;

public sealed partial class Camera
{
    private Matrix4x4? view;
    private Matrix4x4? projection;

    /// <summary>From the world to the camera: x right, y up, z along the view.</summary>
    public Matrix4x4 View { get => view ?? OwnView(); set => view = value; }

    /// <summary>From the camera to the picture, where x, y and z run from −1 to 1.</summary>
    public Matrix4x4 Projection { get => projection ?? OwnProjection(); set => projection = value; }

    /// <summary>Width of the picture in pixels.</summary>
    internal int PixelWidth => Target?.Width ?? Screen.Width;

    internal int PixelHeight => Target?.Height ?? Screen.Height;

    /// <summary>The pixels that the camera fills.</summary>
    internal Rect PixelRect =>
        new(Viewport.X * PixelWidth, Viewport.Y * PixelHeight, Viewport.Width * PixelWidth, Viewport.Height * PixelHeight);

    /// <summary>Lets place and lens decide again after matrices were written.</summary>
    public void ResetMatrices() => view = projection = null;

    /// <summary>Pixels from the bottom left; z is the depth along the view, at or below 0 = behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 p) => ViewportToScreen(WorldToViewport(p));

    public Vector3 ScreenToWorld(Vector3 p) => ViewportToWorld(ScreenToViewport(p));

    public Vector3 WorldToViewport(Vector3 p)
    {
        var seen = Vector3.Transform(p, View);
        var clip = Vector4.Transform(seen, Projection);
        var w = clip.W == 0 ? float.Epsilon : clip.W;
        return new Vector3(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 p)
    {
        var lens = Projection;
        var depth = Vector4.Transform(new Vector3(0, 0, p.Z), lens);
        Matrix4x4.Invert(lens, out var back);
        var clip = new Vector4((p.X * 2 - 1) * depth.W, (p.Y * 2 - 1) * depth.W, depth.Z, depth.W);
        var seen = Vector4.Transform(clip, back);
        Matrix4x4.Invert(View, out var toWorld);
        return Vector3.Transform(new Vector3(seen.X, seen.Y, seen.Z) / seen.W, toWorld);
    }

    /// <summary>The ray that starts on the near plane and goes through a point of the screen.</summary>
    public Ray ScreenRay(Vector3 p)
    {
        var from = ScreenToWorld(new Vector3(p.X, p.Y, Near));
        var through = ScreenToWorld(new Vector3(p.X, p.Y, Near + 1));
        return new Ray { Origin = from, Direction = Vector3.Normalize(through - from) };
    }

    private Vector3 ViewportToScreen(Vector3 p)
    {
        var rect = PixelRect;
        return new Vector3(rect.X + p.X * rect.Width, rect.Y + p.Y * rect.Height, p.Z);
    }

    private Vector3 ScreenToViewport(Vector3 p)
    {
        var rect = PixelRect;
        return new Vector3((p.X - rect.X) / rect.Width, (p.Y - rect.Y) / rect.Height, p.Z);
    }

    private Matrix4x4 OwnView()
    {
        var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
        place.Translation = Transform.Position;
        Matrix4x4.Invert(place, out var inverse);
        return inverse;
    }

    private Matrix4x4 OwnProjection()
    {
        var rect = PixelRect;
        var aspect = rect.Height > 0 ? rect.Width / rect.Height : 1;
        var (near, far) = (Near, MathF.Max(Far, Near + 0.001f));
        if (Orthographic)
        {
            return new Matrix4x4(
                1 / (OrthoSize * aspect), 0, 0, 0,
                0, 1 / OrthoSize, 0, 0,
                0, 0, 2 / (far - near), 0,
                0, 0, -(far + near) / (far - near), 1);
        }
        var zoom = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
        return new Matrix4x4(
            zoom / aspect, 0, 0, 0,
            0, zoom, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }
}
