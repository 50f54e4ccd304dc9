using System.Numerics;
using ImGuiNET;

namespace Engine;

// Controls that hold others.
public static partial class Gui
{
    /// <summary>Units between two controls.</summary>
    public const float Gap = 3;

    private const float TitleHeight = 20;
    private const float BarWidth = 9;
    private const ImGuiWindowFlags Bare = ImGuiWindowFlags.NoDecoration | ImGuiWindowFlags.NoMove | ImGuiWindowFlags.NoSavedSettings
        | ImGuiWindowFlags.NoBackground | ImGuiWindowFlags.NoNav | ImGuiWindowFlags.NoScrollWithMouse;

    private static readonly Stack<GuiGroup> open = new();

    private static GuiGroup Current => open.Peek();

    /// <summary>Controls side by side.</summary>
    public static Scope Row(GuiBox box = default, GuiStyle? style = null) => Flow(isRow: true, box, style);

    /// <summary>Controls one below the other.</summary>
    public static Scope Column(GuiBox box = default, GuiStyle? style = null) => Flow(isRow: false, box, style);

    /// <summary>A column at a place of its own, counted from the window around it.</summary>
    public static Scope Area(Rect r, GuiStyle? style = null)
    {
        var slot = Current.Next();
        var outside = Moved(r);
        if (style != null) DrawBox(outside, style, style.Fill);
        var (min, max) = Pixels(outside);
        ImGui.PushClipRect(min, max, true);
        return Open(slot, GuiGroupKind.Area, isRow: false, Inside(outside, style), outside.Min);
    }

    /// <summary>A column that may be longer than its room. Without a height it fills the rest of its column.</summary>
    /// <param name="at">How far it is scrolled; may be changed to scroll it.</param>
    public static Scope Scroll(ref Vector2 at, GuiBox box = default, GuiStyle? style = null)
    {
        var (parent, slot) = (Current, Current.Next());
        var outside = Take(slot, new Vector2(40, float.PositiveInfinity), box, grows: true);
        if (float.IsInfinity(outside.Height)) outside.Height = Math.Max(1, parent.Room.Max.Y - outside.Y);
        if (style != null) DrawBox(outside, style, style.Fill);

        var (min, max) = Pixels(outside);
        ImGui.SetCursorScreenPos(min);
        ImGui.PushStyleVar(ImGuiStyleVar.ScrollbarSize, BarWidth * Scale);
        ImGui.BeginChild((uint)slot.Number, Vector2.Max(max - min, Vector2.One), false, ImGuiWindowFlags.NoBackground | ImGuiWindowFlags.NoNav);
        ImGui.PopStyleVar();
        if (at != slot.ScrolledTo) ImGui.SetScrollY(at.Y * Scale);
        slot.ScrolledTo = at = new Vector2(0, ImGui.GetScrollY() / Scale);

        var hasBar = ImGui.GetScrollMaxY() > 0;
        var room = Inside(outside with { Y = outside.Y - at.Y, Width = outside.Width - (hasBar ? BarWidth + 2 : 0), Height = float.PositiveInfinity }, style);
        return Open(slot, GuiGroupKind.Scroll, isRow: false, room, parent.Origin);
    }

    /// <summary>A window with a title; inside, places count from its top left. Gives its place back, which the player may have changed.</summary>
    /// <param name="dragStrip">The part by which it can be moved; none = not at all.</param>
    public static Rect Window(int id, Rect r, string title, Action<int> content, Rect dragStrip = default)
    {
        var slot = WindowSlot(id);
        var (min, max) = Pixels(r);
        ImGui.SetNextWindowPos(min);
        ImGui.SetNextWindowSize(Vector2.Max(max - min, Vector2.One));
        ImGui.Begin(slot.Name, Bare);
        var style = GuiStyle.Of("window");
        DrawBox(r, style, style.Fill);
        var inside = Inside(r, style);
        using (Open(slot, GuiGroupKind.Window, isRow: false, inside with { Y = r.Y + TitleHeight, Height = inside.Max.Y - r.Y - TitleHeight }, r.Min))
        {
            var heading = Current.Next();
            DrawText(heading, title, style, r with { Height = TitleHeight });
            content(id);
            if (dragStrip.Width > 0 && Touched(heading, Moved(dragStrip)).IsHeld) r = KeptOnScreen(r, ImGui.GetIO().MouseDelta / Scale);
        }
        return r;
    }

