using Engine;

namespace uiext;

/// <summary>The place of a list's entry. Only entries in view have an object; it is bound here and follows the place.</summary>
public sealed class VirtualChild
{
    public RectTransform? rect { get; set; }

    /// <summary>From the group's left edge.</summary>
    public float x { get; private set; }

    /// <summary>Down from the group's top edge.</summary>
    public float y { get; private set; }

    public float width { get; private set; }

    public float height { get; private set; }

    public float minWidth { get; set; }

    public float minHeight { get; set; }

    public float preferredWidth { get; set; }

    public float preferredHeight { get; set; }

    public float flexibleWidth { get; set; }

    public float flexibleHeight { get; set; }

    /// <summary>What the entry wishes. It keeps the wishes of its last object.</summary>
    public ItemSize Measure(int axis)
    {
        if (rect.Alive())
        {
            var (min, preferred, flexible) = (Layout.Min(rect, axis), Layout.Preferred(rect, axis), Layout.Flexible(rect, axis));
            if (axis == 0) (minWidth, preferredWidth, flexibleWidth) = (min, preferred, flexible);
            else (minHeight, preferredHeight, flexibleHeight) = (min, preferred, flexible);
        }
        return axis == 0
            ? new ItemSize(minWidth, Math.Max(minWidth, preferredWidth), flexibleWidth)
            : new ItemSize(minHeight, Math.Max(minHeight, preferredHeight), flexibleHeight);
    }

    public void Place(int axis, float at, float size)
    {
        if (axis == 0) (x, width) = (at, size);
        else (y, height) = (at, size);
        if (rect.Alive()) rect.SetInset(axis == 0 ? Edge.Left : Edge.Top, at, size);
    }

    /// <summary>Puts the bound object where the last layout put the entry.</summary>
    public void PlaceObject()
    {
        Place(0, x, width);
        Place(1, y, height);
    }

    public void Clear()
    {
        rect = null;
        x = y = width = height = 0;
        minWidth = minHeight = preferredWidth = preferredHeight = flexibleWidth = flexibleHeight = 0;
    }
}
