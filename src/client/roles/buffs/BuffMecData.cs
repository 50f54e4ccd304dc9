namespace zub.model;

/// <summary>What a buff does, with its number.</summary>
public sealed class BuffMecData
{
    public int mecID { get; set; }

    public int param0 { get; set; }
}
