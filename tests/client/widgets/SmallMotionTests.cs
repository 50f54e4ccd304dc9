/*
 * Tests small interface animations such as sliders, pointers, button presses, panel queues and
 * list rows. The tests put components on a canvas, let a counted number of frames pass and compare
 * values, places or callbacks. Where durations matter, Runner gets a tenth of a second per frame,
 * so they can be counted in frames. Callbacks write into the shared list ends, which shows whether
 * an end is told, how often and in which order.
 */
using System.Numerics;
using Engine;
using Gallery;
using ui.ext;
using uiext;
using zub;
using zub.res;
using zub.ui.ext;

namespace Client.Tests.widgets;

/// <summary>Small parts of the interface that move by themselves.</summary>
[Collection("engine")]
public sealed class SmallMotionTests : IDisposable
{
    private const float Tenth = 0.1f;

    /// <summary>
    /// Stands before canvas, because field initialisers run in the order of the text and the panel
    /// needs a running engine.
    /// </summary>
    private readonly Headless frames = new();
    private readonly Transform canvas = Panel.Open().Transform;
    private readonly List<float> ends = [];

    public void Dispose()
    {
        // The clock is static, and one test stops it.
        Clock.Scale = 1;
        frames.Dispose();
    }

    [Fact]
    public void A_slider_fills_in_steps_and_tells_its_end_once()
    {
        var slider = canvas.Object.Add<Slider>();
        var filling = canvas.Object.Add<SliderAnimation>();
        filling.OnAnimationEnd = ends.Add;
        filling.StartAnimation(slider, 0, 1, 0.25f);
        // The last step does not show on the slider: it stays at 0.75, and the end value 1 goes to
        // the callback.
        Assert.Equal("0.25 0.5 0.75", Shown(slider, 12));
        Assert.Equal([1], ends);

        // With zero as the last argument there is nothing to wait for, yet the end must still be
        // told, and just once.
        filling.StartAnimation(slider, 0, 1, 0);
        Runner.Ticks(9);
        Assert.Equal([1, 1], ends);
    }

    /// <summary>
    /// A fall in the values shown is one passage through the full bar and on from empty. Going from
    /// 0.8 to 0.3 takes one, since the target lies below the start, and three laps take three. Both
    /// cases end at exactly 0.3 and report it once.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 3)]
    public void A_bar_runs_through_its_end(int laps, int falls)
    {
        var slider = canvas.Object.Add<Slider>();
        slider.Value = 0.8f;
        var bar = canvas.Object.Add<SilderAnim>();
        bar.OnAnimationEnd = ends.Add;
        if (laps == 0) bar.UpdateStatus(0.8f, 0.3f, 0.5f);
        else bar.LoopEndVal(laps, 0.3f);
        var shown = Shown(slider, 20).Split(' ').Select(float.Parse).ToArray();
        Assert.Equal((falls, 0.3f), (shown.Zip(shown.Skip(1)).Count(static pair => pair.Second < pair.First), shown[^1]));
        Assert.Equal([0.3f], ends);
    }

    /// <summary>
    /// The first round starts three motions and gives the entry back a few frames later; the second
    /// takes an entry out again. Nothing of the old motions may then write to its slider or text,
    /// which is why 20 frames pass before the check.
    /// </summary>
    [Fact]
    public void What_moves_when_its_entry_goes_back_to_the_pool_leaves_the_next_user_alone()
    {
        var pool = new CommonObjectPool("entries", 0);
        var entry = new SceneObject("entry", rect: true);
        entry.Add<Slider>();
        entry.Add<SilderAnim>();
        entry.Add<SliderAnimation>();
        entry.Add<UiText>();
        entry.Add<TypewriterEffect>();
        pool.AddPrefab("entry", entry);
        for (var use = 0; use < 2; use++)
        {
            var made = pool.Spawn("entry", null, canvas, true)!;
            var (slider, text) = (made.Get<Slider>()!, made.Get<UiText>()!);
            (slider.Value, text.text) = (0.3f, "new");
            Runner.Ticks(20);
            Assert.Equal((0.3f, "new"), (slider.Value, text.text));

            made.Get<SilderAnim>()!.UpdateStatus(0, 0.9f, 0.5f);
            made.Get<SliderAnimation>()!.StartAnimation(slider, 0, 0.9f, 0.1f);
            made.Get<TypewriterEffect>()!.WordByWord("a long line of words");
            Runner.Ticks(5);
            made.Get<PoolGameObject>()!.Dispose();
        }
    }

