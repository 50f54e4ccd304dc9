/*
 * Answers what size a rectangle wants along an axis by putting one question to the layout elements
 * of its object. Groups measure their children this way and SizeFitter its own object, so the
 * elements must have calculated their input for that axis before.
 */
namespace Engine;

public static partial class Layout
{
    /// <summary>
    /// The axis is the index in these three tables: 0 asks for the width, 1 for the height.
    /// </summary>
    private static readonly Func<ILayoutElement, float>[] Mins = [e => e.minWidth, e => e.minHeight];
    private static readonly Func<ILayoutElement, float>[] Preferreds = [e => e.preferredWidth, e => e.preferredHeight];
    private static readonly Func<ILayoutElement, float>[] Flexibles = [e => e.flexibleWidth, e => e.flexibleHeight];

    public static float Min(RectTransform r, int axis) => Ask(r, Mins[axis]);

    /// <summary>
    /// The two answers may come from different elements, so the larger one is taken to keep the
    /// preferred size from falling below the minimum.
    /// </summary>
    public static float Preferred(RectTransform r, int axis) => MathF.Max(Ask(r, Mins[axis]), Ask(r, Preferreds[axis]));

    public static float Flexible(RectTransform r, int axis) => Ask(r, Flexibles[axis]);

    internal static ItemSize Measure(RectTransform r, int axis) =>
        new(Min(r, axis), Preferred(r, axis), Flexible(r, axis));

    /// <summary>The answer of the highest priority, the larger one on a tie, 0 when nobody answers.</summary>
    private static float Ask(RectTransform r, Func<ILayoutElement, float> question)
    {
        using var elements = Components<ILayoutElement>.Of(r.Object);
        var answer = 0f;
        var priority = int.MinValue;
        foreach (var element in elements.List)
        {
            if (element.layoutPriority < priority) continue;
            var size = question(element);
            // A negative size is passed over without raising the priority, so a lower one can
            // still answer: 80 at priority 0 stands against -1 at priority 1, but loses to 50 at
            // priority 1.
            if (size < 0 || (element.layoutPriority == priority && size <= answer)) continue;
            answer = size;
            priority = element.layoutPriority;
        }
        return answer;
    }
}
