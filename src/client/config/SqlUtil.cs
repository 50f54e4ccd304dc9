using System.Globalization;
using System.Numerics;
using SQLiteWrapper;
using static SQLiteWrapper.SQLiteBase;

namespace zub.config;

/// <summary>
/// Turns cells into typed fields. A text that does not parse or fit gives 0, and so does what is no finite number; a whole
/// number gives as many of its low bits as the field has. Nothing here fails.
/// </summary>
public static class SqlUtil
{
    private const char Separator = '|';

    public static int SafeGetInt(SqlValue val) => Whole<int>(val);

    public static byte SafeGetByte(SqlValue val) => Whole<byte>(val);

    public static short SafeGetShort(SqlValue val) => Whole<short>(val);

    public static uint SafeGetUint(SqlValue val) => Whole<uint>(val);

    public static float SafeGetFloat(SqlValue val) =>
        val.Type == SQLiteDataTypes.FLOAT ? Finite((float)val.Real) : Real<float>(val.Text);

    public static double SafeGetDouble(SqlValue val) =>
        val.Type == SQLiteDataTypes.FLOAT ? Finite(val.Real) : Real<double>(val.Text);

    public static string SafeGetStr(SqlValue val) => val.Text;

    public static int[] SafeGetIntArr(SqlValue val) => List(val, Whole<int>);

    public static float[] SafeGetFloatArr(SqlValue val) => List(val, Real<float>);

    public static double[] SafeGetDoubleArr(SqlValue val) => List(val, Real<double>);

    /// <summary>An empty text gives one empty element.</summary>
    public static string[] SafeGetStringArr(SqlValue val) => val.Text.Split(Separator);

    public static string[] SafeGetStrArr(SqlValue val) => SafeGetStringArr(val);

    private static T Whole<T>(SqlValue val) where T : struct, IBinaryInteger<T> =>
        val.Type == SQLiteDataTypes.INT ? T.CreateTruncating(val.Int) : Whole<T>(val.Text);

    private static T Whole<T>(ReadOnlySpan<char> text) where T : struct, IBinaryInteger<T> =>
        T.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : T.Zero;

    private static T Real<T>(ReadOnlySpan<char> text) where T : struct, IFloatingPoint<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? Finite(value) : T.Zero;

    private static T Finite<T>(T value) where T : struct, IFloatingPoint<T> => T.IsFinite(value) ? value : T.Zero;

    private delegate T Parse<out T>(ReadOnlySpan<char> text);

    private static T[] List<T>(SqlValue val, Parse<T> parse)
    {
        var text = val.Text.AsSpan();
        if (text.IsEmpty) return [];
        var items = new T[text.Count(Separator) + 1];
        var i = 0;
        foreach (var piece in text.Split(Separator)) items[i++] = parse(text[piece]);
        return items;
    }
}
