/*
 * Exercises toggles, sliders, buttons and input fields through their public members and through
 * simulated clicks, letters and keys. Listeners write what they hear into calls, so that one
 * joined string shows both the number and the order of the notifications. Field builds a ready
 * input field with a limit of 6, and Click, Type and Press feed input and run the frames that
 * handle it. Where several inputs must fall into one frame, a test feeds InputFeed and Injector
 * itself and ticks afterwards.
 */
using Engine.Tests.scene;

namespace Engine.Tests.ui;

[Collection("engine")]
public sealed class WidgetTests : UiFixture
{
    /// <summary>
    /// Starts empty for each test, since xUnit makes a new instance of the class for each.
    /// </summary>
    private readonly List<string> calls = [];

    [Fact]
    public void The_chosen_toggle_speaks_after_those_that_it_switched_off()
    {
        var group = new SceneObject("group").Add<ToggleGroup>();
        var toggles = new[] { "a", "b", "c" }.Select(name =>
        {
            var toggle = Box(name, 0, 0, 10, 10).Object.Add<Toggle>();
            toggle.Group = group;
            toggle.Changed.Add(on => calls.Add($"{name}:{(on ? "on" : "off")}"));
            return toggle;
        }).ToArray();

        toggles[0].On = true;
        toggles[1].On = true;
        // Neither of these two lines is heard: the first changes nothing, and the second is
        // refused because the group may not be empty.
        toggles[1].On = true;
        toggles[1].On = false;
        Assert.Equal("a:on a:off b:on", string.Join(' ', calls));
        Assert.True(toggles[1].On);

        group.MayBeEmpty = true;
        toggles[1].On = false;
        Assert.False(toggles[1].On);
    }

    [Fact]
    public void A_toggle_that_a_parent_put_into_its_group_leaves_it_when_it_is_hidden()
    {
        var group = new SceneObject("group").Add<ToggleGroup>();
        var tabs = Box("tabs", 0, 0, 100, 10).Object;
        // The tabs are off while they are built, so the handler hands out the group during their
        // activation, when both toggles are already there.
        tabs.SetActive(false);
        tabs.Add<Probe>();
        var (hidden, chosen) = (Box("a", 0, 0, 10, 10, tabs.Transform).Object.Add<Toggle>(), Box("b", 20, 0, 10, 10, tabs.Transform).Object.Add<Toggle>());
        Probe.On("tabsE", _ => hidden.Group = chosen.Group = group);
        tabs.SetActive(true);

        hidden.On = true;
        hidden.Object.SetActive(false);
        // The hidden toggle has left the group, so it stays on beside the chosen one. Shown again,
        // it rejoins while on and switches the other off.
        chosen.On = true;
        Assert.True(hidden.On);
        hidden.Object.SetActive(true);
        Assert.False(chosen.On);
        Probe.Reset();
    }

    [Fact]
    public void A_slider_has_its_new_value_before_its_bar_changes()
    {
        var slider = Box("slider", 0, 0, 200, 20).Object.Add<Slider>();
        var fill = Box("fill", 0, 0, 0, 20, slider.Transform);
        var seen = fill.Object.Add<SizeProbe>();
        seen.Slider = slider;
        slider.FillRect = fill;
        slider.Changed.Add(value => calls.Add($"{value}"));

        slider.Max = 10;
        // The repeated 5 is not announced, and 20 is cut to the maximum of 10. If the bar changed
        // before the value, the probe would meet 0 and then 5 instead of 5 and 10.
        slider.Value = 5;
        slider.Value = 5;
        slider.Value = 20;
        Assert.Equal("5 10", string.Join(' ', calls));
        Assert.Equal([5f, 10f], seen.Values);
        Assert.Equal(200, fill.Rect.Width);
    }

