namespace zub.net;

/// <summary>Kind of a received message.</summary>
public enum Opcode : byte
{
    Text = 1,
    Binary = 2,
    Close = 8,
}
