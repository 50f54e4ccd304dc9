/*
 * Checks the functions that scripts call as U for clicks, texts, colours and panel motions. A test
 * builds its parts below one canvas with Part, or Moving for parts that fade, and hands them to
 * the interpreter with State.Set. The scripts then act on them and note what they hear with add,
 * and the assertion compares the whole Log, so a missing, extra or misplaced call shows up. Time
 * passes only where a test calls Runner.Tick, Runner.Ticks or a method of Frames, which also sends
 * the clicks and drags.
 */
using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub;

namespace Client.Tests.surface;

/// <summary>Clicks, texts, colours and motions, as scripts use them.</summary>
public sealed class SurfaceInterfaceTests : ScriptSurface
{
    /// <summary>
    /// In C# the fields of a derived class are set before the base constructor runs, so the canvas
    /// exists before Frames and State do; its initializer can't use either.
    /// </summary>
    private readonly SceneObject canvas = new("canvas", rect: true);

    public SurfaceInterfaceTests()
    {
        canvas.Add<Canvas>();
        canvas.Add<UiRaycaster>();
        new SceneObject("events").Add<EventSystem>();
    }

    /// <summary>
    /// Each listener notes its own word, so the Log gives the order between different components:
    /// press, release, click, select, and the button last. The call with nil must neither fail nor
    /// add an entry.
    /// </summary>
    [Fact]
    public void An_imitated_click_reaches_all_listeners_in_order()
    {
        var go = Part("button");
        go.Add<Button>();
        go.Add<PointerUpDownListener>();
        go.Add<ClickListener>();
        go.Add<SelectListener>().data = "item";
        State.Set("go", go);
        State.DoString("""
            U.AddButtonClick(go:Get(Engine.Button), function() add('button') end)
            local press = go:Get(uiext.PointerUpDownListener)
            press.ondown = function(e) add('down', e ~= nil) end
            press.onup = function() add('up') end
            go:Get(uiext.ClickListener).onclick = function(target) add('click', target == go) end
            go:Get(uiext.SelectListener).func = function(data) add('select', data) end
            U.ImitateClick(go)
            U.ImitateClick(nil)
            """);
        Assert.Equal("down true, up, click true, select item, button", Log);
    }

    [Fact]
    public void A_catcher_is_made_once_and_takes_the_clicks_of_its_object()
    {
        var go = Part("card");
        go.Add<Image>();
        // The pivot is far from the middle and the edge part is shifted by 45, so a catcher laid
        // around the pivot instead of over the whole rectangle could miss the click.
        go.Rect!.pivot = new Vector2(0.1f, 0.5f);
        var edge = Part("edge", go);
        edge.Rect!.anchoredPosition = new Vector2(45, 0);
        State.Set("go", go);
        // The object and its transform must lead to the same catcher, which gives true, and nil
        // gives nil. Together they are the first entry, "true nil".
        State.DoString("""
            U.AddClick(go, function(target) add('card', target == go) end)
            add(U.AddUIClickInterceptClick(go) == U.AddUIClickInterceptClick(go.Transform), U.AddUIClickInterceptClick(nil))
            """);
        Frames.Click(edge);
        // A card that has grown since then is caught as a whole.
        go.Rect.sizeDelta *= 2;
        // Size and shift are doubled together, so the part keeps its relative place near the
        // border of the larger card.
        edge.Rect.anchoredPosition *= 2;
        Frames.Click(edge);
        // The catcher is found by its name exactly as spelled here. It swallows the first two
        // clicks; once it is switched off the third reaches the card, so "card true" stands in the
        // Log just once.
        go.Transform.Find("IntreceptClick")!.Object.SetActive(false);
        Frames.Click(edge);
        Assert.Equal("true nil, card true", Log);
    }