    [Fact]
    public void A_field_takes_what_is_typed_up_to_its_limit_and_leaves_the_selection_alone()
    {
        var selected = new SceneObject("selected");
        EventSystem.Current!.Select(selected);
        var field = Field();
        field.Changed.Add(text => calls.Add(text));
        field.Ended.Add(text => calls.Add(text + "!"));
        Click(50, 20);
        Assert.True(field.IsWriting);
        // The line break is dropped. The emoji takes two UTF-16 units, so the text has 5 of its 6
        // after this, "y" fills the last, and "z" is refused.
        Type("灯塔\n👍x");
        Type("yz");
        Assert.Equal("灯塔👍xy", field.text);

        Press(Key.Home);
        // Two steps to the right put the caret before the emoji, and Delete then removes both of
        // its halves at once.
        Press(Key.Right);
        Press(Key.Right);
        Press(Key.Delete);
        Assert.Equal("灯塔xy", field.text);

        Press(Key.Enter);
        Type("more");
        Assert.Equal("灯塔👍x 灯塔👍xy 灯塔xy 灯塔xy!", string.Join(' ', calls));
        Assert.False(field.IsWriting);
    }

    [Fact]
    public void Marked_text_is_copied_cut_and_replaced()
    {
        var field = Field();
        field.text = "lamp";
        Click(50, 20);
        InputFeed.KeyDown(Key.LeftControl);
        Press(Key.A);
        Press(Key.X);
        Assert.Equal("", field.text);
        Press(Key.V);
        // The second paste has room for two more letters under the limit of 6, which makes
        // "lampla".
        Press(Key.V);
        InputFeed.KeyUp(Key.LeftControl);
        Runner.Tick();
        Assert.Equal("lampla", field.text);

        Click(700, 500);
        Assert.False(field.IsWriting);
    }

    [Fact]
    public void A_copied_widget_calls_what_a_template_wired_and_forgets_the_listeners()
    {
        var button = Box("button", 0, 0, 10, 10).Object.Add<Button>();
        var slider = Box("slider", 0, 0, 10, 10, button.Transform).Object.Add<Slider>();
        // The call names the property's setter and holds its argument as text. In the copy the
        // target becomes the copied slider, so the first slider stays at 0.
        button.Clicked.Wired = [new WiredCall { Target = slider, Method = "set_Value", Value = "0.5" }];
        button.Clicked.Add(() => calls.Add("listener"));

        var copy = button.Object.Copy(Root.Transform);
        copy.Get<Button>()!.Press();
        Assert.Empty(calls);
        Assert.Equal(0, slider.Value);
        Assert.Equal(0.5f, copy.GetDown<Slider>()!.Value);
    }

    private InputField Field()
    {
        var back = Box("field", 0, 0, 200, 40);
        back.Object.Add<Image>();
        var display = Box("text", 0, 0, 200, 40, back).Object.Add<UiText>();
        // Keeps the text out of the pointer's way, so that a press goes to the field behind it.
        display.TakesPointer = false;
        var field = back.Object.Add<InputField>();
        (field.Display, field.Limit) = (display, 6);
        Runner.Ticks(2);
        return field;
    }

    /// <summary>
    /// In order: "ab" loses "b", "c" makes "ac", the caret steps before "c", and "d" lands there.
    /// If the letters went ahead of the keys, the result would be "abc".
    /// </summary>
    [Fact]
    public void Keys_and_letters_of_one_frame_count_in_their_order()
    {
        var field = Field();
        field.Begin();
        Type("ab");
        Injector.Press(Key.Backspace);
        InputFeed.Typed("c");
        Injector.Press(Key.Left);
        InputFeed.Typed("d");
        Runner.Ticks(6);
        Assert.Equal("adc", field.text);
    }

    [Fact]
    public void A_press_behind_an_emoji_writes_on_behind_it()
    {
        var field = Field();
        field.text = "👍";
        // The press is far to the right of the emoji, so the caret must land behind both UTF-16
        // halves and not between them.
        Click(150, 20);
        Type("x");
        Assert.Equal("👍x", field.text);
    }

