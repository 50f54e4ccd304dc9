using System.Reflection;

namespace ProtoCmd;

/// <summary>One member of a record or message: what the codec, the inspector and the scripts' schemas know of it.</summary>
public abstract class Member
{
    private readonly PropertyInfo property;

    private protected Member(PropertyInfo property, int tag, WireType wire)
    {
        this.property = property;
        Tag = tag;
        Key = (uint)tag << 3 | (uint)wire;
    }

    public int Tag { get; }

    public string Name => property.Name;

    /// <summary>uint, int, ulong, double, string, byte[], a record, or a list of uint, int, double or a record.</summary>
    public Type Type => property.PropertyType;

    /// <summary>Whether the value opens an account and must not be shown.</summary>
    public bool IsSecret => property.IsDefined(typeof(SecretAttribute));

    private protected uint Key { get; }

    public object? Get(Record owner) => property.GetValue(owner);

    internal void Set(Record owner, object? value) => property.SetValue(owner, value);

    /// <summary>
    /// The owner always belongs to the class that declares the member, since only its <see cref="RecordType"/> calls
    /// here. The members rely on that and cast without a check, which halves the time of a long list.
    /// </summary>
    internal abstract void Write(Record owner, ref FieldWriter writer);

    internal abstract void Read(Record owner, ref FieldReader reader, WireType wire);

    private protected void RequireLength(WireType wire)
    {
        if (wire != WireType.Length) throw Refuse(wire);
    }

    private protected InvalidDataException Refuse(WireType wire) => new($"{Name} cannot hold what came as {wire}.");
}
