/*
 * Works out the room that a line of items wants and the place of each item, with the same code for
 * rows and columns. Along the line the wishes add up; across it the largest one decides. Place
 * relies on the totals that Measure gave for the same items and axis, because it shares out room
 * in proportion to them. Both read items through MeasureItem, so expanding counts the same in
 * each.
 */
namespace Engine;

/// <summary>The arithmetic of a row or a column.</summary>
public readonly record struct LineRules(bool Vertical, float Spacing, bool ExpandWidth, bool ExpandHeight)
{
    public ItemSize Measure(ILayoutItems items, in Padding padding, int axis)
    {
        float pad = padding.Sum(axis), min = pad, preferred = pad, flexible = 0;
        var along = Along(axis);
        for (var i = 0; i < items.Count; i++)
        {
            var item = MeasureItem(items, i, axis);
            if (along)
            {
                // Each item adds a gap, and the surplus one comes off after the loop: minimums of
                // 30 and 50 with spacing 10 and padding 4 give 4 + 40 + 60 - 10 = 94.
                min += item.Min + item.Margin + Spacing;
                preferred += item.Preferred + item.Margin + Spacing;
                flexible += item.Flexible + item.Margin;
                continue;
            }
            min = MathF.Max(min, item.Min + item.Margin + pad);
            preferred = MathF.Max(preferred, item.Preferred + item.Margin + pad);
            flexible = MathF.Max(flexible, item.Flexible + item.Margin);
        }
        // An empty line has added no gap, so it has none to give back.
        if (along && items.Count > 0)
        {
            min -= Spacing;
            preferred -= Spacing;
        }
        // Keeps the range from minimum to preferred from being negative, which PlaceAlong divides
        // by.
        return new ItemSize(min, MathF.Max(min, preferred), flexible);
    }

    /// <param name="total">What <see cref="Measure"/> answered for the same axis.</param>
    public void Place(ILayoutItems items, in LayoutFrame frame, in ItemSize total, int axis)
    {
        if (Along(axis)) PlaceAlong(items, frame, total, axis);
        else PlaceAcross(items, frame, axis);
    }

    private void PlaceAcross(ILayoutItems items, in LayoutFrame frame, int axis)
    {
        var size = frame.Size[axis];
        var inner = size - frame.Padding.Sum(axis);
        for (var i = 0; i < items.Count; i++)
        {
            var item = MeasureItem(items, i, axis);
            // A flexible item fills the inner room and another stops at its preferred size, but
            // neither goes below its minimum, even if it then sticks out. With 80 inside, minimum
            // 20 and preferred 50, the item gets 50, or 80 if it is flexible.
            var given = MathF.Max(item.Min, MathF.Min(inner, item.Flexible > 0 ? size : item.Preferred));
            items.Place(i, axis, frame.StartOffset(axis, given), given);
        }
    }

    private void PlaceAlong(ILayoutItems items, in LayoutFrame frame, in ItemSize total, int axis)
    {
        var spare = frame.Size[axis] - total.Preferred;
        // The alignment counts only when no item is flexible, since flexible ones use up the spare
        // room. The total includes the padding, which StartOffset adds itself, so it is taken off
        // here.
        var at = total.Flexible == 0 && spare > 0
            ? frame.StartOffset(axis, total.Preferred - frame.Padding.Sum(axis))
            : frame.Padding.Start(axis);
        // All items grow by the same part of their range: a frame of 150 between totals of 100 and
        // 200 gives 0.5, so an item from 20 to 60 gets 40. Equal totals would divide by zero.
        var growth = total.Preferred == total.Min
            ? 0
            : Math.Clamp((frame.Size[axis] - total.Min) / (total.Preferred - total.Min), 0, 1);
        // Room beyond the preferred total is split by flexible size: 60 spare over a total of 3
        // gives 20 for each unit.
        var share = spare > 0 && total.Flexible > 0 ? spare / total.Flexible : 0;
        for (var i = 0; i < items.Count; i++)
        {
            var item = MeasureItem(items, i, axis);
            var size = item.Min + (item.Preferred - item.Min) * growth + item.Flexible * share;
            items.Place(i, axis, at, size);
            at += size + item.Margin + Spacing;
        }
    }

    /// <summary>
    /// Reads as (axis == 1) == Vertical, so it is true for the height of a column and the width of
    /// a row.
    /// </summary>
    private bool Along(int axis) => axis == 1 == Vertical;

    private ItemSize MeasureItem(ILayoutItems items, int index, int axis)
    {
        var item = items.Measure(index, axis);
        var expands = axis == 0 ? ExpandWidth : ExpandHeight;
        // Only raises the value, so an item that asks for more than 1 keeps its larger share.
        return expands && item.Flexible < 1 ? item with { Flexible = 1 } : item;
    }
}
