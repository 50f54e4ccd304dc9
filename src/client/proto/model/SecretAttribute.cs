namespace ProtoCmd;

/// <summary>Marks a member that opens an account: it travels as any other, but no inspector or log may show it.</summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class SecretAttribute : Attribute;
