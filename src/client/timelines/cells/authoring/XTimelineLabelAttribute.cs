namespace Qelix;

/// <summary>What authors read beside a field.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class XTimelineLabelAttribute(string name, string tooltip = "") : Attribute
{
    public string name { get; } = name;

    public string tooltip { get; } = tooltip;
}