    [Fact]
    public void An_arrow_dips_and_a_hand_ticks_and_pages_turn()
    {
        var arrow = Panel.Put<UIMoveY>(canvas, 100, 100, 50, 50);
        var hand = Panel.Put<ClockWait>(canvas, 100, 200, 50, 50);
        var book = Panel.Put<UIFrameChild>(canvas, 100, 300, 50, 50);
        for (var i = 0; i < 4; i++) Panel.PutImage(book.Transform, null, 0, 0, 50, 50);
        (book.Enabled, book.m_fps) = (false, 5);
        // Switched on after the rate is set and the four images are in place, so it starts with
        // both.
        book.Enabled = true;
        var top = arrow.Object.Rect!.anchoredPosition.Y;
        var depths = new List<float>();
        var pages = "";
        for (var i = 0; i < 12; i++)
        {
            // The small surplus keeps rounding from leaving a frame just short of its step.
            Runner.Tick(Tenth + 0.0001f);
            depths.Add(top - arrow.Object.Rect!.anchoredPosition.Y);
            // Two ticks make 0.2 seconds, one page at 5 per second. The images shown add up to 4
            // and then begin again with 1, hence 234123.
            if (i % 2 == 1) pages += Enumerable.Range(0, 4).Count(child => book.Transform.Child(child).Object.ActiveSelf);
        }
        Assert.Equal((7, 10f, 0f), (arrow.Length, MathF.Round(depths.Max(), 1), MathF.Round(depths.Min())));
        Assert.Equal(60, hand.Transform.LocalEuler.Z, 0.01f);
        Assert.Equal("234123", pages);
    }

