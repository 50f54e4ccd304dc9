namespace Engine;

/// <summary>The container fills this member when it makes or injects the object.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InjectAttribute : Attribute;
