namespace Qelix;

/// <summary>How authors know a kind of cell or track.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class XTimelineNameAttribute(string name, string tooltip = "") : Attribute
{
    public string name { get; } = name;

    public string tooltip { get; } = tooltip;
}
