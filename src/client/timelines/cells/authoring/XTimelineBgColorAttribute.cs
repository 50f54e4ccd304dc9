namespace Qelix;

/// <summary>The colour in which authors see a kind of cell or track.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class XTimelineBgColorAttribute(string color, float alpha) : Attribute
{
    public string color { get; } = color;

    public float alpha { get; } = alpha;
}
