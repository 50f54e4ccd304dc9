namespace ProtoCmd;

/// <summary>Gives a member its field number in the encoded record.</summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class TagAttribute(int tag) : Attribute
{
    public int Tag => tag;
}
