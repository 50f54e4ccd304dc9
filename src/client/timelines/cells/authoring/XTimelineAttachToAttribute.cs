namespace Qelix;

/// <summary>Tells authors on which kind of track a kind of cell belongs.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class XTimelineAttachToAttribute(Type type) : Attribute
{
    public Type attachType { get; } = type;
}