    /// <summary>The column places its parts at the end of their first frame.</summary>
    [Fact]
    public void Parts_of_a_column_move_about_the_places_that_it_gives_them()
    {
        var column = Panel.Put<ColumnGroup>(canvas, 0, 0, 400, 900);
        column.ExpandHeight = false;
        var parts = new SceneObject[3];
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = new SceneObject("part", column.Transform, rect: true);
            parts[i].Add<SizeElement>().preferredHeight = 200;
        }
        parts[1].Add<UIMoveY>();
        // Off while its motion is described, so that the motion is complete when the part is
        // switched on.
        parts[2].SetActive(false);
        parts[2].Add<QuorvinUIAni>().ShowBehaviors.Add(new MotionStep { Move = new() { Enabled = true, Duration = 0.2f } });
        parts[2].SetActive(true);
        parts[0].Add<QuorvinUIAni>();
        Runner.Ticks(30);
        parts[0].Get<QuorvinUIAni>()!.ResetToStartValues();
        // Parts of 200 units have their middles at -100, -300 and -500. A motion that took its
        // start before the column had placed its part would bring it back to a wrong height.
        Assert.Equal((-100, 400), (parts[0].Rect!.anchoredPosition.Y, parts[0].Rect!.Rect.Width));
        // The arrow's dip is 10 deep, so the part is at its place or up to 10 below it.
        Assert.InRange(parts[1].Rect!.anchoredPosition.Y, -310, -300);
        Assert.Equal(-500, parts[2].Rect!.anchoredPosition.Y);
    }

    /// <summary>As a panel of the pool that is made first and fills its dialog then.</summary>
    [Fact]
    public void A_text_that_fits_stands_still_at_its_place_when_its_panel_has_grown()
    {
        // The card stretches with its parent and has none in the first frame, so the text is
        // measured against a card that has not grown yet. What was decided then must not move the
        // text once the card has the size of the canvas.
        var card = new SceneObject("card", rect: true);
        card.Add<ClipMask>();
        (card.Rect!.anchorMin, card.Rect.anchorMax) = (Vector2.Zero, Vector2.One);
        var text = new SceneObject("text", card.Transform, rect: true);
        (text.Rect!.anchorMin, text.Rect.anchorMax) = (new Vector2(0.5f, 1), new Vector2(0.5f, 1));
        text.Add<UiText>().text = "abcdefghijklmnopqrstuvw";
        text.Add<TextLimitMoveEffect>();
        Runner.Tick();
        card.Transform.SetParent(canvas, keepWorld: false);
        Runner.Ticks(3);
        Assert.Equal(Vector2.Zero, text.Rect.anchoredPosition);
    }

    /// <summary>
    /// Each of the three steps takes 0.3 seconds. During the first, the name grows to double size
    /// and climbs at 100 a second, from 10 to 40.
    /// </summary>
    [Fact]
    public void The_name_of_a_skill_rises_from_the_beginning_each_time()
    {
        var name = Panel.PutImage(canvas, Shapes.Disc, 0, 0, 100, 50);
        var holder = new SceneObject("holder", canvas, rect: true);
        name.Transform.SetParent(holder.Transform);
        var motion = holder.Add<MainSkillTextTween>();
        (motion.BaoStep1Tm, motion.BaoStep2Tm, motion.BaoStep3Tm, motion.BaoScale) = (0.3f, 0.3f, 0.3f, 2);
        (motion.BaoSpeed1, motion.BaoSpeed2, motion.BaoSpeed3, motion.mainSkillName) = (100, 100, 100, name);
        Runner.Ticks(3, Tenth);
        Assert.Equal((2f, 40f), (name.Transform.LocalScale.X, MathF.Round(name.Transform.LocalPosition.Y)));
        holder.SetActive(false);
        holder.SetActive(true);
        // No frame has passed, so switching on must itself put back scale and height.
        Assert.Equal((1f, 10f), (name.Transform.LocalScale.X, name.Transform.LocalPosition.Y));
        // After 0.8 seconds the third step is under way and the name half faded; after 1.2 the end
        // at 0.9 is past and the holder has switched itself off.
        Runner.Ticks(8, Tenth);
        Assert.InRange(name.Color.A, 0.2f, 0.8f);
        Runner.Ticks(4, Tenth);
        Assert.False(holder.ActiveSelf);
    }

    [Fact]
    public void A_button_hidden_while_it_is_pressed_has_its_size_again()
    {
        var springing = Panel.PutImage(canvas, null, 0, 0, 100, 100).Object.Add<Button>();
        springing.Object.Add<ButtonAnimator>();
        // Switched off, it must not shrink the button further than the 0.9 of its neighbour.
        springing.Object.Add<UIClickTween>().Enabled = false;
        var shrinking = Panel.PutImage(canvas, null, 200, 0, 100, 100).Object.Add<UIClickTween>();
        foreach (var (target, x, small) in new (Component, int, float)[] { (springing, 50, 0.9f), (shrinking, 250, 0.8f) })
        {
            Runner.Tick();
            Injector.Touch(0, x, 50);
            Runner.Ticks(10);
            Assert.Equal(small, target.Transform.LocalScale.X, 0.001f);
            target.Object.SetActive(false);
            // Checked without a frame in between: hiding restores the size at once.
            Assert.Equal(1, target.Transform.LocalScale.X);
            Injector.Touch(1, x, 50);
        }
    }

    /// <summary>
    /// Two stages of 0.2 seconds take 0.4, so the end is missing after 0.3 and told by 0.6,
    /// although the game's clock stands still. A show that is hidden on its way and one begun on a
    /// hidden object must tell their ends too, once each.
    /// </summary>
    [Fact]
    public void A_panel_opens_while_the_game_is_paused_and_a_hidden_one_ends_at_once()
    {
        var queue = Panel.Put<QuorvinUIAnimationQueue>(canvas, 0, 0, 100, 100);
        queue.ShowQueue = [new() { MaxLength = 0.2f }, new() { MaxLength = 0.2f }];
        Clock.Scale = 0;
        queue.PlayShow(() => ends.Add(1));
        Runner.Ticks(3, Tenth);
        Assert.Empty(ends);
        Runner.Ticks(3, Tenth);
        Assert.Equal([1], ends);

        queue.PlayShow(() => ends.Add(2));
        queue.Object.SetActive(false);
        queue.PlayShow(() => ends.Add(3));
        Runner.Ticks(6, Tenth);
        Assert.Equal([1, 2, 3], ends);
    }

    /// <summary>
    /// The second PlayHide, at 0.4 seconds, takes over the callback but not the clock: the end
    /// comes by 0.6, where a fresh 0.5 would last until 0.9. The first callback is dropped, and so
    /// is that of a hiding overtaken by PlayShow.
    /// </summary>
    [Fact]
    public void A_panel_closes_in_its_time_though_asked_twice_and_one_that_opens_again_meanwhile_can_be_seen()
    {
        var queue = Panel.Put<QuorvinUIAnimationQueue>(canvas, 0, 0, 100, 100);
        var part = Panel.Put<QuorvinUIAni>(queue.Transform, 0, 0, 10, 10);
        part.IsAutoPlay = false;
        MotionStep Fade(float seconds, bool hides) => new() { Hides = hides, Fade = new() { Enabled = true, Duration = seconds } };
        (part.ShowBehaviors, part.HideBehaviors) = ([Fade(0.1f, false)], [Fade(0.5f, true)]);
        queue.ShowQueue = [new() { Animations = [new() { Animation = part }] }];
        queue.HideQueue = [new() { Animations = [new() { Animation = part }] }];
        queue.PlayHide(() => ends.Add(1));
        Runner.Ticks(4, Tenth);
        queue.PlayHide(() => ends.Add(2));
        Runner.Ticks(2, Tenth);
        Assert.Equal([2], ends);

        queue.PlayHide(() => ends.Add(3));
        Runner.Ticks(2, Tenth);
        queue.PlayShow(() => ends.Add(4));
        // Long enough for the rest of the old hiding to run out, had it not been stopped; the
        // alpha would then not be 1.
        Runner.Ticks(8, Tenth);
        Assert.Equal([2, 4], ends);
        Assert.Equal(1, part.CanvasGroup.Alpha);
    }

    /// <summary>As a script does with the first row of its dialog.</summary>
    [Fact]
    public void Copies_of_a_part_that_still_comes_in_can_be_seen_like_itself()
    {
        var part = Panel.Put<Image>(canvas, 0, 0, 10, 10).Object;
        part.SetActive(false);
        part.Add<QuorvinUIAni>().ShowBehaviors = [new() { Fade = new() { Enabled = true, Duration = 0.5f } }];
        part.SetActive(true);
        // The first copy is made as the fade begins, the second after 0.3 of its 0.5 seconds, when
        // the part is half visible. A copy that took this for its full alpha would stay pale.
        var first = part.Copy(canvas);
        Runner.Ticks(3, Tenth);
        var second = part.Copy(canvas);
        Runner.Ticks(8, Tenth);
        Assert.Equal([1, 1, 1], new[] { part, first, second }.Select(static each => each.Get<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void Parts_of_a_list_come_in_by_rows()
    {
        var list = canvas.Object.Add<QuorvinUIAniList>();
        var parts = new[] { (200, 100.4f), (100, 99.6f), (0, 0f), (0, 200f) }.Select(place =>
        {
            var part = Panel.Put<QuorvinUIAni>(canvas, 0, 0, 10, 10);
            part.Transform.LocalPosition = new(place.Item1, place.Item2, 0);
            Assert.True(list.Register(part));
            return part;
        }).ToArray();
        Assert.False(list.Register(parts[0]));
        // Rows count from top to bottom, and within a row from left to right. Heights are compared
        // roughly: 100.4 and 99.6 are one row, so X decides and the part at 100 comes before the
        // one at 200.
        Assert.Equal([2, 1, 3, 0], parts.Select(part => list.GetSortIndex(part, true)));
        Assert.True(list.IsCanItemsPlay);
        Runner.Ticks(6, Tenth);
        Assert.False(list.IsCanItemsPlay);
    }

    /// <summary>The different values that a slider shows, a tenth of a second apart.</summary>
    private static string Shown(Slider slider, int count)
    {
        // The start value gives the first comparison something to stand on and is skipped in the
        // result. Equal neighbours alone are dropped, so a value can come back, as it does when a
        // bar runs through its end.
        var shown = new List<float> { MathF.Round(slider.Value, 2) };
        for (var i = 0; i < count; i++)
        {
            Runner.Tick(Tenth);
            var value = MathF.Round(slider.Value, 2);
            if (value != shown[^1]) shown.Add(value);
        }
        return string.Join(' ', shown.Skip(1));
    }
}
