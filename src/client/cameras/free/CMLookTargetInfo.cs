using System.Globalization;
using System.Numerics;
using Engine;
using zub.cfgutil;

namespace zub.view;

/// <summary>
/// Keeps a group of points in the picture of an orthographic camera, which moves and widens softly. Whoever owns it names
/// the points, frames them, and lets it follow late in each frame.
/// </summary>
public sealed class CMLookTargetInfo(Camera camera)
{
    /// <summary>The first of nine constants, in the order of <see cref="OnInit"/>.</summary>
    private const int FirstConstant = 30101;

    /// <summary>What is closer to its goal than this has arrived.</summary>
    private const float Near = 0.1f;

    private Vector2 RangeX, RangeY, RangeSize, BenchMarkSize, BenchMarkXY;
    private float DampingX, DampingY, RatioP, RatioF;
    private float _lastRadius;
    private Vector3 _curCenter, _cacheCenter;
    private float _cacheSize;

    public bool Enable { get; set; } = true;

    /// <summary>Where the camera stands, and half the height of its picture, while the points lie as the constants expect.</summary>
    public Vector3 OriginPos { get; set; }

    public float OriginSize { get; set; }

    /// <summary>How far the points draw the camera from there.</summary>
    public Vector3 Offset { get; private set; }

    /// <summary>How large the box of the points was at last, on the ground and as the camera sees it.</summary>
    public Vector3 CurB1Size { get; private set; }

    public Vector3 CurB2Size { get; private set; }

    /// <summary>Half the height that the picture is to have.</summary>
    public float CurSize { get; private set; }

    public Camera Camera => camera;

    public Transform Transform => camera.Transform;

    /// <summary>The points to be seen.</summary>
    public List<Vector3> list { get; } = [];

    /// <summary>Switching it on reads the constants.</summary>
    public bool IsRunning
    {
        get;
        set
        {
            if (value) OnInit();
            field = value;
        }
    }

    public Bounds Box => Around(default, Quaternion.Identity);

    /// <summary>The points as the camera would see them from as far away as they reach.</summary>
    public Bounds ViewSpaceBoundingBox
    {
        get
        {
            var box = Box;
            return Around(box.Center - Transform.Forward * (box.Size / 2).Length(), Quaternion.Inverse(Transform.Rotation));
        }
    }

    public static void RangeIn(ref float value, Vector2 range) => value = Math.Min(range.Y, Math.Max(range.X, value));

    public void UpdateCameraPos()
    {
        var (ground, seen) = (Box, ViewSpaceBoundingBox);
        var (x, y) = (ground.Center.X - BenchMarkXY.X, ground.Center.Z - BenchMarkXY.Y);
        RangeIn(ref x, RangeX);
        RangeIn(ref y, RangeY);
        (CurB1Size, CurB2Size, Offset) = (ground.Size, seen.Size, new Vector3(x, y, 0));
        _curCenter = OriginPos + Offset;
        var wider = Math.Max((seen.Size.X - BenchMarkSize.X) * DampingX, (seen.Size.Z - BenchMarkSize.Y) * DampingY);
        RangeIn(ref wider, RangeSize);
        CurSize = OriginSize + wider;
    }

    public void LateUpdate()
    {
        if (!Enable || !IsRunning || !camera.Alive()) return;
        if (_curCenter != _cacheCenter)
        {
            Transform.Position = MathX.Lerp(Transform.Position, _curCenter, RatioP);
            if (Vector3.DistanceSquared(Transform.Position, _curCenter) < Near) _cacheCenter = _curCenter;
        }
        if (MathF.Abs(CurSize - _cacheSize) <= Near) return;
        camera.OrthoSize = float.Lerp(camera.OrthoSize, CurSize, Math.Clamp(RatioF, 0, 1));
        if (MathF.Abs(camera.OrthoSize - CurSize) < Near) _cacheSize = CurSize;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private void OnInit()
    {
        var next = FirstConstant;
        (RangeX, RangeY, RangeSize, BenchMarkSize, BenchMarkXY) = (Pair(), Pair(), Pair(), Pair(), Pair());
        (DampingX, DampingY, RatioP, RatioF) = (Single(), Single(), Single(), Single());

        float Single() => Number(ConstantsConfigUtil.GetVal(next++));

        Vector2 Pair()
        {
            var parts = ConstantsConfigUtil.GetVal(next++).Split('|');
            return new Vector2(Number(parts[0]), Number(parts[1]));
        }
    }

    /// <summary>The box of all points, seen from a place. It never becomes smaller than the largest one so far.</summary>
    private Bounds Around(Vector3 from, Quaternion turn)
    {
        if (list.Count == 0) return default;
        var middle = Vector3.Zero;
        foreach (var point in list) middle += Vector3.Transform(point - from, turn) / list.Count;
        var box = new Bounds(middle, new Vector3(2 * _lastRadius));
        foreach (var point in list) box.Include(Vector3.Transform(point - from, turn));
        _lastRadius = Math.Max(box.Size.X, Math.Max(box.Size.Y, box.Size.Z)) / 2;
        return box;
    }
}
