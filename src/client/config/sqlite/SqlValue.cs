using System.Globalization;
using static SQLiteWrapper.SQLiteBase;

namespace SQLiteWrapper;

/// <summary>One cell as it is read or bound: a whole number, a real or a text, and null for an empty blob.</summary>
public readonly struct SqlValue
{
    private readonly long number;
    private readonly string? text;

    public SqlValue(long number)
    {
        Type = SQLiteDataTypes.INT;
        this.number = number;
    }

    public SqlValue(double real)
    {
        Type = SQLiteDataTypes.FLOAT;
        number = BitConverter.DoubleToInt64Bits(real);
    }

    public SqlValue(string? text)
    {
        Type = SQLiteDataTypes.TEXT;
        this.text = text;
    }

    public SQLiteDataTypes Type { get; }

    /// <summary>The whole number; other kinds give 0.</summary>
    public long Int => Type == SQLiteDataTypes.INT ? number : 0;

    /// <summary>The real; other kinds give 0.</summary>
    public double Real => Type == SQLiteDataTypes.FLOAT ? BitConverter.Int64BitsToDouble(number) : 0;

    /// <summary>Decimal digits, a real with at most 15 significant digits, or the text, empty for null.</summary>
    public string Text => Type switch
    {
        SQLiteDataTypes.INT => number.ToString(CultureInfo.InvariantCulture),
        SQLiteDataTypes.FLOAT => Real.ToString("G15", CultureInfo.InvariantCulture),
        _ => text ?? "",
    };

    public static implicit operator SqlValue(int value) => new(value);

    public static implicit operator SqlValue(long value) => new(value);

    public static implicit operator SqlValue(double value) => new(value);

    public static implicit operator SqlValue(string? value) => new(value);
}
