/*
 * Runs one ImGui frame for all components and keeps the slots that outlast it. DrawFrame hands
 * DrawOne to FrameSteps.Gui; the first component called opens the frame and a bare window over the
 * whole screen, and after the last one the frame is rendered and given to GuiPicture. If none is
 * called, ImGui is left alone. Touched is where controls meet the pointer, and it also fills
 * ToolPlaces, which each pass begins empty.
 */
using System.Numerics;
using ImGuiNET;

namespace Engine;

// One pass a frame over all components that draw tools. The library behind it begins with the first of them.
public static partial class Gui
{
    private static readonly Dictionary<int, GuiSlot> screens = [];
    /// <summary>
    /// The component is part of the key, so two components may both use window 1.
    /// </summary>
    private static readonly Dictionary<(int Component, int Window), GuiSlot> windows = [];

    private static nint library;
    /// <summary>
    /// True from BeginFrame until the pass ends. Outside of that, setting Scale stores the number
    /// and opens no group.
    /// </summary>
    private static bool isDrawing;
    private static int component;

    internal static void DrawFrame()
    {
        ToolPlaces.Clear();
        FrameSteps.Gui(DrawOne);
        if (!isDrawing) return;
        isDrawing = false;
        // Waits until all components had their turn, since any of them may draw the field that is
        // being written in.
        LeaveUnseenField();
        ImGui.End();
        ImGui.Render();
        GuiPicture.Draw(ImGui.GetDrawData());
    }

    internal static void Reset()
    {
        if (library == 0) return;
        ImGui.DestroyContext(library);
        GuiPicture.Reset();
        screens.Clear();
        windows.Clear();
        (library, isDrawing, writing) = (0, false, null);
        ToolPlaces.Clear();
    }

    private static void DrawOne(Component each)
    {
        if (!isDrawing) BeginFrame();
        // Must be set before Scale below, whose setter looks up the screen slot by it.
        component = each.Id;
        (Color, BackColor, TextColor, Enabled) = (Color.White, Color.White, Color.White, true);
        // More than a default: the setter calls BeginScreen, which opens the root group that
        // Current needs.
        Scale = 1;
        try
        {
            each.RunGui();
        }
        finally
        {
            // Also runs after an error, so that clip rectangles and windows left open are closed
            // before the next component draws.
            CloseTo(0);
        }
    }

    private static void BeginFrame()
    {
        if (library == 0) BeginLibrary();
        isDrawing = true;
        var io = ImGui.GetIO();
        io.DisplaySize = new Vector2(Screen.Width, Screen.Height);
        // ImGui demands a time step above zero, even if no time has passed.
        io.DeltaTime = Math.Max(Clock.RealStep, 0.001f);
        // Input counts from the bottom, ImGui from the top: at a height of 1080, 1000 becomes 80.
        io.AddMousePosEvent(Input.Pointer.X, Screen.Height - Input.Pointer.Y);
        // A click shorter than a frame is down but no longer held. Sending the press first keeps
        // it from being lost; ImGui spreads the two events over frames.
        if (Input.Down(0)) io.AddMouseButtonEvent(0, true);
        io.AddMouseButtonEvent(0, Input.Held(0));
        if (Input.Wheel != 0) io.AddMouseWheelEvent(0, Input.Wheel);
        ImGui.NewFrame();
        ImGui.SetNextWindowPos(Vector2.Zero);
        ImGui.SetNextWindowSize(io.DisplaySize);
        // Without the flag a click on the screen's own controls would bring this window in front
        // of the tools' windows.
        ImGui.Begin("screen", Bare | ImGuiWindowFlags.NoBringToFrontOnFocus);
    }

    private static unsafe void BeginLibrary()
    {
        library = ImGui.CreateContext();
        ImGui.SetCurrentContext(library);
        var io = ImGui.GetIO();
        // Keeps ImGui from writing its settings to disk.
        io.NativePtr->IniFilename = null;
        // Promises that the renderer honours vertex offsets, which long draw lists with 16-bit
        // indices need.
        io.BackendFlags |= ImGuiBackendFlags.RendererHasVtxOffset;
        io.Fonts.Flags |= ImFontAtlasFlags.NoBakedLines;
        io.Fonts.AddFontDefault();
        // NewFrame needs a built font atlas, although the texts here come from DrawGlyphs.
        io.Fonts.Build();
        var style = ImGui.GetStyle();
        style.AntiAliasedLinesUseTex = false;
        (style.WindowPadding, style.WindowBorderSize, style.ChildBorderSize, style.WindowMinSize) = (Vector2.Zero, 0, 0, Vector2.One);
        (style.ItemSpacing, style.ScrollbarRounding) = (Vector2.Zero, 4);
        style.Colors[(int)ImGuiCol.ScrollbarBg] = new Vector4(0, 0, 0, 0.25f);
        style.Colors[(int)ImGuiCol.ScrollbarGrab] = new Vector4(0.5f, 0.54f, 0.62f, 0.7f);
    }

    /// <summary>Begins the outermost column of the component whose turn it is: all of the screen.</summary>
    private static void BeginScreen()
    {
        if (!isDrawing) return;
        open.Clear();
        if (!screens.TryGetValue(component, out var slot)) screens[component] = slot = new GuiSlot();
        // In units: 1920 by 1080 pixels at scale 2 are 960 by 540.
        Open(slot, GuiGroupKind.Root, isRow: false, new Rect(0, 0, Screen.Width / Scale, Screen.Height / Scale), Vector2.Zero);
    }

    private static GuiSlot WindowSlot(int id)
    {
        if (!windows.TryGetValue((component, id), out var slot)) windows[(component, id)] = slot = new GuiSlot();
        return slot;
    }

    private static GuiTouch Touched(GuiSlot slot, Rect r)
    {
        // A disabled control reports nothing and adds no place to ToolPlaces.
        if (!Enabled) return default;
        var (min, max) = Pixels(r);
        ImGui.SetCursorScreenPos(min);
        // The button has an empty label, so the slot's number is what tells it from the others.
        ImGui.PushID(slot.Number);
        // ImGui refuses a size of zero. The result is true on release over the button, not on the
        // press.
        var isPressed = ImGui.InvisibleButton("", Vector2.Max(max - min, Vector2.One));
        KeepFromGame(min, max);
        ImGui.PopID();
        // These ask about the last item, so no other item may come between the button and this
        // line.
        return new GuiTouch(ImGui.IsItemHovered(), ImGui.IsItemActivated(), ImGui.IsItemActive(), isPressed);
    }

    /// <summary>As far as its group shows it.</summary>
    private static void KeepFromGame(Vector2 min, Vector2 max)
    {
        var shown = ImGui.GetWindowDrawList();
        (min, max) = (Vector2.Max(min, shown.GetClipRectMin()), Vector2.Min(max, shown.GetClipRectMax()));
        // Parts scrolled out of view leave nothing to add. The rectangle goes back to counting
        // from the bottom: a lower edge at 300 of 1080 becomes 780.
        if (min.X < max.X && min.Y < max.Y) ToolPlaces.Add(new Rect(min.X, Screen.Height - max.Y, max.X - min.X, max.Y - min.Y));
    }
}
