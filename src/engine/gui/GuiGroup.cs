using System.Numerics;

namespace Engine;

/// <summary>
/// A row or column under way: where its next control goes. A row can only share its room out when it knows all its
/// controls, so it goes by those of the last frame.
/// </summary>
internal sealed class GuiGroup
{
    private const float Gap = Gui.Gap;

    private readonly List<GuiSlot> slots = [];
    private int taken;

    /// <summary>How far the controls reach along the group, and across it.</summary>
    private float length, thickness;
    private float lastLength, lastThickness;

    public GuiGroupKind Kind { get; private set; }

    public bool IsRow { get; private set; }

    /// <summary>What the controls may fill; a height without end in scroll views.</summary>
    public Rect Room { get; private set; }

    /// <summary>The point from which places within the area or window count.</summary>
    public Vector2 Origin { get; private set; }

    /// <summary>The limits of the whole, which includes a border.</summary>
    public GuiBox Box { get; set; }

    /// <summary>What the border takes on both sides together.</summary>
    public Vector2 Border { get; set; }

    public float Height => Box.HeightFor(Needed.Y + Border.Y);

    /// <summary>What the controls needed in the last frame.</summary>
    public Vector2 Needed { get; private set; }

    public void Begin(GuiGroupKind kind, bool isRow, Rect room, Vector2 origin, float rowHeight = 0)
    {
        (Kind, IsRow, Room, Origin) = (kind, isRow, room, origin);
        (taken, length, thickness) = (0, 0, 0);
        if (rowHeight > 0) lastThickness = rowHeight;
        if (isRow) ShareOut();
    }

    /// <summary>Forgets controls that did not come any more.</summary>
    public void End()
    {
        slots.RemoveRange(taken, slots.Count - taken);
        (lastLength, lastThickness) = (Math.Max(0, length - Gap), thickness);
        if (IsRow)
        {
            var least = -Gap;
            foreach (var slot in slots) least += slot.Least + Gap;
            Needed = new Vector2(Math.Max(0, least), lastThickness);
        }
        else
        {
            var least = 0f;
            foreach (var slot in slots) least = Math.Max(least, slot.Least);
            Needed = new Vector2(least, lastLength);
        }
    }

    public GuiSlot Next()
    {
        if (taken == slots.Count) slots.Add(new GuiSlot());
        return slots[taken++];
    }

    /// <summary>The width of the next control.</summary>
    /// <param name="natural">What its content needs.</param>
    /// <param name="grows">Whether it takes what room there is.</param>
    public float WidthOf(GuiSlot slot, float natural, in GuiBox box, bool grows)
    {
        (slot.Least, slot.Most) = (box.LeastWidth(natural), box.MostWidth(natural, grows));
        slot.Share = slot.Most > slot.Least ? 1 : 0;
        if (!IsRow) return Math.Min(Room.Width, slot.Most);
        return slot.Length >= 0 ? slot.Length : slot.Least;
    }

    /// <summary>Where the next control lies. Rows put it into their middle.</summary>
    public Rect PlaceOf(float width, float height) => IsRow
        ? new Rect(Room.X + length, Room.Y + Math.Max(0, (lastThickness - height) / 2), width, height)
        : new Rect(Room.X, Room.Y + length, width, height);

    public void Advance(float width, float height)
    {
        length += (IsRow ? width : height) + Gap;
        thickness = Math.Max(thickness, IsRow ? height : width);
    }

    public void Space(float n)
    {
        var slot = Next();
        (slot.Least, slot.Most, slot.Share) = (IsRow ? n - Gap : 0, IsRow ? n - Gap : 0, 0);
        length += n;
    }

    /// <summary>Takes all room that the other controls leave.</summary>
    public void Flexible()
    {
        var slot = Next();
        if (IsRow)
        {
            (slot.Least, slot.Most, slot.Share) = (-Gap, float.PositiveInfinity, 1000);
            length += Math.Max(slot.Length, -Gap) + Gap;
            return;
        }
        var others = lastLength - Math.Max(0, slot.Length);
        slot.Length = float.IsFinite(Room.Height) ? Math.Max(0, Room.Height - others) : 0;
        length += slot.Length;
    }

    private void ShareOut()
    {
        var (needed, shares) = (-Gap, 0f);
        foreach (var slot in slots)
        {
            needed += slot.Least + Gap;
            shares += slot.Share;
        }
        var free = Room.Width - needed;
        var gaps = Gap * (slots.Count - 1);
        foreach (var slot in slots)
        {
            slot.Length = free < 0 ? slot.Least * Math.Max(0, Room.Width - gaps) / (needed - gaps)
                : slot.Share > 0 ? Math.Min(slot.Most, slot.Least + free * slot.Share / shares) : slot.Least;
        }
    }
}
