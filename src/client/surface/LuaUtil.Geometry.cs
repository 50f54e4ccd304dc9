using System.Numerics;
using Engine;
using zub;

namespace Teskor;

/// <summary>Ways between world, screen and interface, a ray, an angle and curves.</summary>
public static partial class LuaUtil
{
    /// <summary>Width and height of a mark over an object of the scene.</summary>
    private const float MarkSize = 200;

    private const int MostSteps = 100_000;

    /// <summary>Where one object stands, seen from another.</summary>
    [Lua]
    public static void InverseTransformPoint(Transform? parentTran, Transform? sourceTran, out float x, out float y, out float z) =>
        (x, y, z) = parentTran.Alive() && sourceTran.Alive() ? Parts(parentTran.PointToLocal(sourceTran.Position)) : default;

    /// <summary>Puts an interface part over a model of the scene, moved by some units.</summary>
    [Lua]
    public static void Model3dToUIPosition(SceneObject model3d, RectTransform uiTran, float offsetX, float offsetY)
    {
        var place = PlaceOn(uiTran.Parent as RectTransform, model3d);
        uiTran.LocalPosition = new Vector3(place.X + offsetX, place.Y + offsetY, 0);
    }

    /// <summary>Where a model of the scene appears in a rectangle of the interface.</summary>
    [Lua]
    public static void GetModel3dToUIPosition(SceneObject model3d, RectTransform prarenTran, out float posX, out float posY) =>
        (posX, posY) = Parts(PlaceOn(prarenTran, model3d));

    /// <summary>The pixel at which the interface's camera shows an object.</summary>
    [Lua]
    public static Vector2 GetItemScreenPosition(SceneObject item)
    {
        if (!CameraManager.UICamera.Alive()) return default;
        var screen = CameraManager.UICamera.WorldToScreen(item.Transform.Position);
        return new Vector2(screen.X, screen.Y);
    }

    /// <summary>Puts an interface part over another one and makes it as large, or over an object of the scene.</summary>
    [Lua]
    public static void SetPosition(SceneObject go, SceneObject target, int is3dObj)
    {
        if (is3dObj != 0)
        {
            var screen = Required(Camera.Main, "main").WorldToScreen(target.Transform.Position);
            var place = Required(CameraManager.UICamera, "interface").ScreenToWorld(screen with { Z = 0 });
            go.Transform.Position = place with { Z = 0 };
            SetSizeDelta(go, MarkSize, MarkSize);
            return;
        }
        go.Transform.Position = target.Transform.Position;
        if (target.Rect is { Rect: var area }) SetSizeDelta(go, area.Width, area.Height);
    }

    /// <summary>The first point that a ray meets on some layers; zero when it meets nothing.</summary>
    [Lua]
    public static Vector3 GetHitPoint(Vector3 from, Vector3 dir, int dist, int layerMask) =>
        Physics.Ray(from, dir, out var hit, dist, layerMask) ? hit.Point : default;

    /// <summary>The direction from <paramref name="b"/> to <paramref name="a"/> in the x-y plane, above -180 and up to 180 degrees.</summary>
    [Lua]
    public static float GetAngle(Vector3 a, Vector3 b)
    {
        var (dx, dy) = (a.X - b.X, a.Y - b.Y);
        var angle = 180 / (MathF.PI / MathF.Acos(dx / MathF.Sqrt(dx * dx + dy * dy)));
        if (dy < 0) return -angle;
        return dy == 0 && dx < 0 ? 180 : angle;
    }

    /// <summary>A point of the curve that leaves <paramref name="start"/> towards the centre and bends to the end.</summary>
    [Lua]
    public static Vector2 GetBezierPoint(float t, Vector2 start, Vector2 center, Vector2 end) =>
        (1 - t) * (1 - t) * start + 2 * t * (1 - t) * center + t * t * end;

    /// <summary>Equal steps along such a curve, without its start.</summary>
    [Lua]
    public static Vector2[] CalculateBezier(Vector2 startPoint, Vector2 endPoint, Vector2 bezierControlPoint, int resolution)
    {
        if (resolution > MostSteps) throw new ArgumentException($"{resolution} steps are too many for a curve");
        var points = new Vector2[resolution];
        for (var i = 0; i < resolution; i++) points[i] = GetBezierPoint((i + 1f) / resolution, startPoint, bezierControlPoint, endPoint);
        return points;
    }

    private static Vector2 PlaceOn(RectTransform? rect, SceneObject model)
    {
        var screen = Required(MainCamera, "scene").WorldToScreen(model.Transform.Position);
        if (rect == null) return default;
        return UiSpace.ScreenToLocal(rect, new Vector2(screen.X, screen.Y), CameraManager.UICamera, out var local) ? local : default;
    }

    private static Camera Required(Camera? camera, string which) =>
        camera.Alive() ? camera : throw new InvalidOperationException($"There is no {which} camera.");

    /// <summary>The one that shows the current scene; asking for it makes the registry of cameras.</summary>
    private static Camera? MainCamera => CameraManager.Instance.Alive() ? CameraManager.MainCamera : null;
}