    public static void Space(float n) => Current.Space(n);

    /// <summary>Takes all room that the other controls of the group leave.</summary>
    public static void Flexible() => Current.Flexible();

    private static Scope Flow(bool isRow, in GuiBox box, GuiStyle? style)
    {
        var (parent, slot) = (Current, Current.Next());
        var group = slot.Group;
        (group.Box, group.Border) = (box, (style?.Padding ?? Vector2.Zero) * 2);
        var outside = box.Place is { } place ? Moved(place) : parent.PlaceOf(parent.WidthOf(slot, group.Needed.X + group.Border.X, box, grows: true), group.Height);
        if (style != null) DrawBox(outside, style, style.Fill);

        var room = Inside(outside, style);
        if (!isRow && box is { Place: null, Height: 0 }) room.Height = parent.IsRow ? parent.Room.Height : parent.Room.Max.Y - room.Y;
        return Open(slot, GuiGroupKind.Flow, isRow, room, parent.Origin, isRow ? box.Height - group.Border.Y : 0);
    }

    private static Scope Open(GuiSlot slot, GuiGroupKind kind, bool isRow, Rect room, Vector2 origin, float rowHeight = 0)
    {
        slot.Group.Begin(kind, isRow, room, origin, rowHeight);
        open.Push(slot.Group);
        return new Scope(open.Count);
    }

    /// <summary>Ends groups from the innermost on, also those that an error left open.</summary>
    private static void CloseTo(int depth)
    {
        while (open.Count > depth)
        {
            var group = open.Pop();
            group.End();
            switch (group.Kind)
            {
                case GuiGroupKind.Flow when group.Box.Place == null:
                    Current.Advance(group.Room.Width + group.Border.X, group.Height);
                    break;
                case GuiGroupKind.Area:
                    ImGui.PopClipRect();
                    break;
                case GuiGroupKind.Scroll:
                    ImGui.SetCursorScreenPos(new Vector2(group.Room.X, group.Room.Y + group.Needed.Y) * Scale);
                    ImGui.Dummy(Vector2.One);
                    ImGui.EndChild();
                    break;
                case GuiGroupKind.Window:
                    ImGui.End();
                    break;
            }
        }
    }

    private static Rect Inside(Rect outside, GuiStyle? style)
    {
        var padding = style?.Padding ?? Vector2.Zero;
        return new Rect(outside.X + padding.X, outside.Y + padding.Y, outside.Width - 2 * padding.X, outside.Height - 2 * padding.Y);
    }

    /// <summary>From a place in the current window or area to one on the screen.</summary>
    private static Rect Moved(Rect r) => r with { X = r.X + Current.Origin.X, Y = r.Y + Current.Origin.Y };

    /// <summary>A window never leaves the screen so far that its title cannot be reached.</summary>
    private static Rect KeptOnScreen(Rect r, Vector2 moved)
    {
        var screen = new Vector2(Screen.Width, Screen.Height) / Scale;
        r.X = Math.Clamp(r.X + moved.X, TitleHeight * 2 - r.Width, screen.X - TitleHeight * 2);
        r.Y = Math.Clamp(r.Y + moved.Y, 0, screen.Y - TitleHeight);
        return r;
    }

    /// <summary>A group under way; it ends when this is disposed.</summary>
    public readonly struct Scope : IDisposable
    {
        private readonly int depth;

        internal Scope(int depth) => this.depth = depth;

        public void Dispose() => CloseTo(depth - 1);
    }
}
