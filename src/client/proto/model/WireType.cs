namespace ProtoCmd;

/// <summary>How a field's value is laid out; the low three bits of its key.</summary>
internal enum WireType
{
    Varint = 0,
    Fixed64 = 1,
    Length = 2,
    GroupStart = 3,
    GroupEnd = 4,
    Fixed32 = 5,
}
