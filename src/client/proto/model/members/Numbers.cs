/*
 * Encodes and decodes the kinds of number that the single and list members take as type arguments.
 * UInt64Number does the shared work: both 32-bit kinds read through it and then check the range,
 * and they count a packed run by it. After a false from TryRead the out value must not be used;
 * the members turn it into an exception.
 */
namespace ProtoCmd;

internal readonly struct UInt64Number : INumber<ulong>
{
    public static WireType Wire => WireType.Varint;

    public static void Write(ref FieldWriter writer, ulong value) => writer.Varint(value);

    public static bool TryRead(ref FieldReader reader, WireType wire, out ulong value)
    {
        // An unsupported wire type consumes nothing from the reader.
        value = wire switch
        {
            WireType.Varint => reader.Varint(),
            WireType.Fixed64 => reader.Fixed64(),
            WireType.Fixed32 => reader.Fixed32(),
            _ => 0,
        };
        return wire is WireType.Varint or WireType.Fixed64 or WireType.Fixed32;
    }

    /// <summary>Every varint ends with its only byte below 0x80.</summary>
    public static int Count(ReadOnlySpan<byte> run)
    {
        var count = 0;
        foreach (var next in run) count += next < 0x80 ? 1 : 0;
        return count;
    }
}

internal readonly struct UInt32Number : INumber<uint>
{
    public static WireType Wire => WireType.Varint;

    public static void Write(ref FieldWriter writer, uint value) => writer.Varint(value);

    public static bool TryRead(ref FieldReader reader, WireType wire, out uint value)
    {
        var known = UInt64Number.TryRead(ref reader, wire, out var wide);
        // The cast drops the high half, so 4294967296 gives 0 here and the range check then
        // returns false.
        value = (uint)wide;
        return known && wide <= uint.MaxValue;
    }

    public static int Count(ReadOnlySpan<byte> run) => UInt64Number.Count(run);
}

/// <summary>Negative values take ten bytes, as 64-bit numbers do. Some peers send them as five.</summary>
internal readonly struct Int32Number : INumber<int>
{
    public static WireType Wire => WireType.Varint;

    public static void Write(ref FieldWriter writer, int value) => writer.Varint((ulong)value);

    public static bool TryRead(ref FieldReader reader, WireType wire, out int value)
    {
        var known = UInt64Number.TryRead(ref reader, wire, out var wide);
        value = (int)wide;
        // -1 arrives as 2^64-1, which equals value once seen as a long, or as 4294967295 in five
        // bytes, which only the second test lets through. Fixed64 is kept out of that test, so
        // 4294967295 is refused there.
        return known && ((long)wide == value || (wire != WireType.Fixed64 && wide <= uint.MaxValue));
    }

    public static int Count(ReadOnlySpan<byte> run) => UInt64Number.Count(run);
}

internal readonly struct DoubleNumber : INumber<double>
{
    public static WireType Wire => WireType.Fixed64;

    public static void Write(ref FieldWriter writer, double value) => writer.Fixed64(BitConverter.DoubleToUInt64Bits(value));

    public static bool TryRead(ref FieldReader reader, WireType wire, out double value)
    {
        value = wire switch
        {
            WireType.Fixed64 => BitConverter.UInt64BitsToDouble(reader.Fixed64()),
            WireType.Fixed32 => BitConverter.UInt32BitsToSingle(reader.Fixed32()),
            _ => 0,
        };
        return wire is WireType.Fixed64 or WireType.Fixed32;
    }

    /// <summary>
    /// Each double takes 8 bytes, so a run of 24 holds 3.
    /// </summary>
    public static int Count(ReadOnlySpan<byte> run) => run.Length / sizeof(double);
}
