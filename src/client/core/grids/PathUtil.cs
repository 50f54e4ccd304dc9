using System.Numerics;
using zub.game.model;

namespace zub.util;

/// <summary>
/// Converts places of map pictures: between their pixels, their square cells ("logic") and the world ("real"). The second
/// axis of a map runs into the depth of the world, which is stretched. Some forms keep its sign, others turn it: callers
/// rely on that.
/// </summary>
public static class PathUtil
{
    private const float UnitsPerPixel = 1f / Constants.UnitPixel;

    private static float Cell => Constants.GRID_SIZE;

    private static float Stretch => Constants.ZScale;

    public static Vector3 Real2Logic(ref Vector3 pt) => pt = new Vector3(pt.X / Cell, pt.Y / -Cell / Stretch, pt.Z);

    public static Vector3 Logic2Real(ref Vector3 pt) => pt = Logic2Real(pt);

    public static Vector3 Logic2Real(Vector3 pt) => new(pt.X * Cell, pt.Y * -Cell * Stretch, pt.Z);

    public static Vector2 Logic2Real(IntPoint pt) => new(pt.x * Cell, Stretch * -Cell * pt.y);

    /// <summary>The centre of a cell on the ground.</summary>
    public static Vector3 LogicCenter2Real(IntPoint pt) => new((pt.x + 0.5f) * Cell, 0, (pt.y + 0.5f) * -Cell * Stretch);

    /// <summary>The centre of a cell in the plane of the map.</summary>
    public static Vector2 logicCenter2Real(int x, int y) => new((x + 0.5f) * Cell, (y + 0.5f) * -Cell * Stretch);

    public static IntPoint Real2Logic(Vector2 pt) => new((int)(pt.X / Cell), (int)(pt.Y / -Cell / Stretch));

    public static IntPoint Real2Logic(Vector3 pt) => Real2Logic(new Vector2(pt.X, pt.Y));

    public static int Real2LogicX(float v) => (int)(v / Cell);

    public static int Real2LogicZ(float v) => (int)(v / Cell / Stretch);

    public static float Logic2RealX(float v) => v * Cell;

    public static float Logic2RealZ(float v) => v * -Cell * Stretch;

    public static Vector3 pixel2Logic(Vector3 pt) => new(pt.X / Constants.MapGridWidth, pt.Y / -Constants.MapGridHeight, pt.Z);

    public static int pixel2Logic(int v) => v / Constants.MapGridWidth;

    public static IntPoint pixel2Logic(Vector2 pt) => new((int)(pt.X / Constants.MapGridWidth), (int)(pt.Y / Constants.MapGridHeight));

    public static float pixel2RealX(float v) => v * UnitsPerPixel;

    public static float pixel2RealZ(float v) => Stretch * v * -UnitsPerPixel;

    public static Vector2 pixel2Real(Vector2 pt) => new(pt.X * UnitsPerPixel, pt.Y * Stretch * -UnitsPerPixel);

    public static Vector2 Real2Pixel(Vector2 pt) => new(pt.X * Constants.UnitPixel, pt.Y * -Constants.UnitPixel / Stretch);

    public static int Real2PixelX(float v) => (int)(v * Constants.UnitPixel);

    public static int Real2PixelZ(float v) => (int)(v * Constants.UnitPixel / Stretch);

    public static Vector2 logicCenter2Pixel2(int x, int y) => new((x + 0.5f) * Constants.MapGridWidth, (y + 0.5f) * Constants.MapGridHeight);

    /// <summary>A distance in the world without the stretching.</summary>
    public static float RealDist(Vector2 a, Vector2 b)
    {
        var way = a - b;
        return MathF.Sqrt(way.X * way.X + way.Y * way.Y / Constants.ZScale2);
    }
}
