/*
 * Maps each supported struct type to a pair of functions, one building it from floats and one
 * taking it apart. The static constructor fills the table once and it is only read afterwards.
 * Both functions of a pair must keep the same order, since a row carries no names.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>The small values that JSON holds as a row of numbers.</summary>
internal static class NumberRows
{
    private static readonly Dictionary<Type, (Func<float[], object> Make, Func<object, float[]> Split)> kinds = [];

    static NumberRows()
    {
        Add<Vector2>(r => new(r[0], r[1]), v => [v.X, v.Y]);
        Add<Vector3>(r => new(r[0], r[1], r[2]), v => [v.X, v.Y, v.Z]);
        Add<Vector4>(r => new(r[0], r[1], r[2], r[3]), v => [v.X, v.Y, v.Z, v.W]);
        Add<Quaternion>(r => new(r[0], r[1], r[2], r[3]), v => [v.X, v.Y, v.Z, v.W]);
        Add<Color>(r => new(r[0], r[1], r[2], r[3]), v => [v.R, v.G, v.B, v.A]);
        // The casts drop fractions: 200.7 becomes 200.
        Add<Color32>(r => new((byte)r[0], (byte)r[1], (byte)r[2], (byte)r[3]), v => [v.R, v.G, v.B, v.A]);
        Add<Rect>(r => new(r[0], r[1], r[2], r[3]), v => [v.X, v.Y, v.Width, v.Height]);
        // The order is left, right, top, bottom, unlike a sprite's Border.
        Add<Padding>(r => new((int)r[0], (int)r[1], (int)r[2], (int)r[3]), v => [v.Left, v.Right, v.Top, v.Bottom]);
        Add<CurveKey>(r => new(r[0], r[1], r[2], r[3]), v => [v.Time, v.Value, v.In, v.Out]);
    }

    public static bool Has(Type type) => kinds.ContainsKey(type);

    /// <summary>
    /// Ask Has first: an unregistered type throws, as does a row that is too short. Numbers beyond
    /// those needed are ignored.
    /// </summary>
    public static object Make(Type type, JsonElement row) => kinds[type].Make([.. row.EnumerateArray().Select(number => number.GetSingle())]);

    public static float[] Split(object value) => kinds[value.GetType()].Split(value);

    /// <summary>
    /// Wraps the typed functions so that all kinds fit one table, boxing the struct on the way.
    /// </summary>
    private static void Add<T>(Func<float[], T> make, Func<T, float[]> split) where T : struct =>
        kinds.Add(typeof(T), (row => make(row), value => split((T)value)));
}
