/*
 * Checks the immediate-mode interface by drawing controls and feeding it pointer and keys. Each
 * test puts its drawing into the static draw, which a Drawer component made by the constructor
 * calls from WhenGui. Click then plays a press over several frames, and the test compares what the
 * controls returned or changed. Since draw outlasts a test, each one must set its own before the
 * first click.
 */
using System.Numerics;

namespace Engine.Tests.gui;

/// <summary>The developers' interface, pressed and written in by the player.</summary>
public sealed class GuiControlTests : EngineTest
{
    private static Action draw = () => { };

    /// <summary>
    /// The lambda reads the field at each call; passing draw itself would fix the empty action it
    /// holds at this moment.
    /// </summary>
    public GuiControlTests() => Add(() => draw());

    [Fact]
    public void Equal_buttons_of_a_list_are_different_and_may_shorten_it()
    {
        List<string> left = ["first", "second", "third"];
        draw = () =>
        {
            using var area = Gui.Area(new Rect(100, 100, 200, 300));
            for (var i = 0; i < left.Count; i++)
            {
                using var row = Gui.Row(new GuiBox { Height = 30 });
                Gui.Label(left[i]);
                // The list shrinks while it is being drawn, so this pass skips the entry that
                // moved up and draws a row fewer than the one before.
                if (Gui.Button("remove", new GuiBox { Width = 80 })) left.RemoveAt(i);
            }
        };
        // Rows of 30 from 100 down put 145 in the second row, and the button takes the right 80 of
        // the area, 220 to 300. After the first click "third" has moved there; the last click
        // finds no row.
        Click(260, 145);
        Assert.Equal(["first", "third"], left);
        Click(260, 145);
        Click(260, 145);
        Assert.Equal(["first"], left);
        Assert.Empty(Complaints);
    }

    [Theory]
    [InlineData(true, 290, 15)]
    [InlineData(false, 20, 285)]
    public void What_follows_flexible_room_lies_at_the_end(bool isRow, float x, float y)
    {
        var pressed = 0;
        draw = () =>
        {
            using var group = isRow ? Gui.Row(new Rect(0, 0, 300, 30)) : Gui.Area(new Rect(0, 0, 300, 300));
            Gui.Label("first", new GuiBox { Width = 60 });
            Gui.Flexible();
            if (Gui.Button("last", new GuiBox { Width = 40, Height = 30 })) pressed++;
        };
        // The flexible room pushes the button to the end: in the row to 260 to 300, in the column
        // to 270 to 300.
        Click(x, y);
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void Only_the_field_that_was_pressed_takes_what_is_written_until_the_next_press()
    {
        var (name, note) = ("按钮", "");
        draw = () =>
        {
            name = Gui.TextField(name, 4, new Rect(0, 0, 200, 30));
            note = Gui.TextField(note, 0, new Rect(0, 40, 200, 30));
        };
        // Pressed near the right end of the field, behind the text, so what is typed is appended.
        // Two of the four letters allowed are taken, hence the y is dropped.
        Click(190, 15);
        InputFeed.Typed("x钮y");
        Runner.Tick();
        Assert.Equal(("按钮x钮", "", true), (name, note, Gui.IsWriting));

        Click(300, 300);
        InputFeed.Typed("lost");
        Runner.Tick();
        Assert.Equal(("按钮x钮", "", false), (name, note, Gui.IsWriting));
    }

    [Fact]
    public void A_press_on_a_tool_does_not_reach_the_game_below()
    {
        var (tool, game, at) = (0, 0, Vector2.Zero);
        var events = new SceneObject("events").Add<EventSystem>();
        var canvas = new SceneObject("canvas", rect: true).Add<Canvas>();
        canvas.Object.Add<UiRaycaster>();
        var below = new SceneObject("below", canvas.Transform, rect: true);
        below.Rect!.sizeDelta = new Vector2(Screen.Width, Screen.Height);
        below.Add<Image>();
        below.Add<Button>().Clicked.Add(() => game++);
        draw = () =>
        {
            using var scroll = Gui.Scroll(ref at, new Rect(0, 0, 100, 50));
            for (var i = 0; i < 3; i++) tool += Gui.Button("tool", new GuiBox { Height = 40 }) ? 1 : 0;
        };
        Click(50, 20);
        Assert.Equal((1, 0, true), (tool, game, events.IsOverUi()));
        // Where the list's second row would go on.
        Click(50, 70);
        Assert.Equal((1, 1), (tool, game));
    }

    [Fact]
    public void An_error_within_a_window_leaves_the_other_tools_alone()
    {
        var pressed = 0;
        draw = () => Gui.Window(1, new Rect(0, 0, 200, 200), "broken", _ =>
        {
            var at = Vector2.Zero;
            using var scroll = Gui.Scroll(ref at);
            Gui.Label("before");
            throw new InvalidOperationException("unreadable");
        });
        // Drawn by a component of its own, so it is reached only if the error stays within the
        // window and the scroll area left open there does not upset what follows.
        Add(() => pressed += Gui.Button("other", new Rect(300, 0, 100, 30)) ? 1 : 0);
        Click(350, 15);
        Assert.Equal(1, pressed);
        Assert.All(Complaints, complaint => Assert.Contains("unreadable", complaint));
    }

    [Fact]
    public void Boxes_and_texts_are_one_draw_call_and_steady_controls_make_no_garbage()
    {
        var (rows, at, written) = (1, Vector2.Zero, "writing 钮");
        draw = () =>
        {
            Gui.Scale = 2;
            Gui.Window(1, new Rect(10, 10, 300, 400), "steady", _ => { });
            using var scroll = Gui.Scroll(ref at, new Rect(10, 420, 300, 200));
            for (var i = 0; i < rows; i++)
            {
                using var row = Gui.Row(style: GuiStyle.Of("box"));
                Gui.Label("<color=red>row</color>");
                written = Gui.TextField(written, 0);
                Gui.Button("press");
            }
        };
        // At a scale of 2 this is (150, 435), in the text field of the first row. The field keeps
        // the focus, so writing is measured too.
        Click(300, 870);
        // Looking at keys takes some of it as long as the build is not optimised.
        var one = Garbage.Of(static () => Runner.Ticks(20));
        rows = 100;
        // A hundred rows must allocate as much as one, so whatever is left does not grow with the
        // controls.
        Assert.Equal((one, 1, true), (Garbage.Of(static () => Runner.Ticks(20)), Painter.DrawCalls, Gui.IsWriting));
    }

    private static void Add(Action draw) => new SceneObject("tools").Add<Drawer>().Draw = draw;

    private static void Click(float x, float y)
    {
        // A first frame lays the controls out before the pointer comes. Press and release get a
        // frame each, so the controls see both. InputFeed counts y from below, the tests from
        // above.
        Runner.Tick();
        InputFeed.PointerAt(x, Screen.Height - y);
        Runner.Tick();
        InputFeed.ButtonDown(0);
        Runner.Tick();
        InputFeed.ButtonUp(0);
        Runner.Ticks(2);
    }

    private sealed class Drawer : Component
    {
        /// <summary>
        /// Does nothing until set, as Add returns the component before its action is assigned.
        /// </summary>
        public Action Draw { get; set; } = () => { };

        protected override void WhenGui() => Draw();
    }
}