    [Theory]
    [InlineData("a❤\uFE0F", "a")]
    [InlineData("a👍🏽", "a")]
    [InlineData("👨‍👩‍👧", "")]
    [InlineData("a\u0301b", "a\u0301")]
    public void Backspace_takes_away_what_reads_as_one_character(string text, string left)
    {
        var field = Field();
        // Zero lifts the field's own limit; the family emoji has 8 UTF-16 units and would not fit
        // into 6.
        field.Limit = 0;
        field.text = text;
        field.Begin();
        Press(Key.Backspace);
        Assert.Equal(left, field.text);
    }

    [Theory]
    [InlineData(Key.Home, Key.Backspace)]
    [InlineData(Key.End, Key.Delete)]
    public void Nothing_is_taken_away_beyond_the_ends_of_a_text(Key end, Key erases)
    {
        var field = Field();
        field.text = "ab";
        field.Begin();
        Press(end);
        Press(erases);
        Assert.Equal("ab", field.text);
    }

    [Fact]
    public void A_field_that_is_locked_while_the_player_writes_takes_nothing_until_it_is_free_again()
    {
        var field = Field();
        field.Begin();
        Type("a");
        field.Interactable = false;
        // What is typed during the lock is lost, not kept for later, yet writing goes on
        // afterwards without a new Begin.
        Type("b");
        field.Interactable = true;
        Type("c");
        Assert.Equal("ac", field.text);
    }

    [Fact]
    public void The_caret_stays_when_a_listener_writes_back_what_it_heard()
    {
        var field = Field();
        field.text = "ab";
        // If writing the text back sent the caret to the end, "y" would land there and give
        // "xaby".
        field.Changed.Add(text => field.text = text);
        field.Begin();
        Press(Key.Home);
        Type("x");
        Type("y");
        Assert.Equal("xyab", field.text);
    }

    [Fact]
    public void A_field_without_a_limit_of_its_own_takes_no_more_than_it_can_show_at_once()
    {
        var field = Field();
        field.Limit = 0;
        field.Begin();
        App.Clipboard = new string('a', 300_000);
        InputFeed.KeyDown(Key.LeftControl);
        Injector.Press(Key.V);
        InputFeed.KeyUp(Key.LeftControl);
        Runner.Ticks(3);
        // The lower bound shows that the paste is shortened and not refused.
        Assert.InRange(field.text.Length, 1, 10_000);
    }

    [Fact]
    public void A_text_written_after_a_long_one_shows_from_its_start()
    {
        var field = Field();
        var line = (RectTransform)field.Display!.Transform;
        (field.Limit, field.Display.Wraps) = (0, false);
        field.Begin();
        Type("a name that is longer than the room of its field");
        // The line has moved left to keep the caret in sight. Setting a new text must undo this at
        // once, as no frame runs before the last check.
        Assert.True(line.anchoredPosition.X < 0);
        field.Finish();
        field.text = "Ada";
        Assert.Equal(0, line.anchoredPosition.X);
    }

    [Fact]
    public void A_shortcut_counts_even_if_all_its_keys_are_up_again_within_a_frame()
    {
        var field = Field();
        field.Begin();
        App.Clipboard = "ab";
        // Ctrl is up again before the frame runs, so the paste depends on the order of the key
        // events and not on the state at the frame's end.
        InputFeed.KeyDown(Key.LeftControl);
        Injector.Press(Key.V);
        InputFeed.KeyUp(Key.LeftControl);
        Type("c");
        Runner.Tick();
        Assert.Equal("abc", field.text);
    }

    private static void Click(float x, float y)
    {
        InputFeed.PointerAt(x, y);
        InputFeed.ButtonDown(0);
        // Press and release fall into separate frames.
        Runner.Tick();
        InputFeed.ButtonUp(0);
        Runner.Tick();
    }

    private static void Type(string text)
    {
        InputFeed.Typed(text);
        Runner.Tick();
    }

    private static void Press(Key key)
    {
        Injector.Press(key);
        Runner.Tick();
    }

    private sealed class SizeProbe : UiComponent
    {
        public Slider Slider = null!;

        public List<float> Values { get; } = [];

        protected override void WhenResized()
        {
            // Skips resizes that come before the slider is assigned or while its value is still 0.
            if (Slider != null && Slider.Value > 0) Values.Add(Slider.Value);
        }
    }
}