    [Fact]
    public void A_button_with_the_common_motion_shrinks_while_it_is_pressed()
    {
        var go = Part("button");
        var button = go.Add<Button>();
        LuaUtil.SetButtonAnimation(go);
        Runner.Ticks(2);
        button.OnPointerDown(new PointerEvent(null));
        Runner.Ticks(10);
        // The pressed button aims at 0.92 of its size, and ten frames are enough to get there and,
        // after the release, back to 1.
        Assert.Equal(0.92f, go.Transform.LocalScale.X, 0.001f);
        button.OnPointerUp(new PointerEvent(null));
        Runner.Ticks(10);
        Assert.Equal(1, go.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void A_passed_drag_goes_on_with_the_other_object()
    {
        var other = Part("other").Add<DragWatch>();
        var first = Part("first");
        first.Add<Image>();
        first.Add<DragWatch>().Begun = e => LuaUtil.PassBeginDrag(e, other.Object);

        // The drag has two moves. The first object hears its own begin and then at once an end,
        // because Begun passes the drag on; the other object hears begin, both moves and the end.
        Frames.Drag(first, new Vector2(40, 0), new Vector2(80, 0));
        Assert.Equal(("begin, end", "begin, drag, drag, end"), (string.Join(", ", first.Get<DragWatch>()!.Heard), string.Join(", ", other.Heard)));
    }

    [Fact]
    public void A_disabled_button_is_grey_and_silent_until_it_is_enabled()
    {
        var go = Part("button");
        go.Add<Image>();
        var button = go.Add<Button>();
        // Enabling first gives the button its ButtonAnimator, so its absence after DisableButton
        // is a real change.
        LuaUtil.EnabButton(button);
        State.Set("button", button);
        State.DoString("U.AddButtonClick(button, function() add('pressed') end)  U.DisableButton(button)  U.DisableButton(nil)");
        // This click falls on the disabled button. Since the final Log holds "pressed" once, only
        // the later click after EnabButton may have counted.
        Frames.Click(go);
        Runner.Tick();
        Assert.Equal((true, false), (go.Get<CanvasGroup>()!.Grey, go.Get<ButtonAnimator>() != null));

        State.DoString("U.EnabButton(button)");
        Frames.Click(go);
        Assert.Equal((false, true, "pressed"), (go.Get<CanvasGroup>()!.Grey, go.Get<ButtonAnimator>() != null, Log));
    }

    [Fact]
    public void A_button_that_its_click_disables_and_enables_keeps_its_size()
    {
        var go = Part("button");
        go.Add<Image>();
        var button = go.Add<Button>();
        LuaUtil.EnabButton(button);
        State.Set("button", button);
        State.DoString("U.AddButtonClick(button, function() U.DisableButton(button)  U.EnabButton(button) end)");
        // The click removes and restores the button's motion while the button may still be shrunk.
        // If the reduced size were taken for the normal one, the error would grow with each round,
        // at worst to 0.92 * 0.92 * 0.92, about 0.78.
        for (var i = 0; i < 3; i++)
        {
            Frames.Drag(go, new Vector2(1, 0), default, new Vector2(1, 0));
            Frames.Pass(1.5f);
        }
        Assert.Equal(Vector3.One, go.Transform.LocalScale);
    }

    [Fact]
    public void A_picture_that_pulses_anew_pulses_as_before()
    {
        var image = Part("lamp").Add<Image>();
        State.Set("image", image);
        // The second and third calls replace a pulse that is still running and may just be dim.
        // Each round must still reach an alpha of at least 0.9, so the new pulse can't take the
        // dim value as its bright end.
        for (var i = 0; i < 3; i++)
        {
            State.DoString("U.ImgDoFadeLoop(image, 0.2, 0.5, -1, 1)");
            var seen = new List<float>();
            for (var frame = 0; frame < 40; frame++)
            {
                Runner.Tick();
                seen.Add(image.Color.A);
            }
            Assert.InRange(seen.Min(), 0.2f, 0.25f);
            Assert.InRange(seen.Max(), 0.9f, 1);
        }
    }

    /// <summary>
    /// A box is written as "width,height" and "x,y" of its offset. A polygon is a list of points
    /// separated by ',', with '|' between the coordinates. Two points make no area, so '0|0,4'
    /// leaves the polygon with 0 points. Where only the polygon is set, the box keeps 1 1 0 0. The
    /// invariant format keeps 1.5 from being written with a comma in some cultures.
    /// </summary>
    [Theory]
    [InlineData("U.SetClickArea(go, '30,40', '1.5,-2')", "30 40 1.5 -2 0")]
    [InlineData("U.SetPolygonArea(go, '0|0,4|0,4|3')", "1 1 0 0 3")]
    [InlineData("U.SetPolygonArea(go, '0|0,4')", "1 1 0 0 0")]
    public void Click_areas_are_written_as_texts(string call, string area)
    {
        var go = Part("area");
        var (box, polygon) = (go.Add<BoxShape2D>(), go.Add<PolygonShape2D>());
        State.Set("go", go);
        State.DoString(call);
        Assert.Equal(area, FormattableString.Invariant($"{box.Size.X} {box.Size.Y} {box.Offset.X} {box.Offset.Y} {polygon.Points.Length}"));
    }

    [Fact]
    public void Colours_are_tables_of_bytes()
    {
        var go = Part("text");
        State.Set("go", go);
        // Channels are cut to a byte, so b = 256 becomes 0 and the top colour is plain red. The
        // object has neither Gradient nor OutlineEffect before; the calls add them.
        State.DoString("U.SetGradient(go, { r = 255, g = 0, b = 256, a = 255 }, { r = 0, g = 0, b = 0, a = 255 })");
        State.DoString("U.SetOutlineColor(go, { r = 0, g = 255, b = 0, a = 255 })");
        Assert.Equal((new Color(1, 0, 0), new Color(0, 1, 0)), (go.Get<Gradient>()!.topColor, go.Get<OutlineEffect>()!.Color));
        // Alpha has no default: a table without it is an error that names the missing field.
        Assert.Contains("number 'a'", Failure("U.SetOutlineColor(go, { r = 0, g = 0, b = 0 })"));
    }

    [Theory]
    [InlineData("伤害提高 123456 点", "123456")]
    [InlineData("暴击率提高 12.5% 以上", "12.5%")]
    [InlineData("<color=red>伤害提高 12</color>3456 点", "12</color>3456")]
    public void A_number_moves_whole_to_the_next_line(string description, string number)
    {
        // Widths from 40 to 210 move the natural line break across the whole description. At each
        // width the number must stay in one piece, even with a closing tag inside it, and taking
        // out the line breaks must give back the description unchanged.
        for (var width = 40; width < 220; width += 10)
        {
            var text = Part("text").Add<UiText>();
            (text.Size, text.text) = (20, description);
            text.Object.Rect!.sizeDelta = new Vector2(width, 400);
            LuaUtil.GetTextUILineInfo(text, description);
            Assert.Contains(number, text.text);
            Assert.Equal(description, text.text.Replace("\n", ""));
        }
    }

    [Fact]
    public void A_new_text_is_aligned_by_its_own_lines()
    {
        State.Set("text", Part("text").Add<UiText>());
        // The text is changed and measured in the same step, with no frame between, so the count
        // must come from the new text and not from an earlier layout. One line gives alignment 4
        // and two lines give 3, the two numbers passed in.
        State.DoString("for _, new in ipairs({ '灯', '灯\\n屿' }) do text.text = new  add(U.SetTextLineNum(text, 4, 3), text.Alignment) end");
        Assert.Equal("1 4, 2 3", Log);
    }

    [Theory]
    [InlineData("ab<color=red>c</color>")]
    [InlineData("ab🏮")]
    public void The_last_letter_is_found_before_tags_and_beyond_the_first_plane(string content)
    {
        canvas.Name = "UIRoot";
        var text = Part("text").Add<UiText>();
        text.Alignment = 0;
        // Both contents end one visible letter after "ab". In the first a closing tag follows that
        // letter, and in the second the letter takes two chars in C#, so simply taking the last
        // char would miss it in either case.
        Assert.True(LuaUtil.GetTextLastPos(text, content).X > LuaUtil.GetTextLastPos(text, "ab").X);
    }

    [Fact]
    public void Texts_are_measured_in_one_line_and_within_a_width()
    {
        var text = Part("text").Add<UiText>();
        text.Size = 20;
        State.Set("text", text);
        // Six letters of size 20 are 120 wide in one line, which a width of 0 asks for. A width of
        // 41 holds two letters, so the text breaks into three lines and gets higher, while x still
        // reports the 120 of the unbroken text.
        State.DoString("one = U.GetPreferredWidthAndHeight(text, '灯屿灯屿灯屿', 0)  narrow = U.GetPreferredWidthAndHeight(text, '灯屿灯屿灯屿', 41)");
        Assert.Equal("120 120 true", Run("one.x, narrow.x, narrow.y > 2.5 * one.y / 2"));
    }

    [Fact]
    public void A_panel_comes_in_and_goes_out_with_all_its_parts()
    {
        var panel = Part("panel");
        var (slow, quick) = (Moving(panel, 0.2f), Moving(panel, 0.1f));
        // A part that doesn't play by itself must not lengthen the duration or hold back the
        // callback; the 0.2 below is the time of the slowest moving part.
        Part("still", panel).Add<QuorvinUIAni>().IsAutoPlay = false;
        State.Set("panel", panel);
        State.DoString("""
            Teskor.LuaMessenger.AddListener('show.empty.view', function() add('wait') end)
            Teskor.LuaMessenger.AddListener('hide.empty.view', function() add('go on') end)
            add(U.GetUIShowAniDuration(panel))
            U.PlayUIShowAnimation(panel, function() add('in') end, 0.5)
            """);
        Assert.Equal(0, slow.CanvasGroup.Alpha);
        Frames.Pass(0.15f);
        // After 0.15 seconds the quick part has arrived but the slow one hasn't, so neither "go
        // on" nor "in" is noted yet.
        Assert.Equal((1f, "0.2, wait"), (quick.CanvasGroup.Alpha, Log));
        Frames.Pass(0.15f);
        State.DoString("U.PlayUIHideAnimation(panel, function(seconds) add('out', seconds) end, 2)");
        Frames.Pass(0.3f);
        // On the way in the player is released before the callback, and on the way out after it.
        // The hide callback also receives the duration, 0.2.
        Assert.Equal("0.2, wait, go on, in, wait, out 0.2, go on", Log);
        Assert.Equal(0, slow.CanvasGroup.Alpha);
    }

    /// <summary>
    /// The panel is interrupted after 0.05 seconds, before even its quick part has arrived. Each
    /// "wait" must be followed by its own "go on", or the player would stay locked out, and the
    /// callback of the interrupted motion must stay silent, so "never" is in no expected text.
    /// </summary>
    [Theory]
    [InlineData("U.PlayUIHideAnimation(panel, function(seconds) add('out', seconds) end, 2)", "wait, go on, wait, out 0.2, go on")]
    [InlineData("U.PlayUIShowAnimation(panel, function() add('in') end, 2)", "wait, go on, wait, go on, in")]
    [InlineData("Engine.Life.Destroy(panel)", "wait, go on")]
    public void A_panel_that_is_stopped_on_its_way_in_lets_the_player_go_on(string call, string heard)
    {
        var panel = Part("panel");
        (_, _) = (Moving(panel, 0.2f), Moving(panel, 0.1f));
        State.Set("panel", panel);
        State.DoString("""
            Teskor.LuaMessenger.AddListener('show.empty.view', function() add('wait') end)
            Teskor.LuaMessenger.AddListener('hide.empty.view', function() add('go on') end)
            U.PlayUIShowAnimation(panel, function() add('never') end, 0.5)
            """);
        Frames.Pass(0.05f);
        State.DoString(call);
        Frames.Pass(0.4f);
        Assert.Equal(heard, Log);
    }

    [Fact]
    public void A_panel_has_arrived_when_its_last_part_is_there_or_gone()
    {
        var panel = Part("panel");
        var (_, slow) = (Moving(panel, 0.1f), Moving(panel, 0.5f));
        State.Set("panel", panel);
        State.DoString("U.PlayUIShowAnimation(panel, function() add('in') end, 0.5)");
        Frames.Pass(0.15f);
        // At 0.15 seconds the quick part is done and the slow one would need 0.5. Once it is
        // destroyed, the next frame has to notice that nobody is left to wait for.
        Life.Destroy(slow.Object);
        Runner.Tick();
        Assert.Equal("in", Log);
    }

    [Fact]
    public void A_queue_with_an_empty_entry_ends_all_the_same()
    {
        var panel = Part("panel");
        var queue = panel.Add<QuorvinUIAnimationQueue>();
        // The first entry has no Animation. It must count as finished, so that only the second, of
        // 0.1 seconds, decides when the callback comes.
        queue.HideQueue = [new() { Animations = [new(), new() { Animation = Moving(panel, 0.1f) }] }];
        State.Set("panel", panel);
        State.DoString("U.PlayUIHideAnimation(panel, function() add('out') end, 2)");
        Frames.Pass(0.2f);
        Assert.Equal("out", Log);
    }

    /// <summary>
    /// A hide callback is given the duration, here 0, while a show callback gets no argument and so
    /// adds an empty text. Ending a tween with true hands its last value to the setter: 5 for one
    /// that runs from 0 to 5.
    /// </summary>
    [Theory]
    [InlineData("U.PlayUIHideAnimation(go, done, 0)", "0")]
    [InlineData("U.PlayUIHideAnimation(nil, done, 1)", "0")]
    [InlineData("U.PlayUIHideAnimation(go, done, 1)", "0")]
    [InlineData("U.PlayUIShowAnimation(go, done, 1)", "")]
    [InlineData("U.CanTween = false  U.PlayUIShowAnimation(go, done, 1)", "")]
    [InlineData("add(U.CheckGameobjectHasTween(go, 1), U.CheckGameobjectHasTween(go, 3))", "false false")]
    [InlineData("U.KillTweener(nil, true)  U.KillTweener(U.ZintelTo(done, 0, 5, 1):Ease(7), true)", "5")]
    public void What_does_not_move_calls_back_at_once(string call, string heard)
    {
        State.Set("go", Part("still"));
        // CanTween is shared by all scripts, so it is set back to true after every case, also
        // after those that leave it alone.
        State.DoString("function done(...) add(...) end  " + call + "  U.CanTween = true");
        Assert.Equal(heard, Log);
    }

    [Fact]
    public void Data_steps_show_an_object_and_can_be_brought_to_their_end()
    {
        var go = Part("step");
        var zintel = go.Add<UIZintel>();
        zintel.st = [new SingleTween { mode = TweenType.MoveTween, startPos = new(new(10, 0, 0)), endPos = new(new(50, 0, 0)), tweenTime = 1 }];
        State.Set("go", go);
        zintel.DoShowAnimation();
        // The start position is applied at once, before any frame has run.
        Assert.Equal(10, go.Rect!.anchoredPosition.X);
        // The check comes before the stop, while the motion still exists: it is found under 1 but
        // not under 2. StopZintel then jumps to the end position, 50, instead of leaving the
        // object at 10.
        State.DoString("add(U.CheckGameobjectHasTween(go, 1), U.CheckGameobjectHasTween(go, 2))  U.StopZintel(go)");
        Assert.Equal((50f, "true false"), (go.Rect.anchoredPosition.X, Log));
    }

    private SceneObject Part(string name, SceneObject? parent = null) => new(name, (parent ?? canvas).Transform, rect: true);

    /// <summary>
    /// The same duration serves the way in and the way out, so a test can reckon with one number
    /// per part.
    /// </summary>
    private QuorvinUIAni Moving(SceneObject panel, float seconds)
    {
        var ani = Part("moving", panel).Add<QuorvinUIAni>();
        ani.ShowBehaviors = [Fade(seconds, false)];
        ani.HideBehaviors = [Fade(seconds, true)];
        return ani;
    }

    private static MotionStep Fade(float seconds, bool hides) => new() { Hides = hides, Fade = { Enabled = true, Duration = seconds } };

    private sealed class DragWatch : Component, IBeginDrag, IDrag, IEndDrag
    {
        public Action<PointerEvent>? Begun { get; set; }

        public List<string> Heard { get; } = [];

        /// <summary>
        /// "begin" is noted before Begun runs, so the order in Heard holds even when Begun passes
        /// the drag on and an end follows at once.
        /// </summary>
        public void OnBeginDrag(PointerEvent e)
        {
            Heard.Add("begin");
            Begun?.Invoke(e);
        }

        public void OnDrag(PointerEvent e) => Heard.Add("drag");

        public void OnEndDrag(PointerEvent e) => Heard.Add("end");
    }
}
