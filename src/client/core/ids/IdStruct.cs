namespace Qelix;

/// <summary>The parts of a 64-bit id: seconds since 2020 (30 bits), process number (18 bits), counter (16 bits).</summary>
public record struct IdStruct(uint Time, int Process, ushort Value)
{
    public IdStruct(long id)
        : this((uint)((ulong)id >> 34), (int)(id >> 16) & IdGenerater.Mask18bit, (ushort)id)
    {
    }

    public readonly long ToLong() => (long)Time << 34 | (long)Process << 16 | Value;

    public override readonly string ToString() => $"process: {Process}, time: {Time}, value: {Value}";
}
