namespace ProtoCmd;

/// <summary>How one kind of number stands on the wire. Other widths are accepted as long as the value fits.</summary>
internal interface INumber<T>
{
    static abstract WireType Wire { get; }

    static abstract void Write(ref FieldWriter writer, T value);

    /// <summary>False when the wire type holds no such number, or the value is out of range.</summary>
    static abstract bool TryRead(ref FieldReader reader, WireType wire, out T value);

    /// <summary>How many numbers a packed run holds.</summary>
    static abstract int Count(ReadOnlySpan<byte> run);
}
