/*
 * Tests the components that turn touches into clicks, drags, long presses and switches, and the
 * overlays that pass presses on. Parts are put on a fresh canvas, and their handlers are often Lua
 * functions that add words to a log. Touch and Tap feed the input and run frames, and reading Log
 * returns the words so far and empties it, so each comparison covers what came since the last one.
 * Touch counts y from the upper edge, while InputFeed and positions in the scene count from the
 * lower one.
 */
using System.Numerics;
using Engine;
using Gallery;
using ui;
using ui.ext;
using uiext;
using zub;
using zub.ui.ext;

namespace Client.Tests.ui;

/// <summary>What a finger does to the listeners of the interface.</summary>
[Collection("engine")]
public sealed class ListenerTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly LuaState scripts = new(new LuaReader());
    private readonly Transform canvas;

    public ListenerTests()
    {
        scripts.Register();
        scripts.Start();
        scripts.DoString("log = {}  function add(...) log[#log + 1] = table.concat({...}, ' ') end");
        canvas = Panel.Open().Transform;
    }

    /// <summary>
    /// Reading has a side effect: the Lua table is replaced as its text is taken, so a second
    /// reading in a row gives an empty string.
    /// </summary>
    private string Log => (string)scripts.DoString("local all = table.concat(log, ', ')  log = {}  return all")[0]!;

    public void Dispose()
    {
        // The Lua state goes first, while the scene with the objects that it was given still
        // exists.
        scripts.Dispose();
        frames.Dispose();
    }

    [Fact]
    public void An_overlay_passes_a_press_on_and_hears_it_too()
    {
        var button = Panel.PutImage(canvas, null, 100, 100, 200, 100).Object.Add<ClickListener>();
        (button.selftrans, button.noclickfffect, button.size) = (button.Transform, true, 0.85f);
        var clicks = 0;
        button.onClick = (_, _) => clicks++;
        var overlay = Panel.Put<Empty4Raycast>(canvas, 0, 0, 750, 1334).Object.Add<ClickPassListener>();
        overlay.AddClick(Function("function() add('overlay') end"));

        Touch(0, 200, 150);
        Runner.Ticks(20);
        // Twenty frames let the button finish shrinking to 0.85 under the finger, though the
        // overlay lies above it.
        Assert.Equal(0.85f, button.Transform.LocalScale.X, 0.01f);
        Touch(1, 200, 150);
        Assert.Equal((1, "overlay"), (clicks, Log));

        // A release 8 units below the press still counts as a click. The tap after it lies beside
        // the button and adds none, which leaves two clicks and a button back at full size.
        Tap(200, 150, releaseAt: 158);
        Tap(600, 1000);
        Runner.Ticks(20);
        Assert.Equal((2, 1f), (clicks, button.Transform.LocalScale.X));
    }

    [Fact]
    public void A_drag_over_a_button_moves_its_list_and_does_not_press_it()
    {
        var scroll = Panel.PutImage(canvas, null, 100, 100, 300, 400).Object.Add<ScrollRectEx>();
        var content = Panel.PutImage(scroll.Transform, null, 0, 0, 300, 1200);
        scroll.Content = content.Object.Rect;
        var button = Panel.PutImage(content.Transform, null, 0, 200, 300, 100).Object.Add<ClickListener>();
        button.onclick = Function("function() add('click') end");
        var top = content.Transform.Position.Y;

        // The button lies at 200 in the content and the view at 100, so it covers 300 to 400 on
        // the screen and the press at 350 meets it. The finger then moves up by 40 in steps of 10,
        // which turns the press into a drag.
        Touch(0, 200, 350);
        for (var y = 340; y >= 310; y -= 10) Touch(2, 200, y);
        Touch(1, 200, 310);
        Assert.Equal("", Log);
        Assert.True(content.Transform.Position.Y > top);
        // The list may glide on after the drag, so it is given time to rest before the button's
        // new place is read. Positions count from below and taps from above, hence the
        // subtraction.
        Runner.Ticks(120);
        Tap(200, (int)(Screen.Height - button.Transform.Position.Y));
        Assert.Equal("click", Log);
    }

    [Fact]
    public void A_finger_that_the_system_takes_away_presses_no_button()
    {
        Panel.PutImage(canvas, null, 100, 100, 200, 100).Object.Add<ClickListener>().onclick = Function("function() add('click') end");
        // The same press ends first by being cancelled and then by being lifted. The single click
        // in the log comes from the second.
        foreach (var end in (TouchPhase[])[TouchPhase.Cancelled, TouchPhase.Ended])
        {
            InputFeed.Touch(1, TouchPhase.Began, 200, Screen.Height - 150);
            Runner.Tick();
            InputFeed.Touch(1, end, 200, Screen.Height - 150);
            Runner.Tick();
        }
        Assert.Equal("click", Log);
    }

    /// <summary>As an item that its list takes back, or a dialog that closes under the finger.</summary>
    [Fact]
    public void What_goes_away_while_it_is_pressed_is_at_rest_when_it_comes_back()
    {
        var part = Panel.PutImage(canvas, null, 100, 100, 200, 100).Object;
        var button = part.Add<ClickListener>();
        (button.selftrans, button.noclickfffect, button.size) = (part.Transform, true, 0.85f);
        part.Add<PointerUpDownListener>().ondown = Function("function() add('down') end");
        var item = part.Add<SelectListener>();
        (item.func, item.longPressfunc) = (Function("function() add('click') end"), Function("function() add('held') end"));

        Touch(0, 200, 150);
        part.SetActive(false);
        Runner.Ticks(20);
        Touch(1, 200, 150);
        part.SetActive(true);
        Runner.Ticks(20);
        // The press was told, but neither a click nor a long press follows once the part has gone,
        // and it comes back at its full size.
        Assert.Equal(("down", 1f), (Log, part.Transform.LocalScale.X));

        // With the game's clock stopped, the long press and the shrinking must still happen, as
        // they have to in a paused game.
        Clock.Scale = 0;
        Touch(0, 200, 150);
        Runner.Ticks(30);
        Assert.Equal(("down, held", 0.85f), (Log, part.Transform.LocalScale.X));
        Touch(1, 200, 150);
        // The long press has used up this touch, so its release is no click.
        Assert.Equal("", Log);

        item.IsGuideBtn = true;
        Touch(0, 200, 150);
        Runner.Ticks(30);
        Touch(1, 200, 150);
        // As a guide button the item has no long press, and holding it for thirty frames ends in
        // an ordinary click.
        Assert.Equal("down, click", Log);
    }

    /// <summary>As the entry of a list that players know by heart.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(0, 30)]
    [InlineData(1, 3)]
    [InlineData(2, 3)]
    [InlineData(3, 3)]
    [InlineData(4, 3)]
    public void What_is_pressed_returns_to_the_size_that_it_was_given_last(int kind, int framesHeld)
    {
        var part = Panel.PutImage(canvas, null, 100, 100, 200, 100).Object;
        // The kinds are five components that change the size while pressed, and they share one
        // rule: the size to return to is the last one given from outside. For the first, scales
        // starts at 0.2, a value that is out of date as soon as the part grows.
        if (kind == 0)
        {
            var button = part.Add<ClickListener>();
            (button.selftrans, button.noclickfffect, button.size, button.scales) = (part.Transform, true, 0.85f, new Vector3(0.2f));
        }
        else if (kind == 1)
        {
            part.Add<PointerUpDownListener>().clickScale = true;
        }
        else if (kind == 2)
        {
            part.Add<UIClickTween>();
        }
        else if (kind == 3)
        {
            part.Add<Button>();
            part.Add<ButtonAnimator>().upDuration = 0.2f;
        }
        else
        {
            part.Add<SelectListener>().IsAni = true;
        }
        part.Transform.LocalScale = new Vector3(0.2f);
        // The part is still growing from 0.2 to 1 when the finger comes down six frames later.
        // Whether the finger leaves before or after the growth ends, the part has to arrive at 1
        // and not at a size caught on the way.
        part.Transform.Scale(Vector3.One, 0.4f).RealTime();
        Runner.Ticks(6);
        Touch(0, 130, 120);
        Runner.Ticks(framesHeld);
        Touch(1, 130, 120);
        Runner.Ticks(60);
        Assert.Equal(1, part.Transform.LocalScale.X, 0.01f);
        Tap(130, 120);
        Runner.Ticks(60);
        Assert.Equal(1, part.Transform.LocalScale.X, 0.01f);

        // A new size of 0.5 is given after the part rested at 1. Switching it off and on and a tap
        // must both leave 0.5, so the 1 from before may not be brought back.
        part.Transform.LocalScale = new Vector3(0.5f);
        part.SetActive(false);
        part.SetActive(true);
        Assert.Equal(0.5f, part.Transform.LocalScale.X);
        Tap(130, 120);
        Runner.Ticks(60);
        Assert.Equal(0.5f, part.Transform.LocalScale.X, 0.01f);
    }

    [Fact]
    public void A_switch_below_an_overlay_switches_once()
    {
        var area = Panel.PutImage(canvas, null, 100, 100, 200, 100);
        var layer = new SceneObject("on", area.Transform, rect: true);
        var toggle = area.Object.Add<LayerToggle>();
        var button = Panel.PutImage(canvas, null, 100, 300, 200, 100).Object.Add<Button>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        Panel.Put<Empty4Raycast>(canvas, 0, 0, 750, 1334).Object.Add<ClickEventPenetration>();
        // The toggle takes its child named "on" as the layer to show and hides it while it is off.
        Assert.False(layer.ActiveSelf);

        Tap(200, 150);
        Tap(200, 350);
        // A tap that reached the toggle twice, once directly and once through the overlay, would
        // switch it on and off again. True and a single click on the button rule that out.
        Assert.Equal((true, true, 1), (toggle.On, layer.ActiveSelf, clicks));
    }

    [Fact]
    public void An_overlay_passes_no_tap_on_to_what_has_just_come_below_it()
    {
        Panel.Put<Empty4Raycast>(canvas, 0, 0, 750, 1334).Object.Add<ClickEventPenetration>();
        EventSystem.Current!.HandSeconds = 0.3f;
        // The overlay itself gets time to settle, so that the button is the one thing that is new.
        Runner.Ticks(20);
        var button = Panel.PutImage(canvas, null, 100, 500, 200, 100).Object.Add<Button>();
        // The button was added last and would lie above the overlay; index 0 puts it below.
        button.Transform.Index = 0;
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        Tap(200, 550);
        // The button has just appeared and the tap comes within HandSeconds, so it is held back.
        // Twenty frames later the same tap gets through.
        Assert.Equal(0, clicks);
        Runner.Ticks(20);
        Tap(200, 550);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_switch_can_be_refused_and_keeps_to_the_left_button()
    {
        var toggle = Panel.PutImage(canvas, null, 100, 100, 200, 100).Object.Add<LayerToggle>();
        toggle.audioId = 102;
        Injector.SetCursor(200, 150);
        Runner.Tick();
        Click(8, 16);
        // The pair 8 and 16 leaves both the state and audioId untouched, while 2 and 4 below reach
        // the toggle.
        Assert.Equal((false, 102), (toggle.On, toggle.audioId));

        toggle.onStartToggle = _ => false;
        Click(2, 4);
        // A handler that returns false keeps the toggle off and changes audioId from 102 to 135,
        // which tells a refused click from one that was not heard at all.
        Assert.Equal((false, 135), (toggle.On, toggle.audioId));
        toggle.onStartToggle = null;
        Click(2, 4);
        Assert.True(toggle.On);

        static void Click(int down, int up)
        {
            Injector.Mouse(down, 0, 0, 0);
            Runner.Tick();
            Injector.Mouse(up, 0, 0, 0);
            Runner.Tick();
        }
    }

    [Fact]
    public void A_press_beside_a_rectangle_closes_it_but_not_the_press_that_opened_it()
    {
        var window = Panel.PutImage(canvas, null, 200, 200, 300, 300).Object;
        var inRect = window.Add<ClickInRect>();
        inRect.SetActiveWhenClickOutside = true;
        var answers = new List<bool>();
        inRect.OnClickInArea.Add(answers.Add);
        window.SetActive(false);
        var opener = Panel.PutImage(canvas, null, 0, 1000, 100, 100).Object.Add<PointerUpDownListener>();
        scripts.Set("window", window);
        opener.ondown = Function("function() window:SetActive(true) end");

        // As a menu does that opens in a pause.
        Clock.Scale = 0;
        Panel.PutImage(canvas, null, 0, 800, 100, 100);
        // This press lies outside the window and opens it through ondown, so it may not count as a
        // press beside it.
        Tap(50, 1050);
        Tap(300, 300);
        // Nothing lies at this place. Such a press neither closes the window nor gives an answer,
        // which is why the list below has two entries for four taps.
        Tap(700, 900);
        Assert.True(window.ActiveSelf);
        // Here the finger meets another image outside the window, which closes it and answers
        // false.
        Tap(50, 850);
        Assert.False(window.ActiveSelf);
        Assert.Equal([true, false], answers);
    }

    [Theory]
    [InlineData(350, 360, "left")]
    [InlineData(450, 360, "right")]
    [InlineData(400, 250, "none")]
    [InlineData(352, 400, "left")]
    [InlineData(560, 400, "none")]
    public void The_first_outline_under_the_finger_answers(int x, int y, string answer)
    {
        // The area's centre is at 400, 400 and the outlines count from there with y upwards, so a
        // tap at 350, 360 is the point (-50, 40), inside the left one. A tap at 352, 400 is (-48,
        // 0), which lies in both since the right one reaches to -50; the one added first answers.
        var area = Panel.PutImage(canvas, null, 200, 200, 400, 400);
        var listener = area.Object.Add<PolygonListener>();
        foreach (var (name, points) in new (string, Vector2[])[]
        {
            ("left", [new(-100, 0), new(0, 100), new(10, 0), new(0, -100)]),
            ("right", [new(100, 0), new(0, 100), new(-50, 0), new(0, -100)]),
        })
        {
            var outline = new SceneObject(name, area.Transform, rect: true);
            outline.Add<PolygonShape2D>().Points = points;
            listener.AddPolygonForClick(outline, Function($"function() add('{name}') end"));
        }
        listener.AddOutPolygonClick(Function("function() add('none') end"));
        Tap(x, y);
        Assert.Equal(answer, Log);

        // Clearing also silences the function for taps outside the outlines, so even the "none"
        // cases log nothing.
        listener.ClearPolygonForClick();
        Tap(x, y);
        Assert.Equal("", Log);
    }

    [Fact]
    public void Drags_and_drops_reach_the_scripts()
    {
        var dragged = Panel.PutImage(canvas, null, 0, 0, 100, 100).Object.Add<DragListener>();
        var target = Panel.PutImage(canvas, null, 300, 300, 100, 100).Object.Add<DragListener>();
        (dragged.onbegin, dragged.onend) = (Function("function(e) add('begin') end"), Function("function(e) add('end') end"));
        target.ondrop = Function("function(e) add('drop') end");
        Touch(0, 50, 50);
        Touch(2, 200, 200);
        Touch(2, 350, 350);
        Touch(1, 350, 350);
        // The target hears the drop before the dragged part hears the end, so a script can still
        // use in its end handler what the drop has set.
        Assert.Equal("begin, drop, end", Log);

        // Recycling takes the functions away and switches the listener off, so that its next user
        // does not inherit them.
        dragged.Recycle();
        Assert.Equal((null, false), (dragged.onbegin, dragged.Enabled));
    }

    [Fact]
    public void A_recycled_listener_hears_for_whoever_gives_it_a_function()
    {
        var part = Panel.PutImage(canvas, null, 0, 0, 300, 100).Object;
        var (item, dragged) = (part.Add<SelectListener>(), part.Add<DragListener>());
        item.Recycle();
        dragged.Recycle();
        // Both listeners were switched off by Recycle; giving them a function has to switch them
        // on again, as nothing else here does.
        item.func = Function("function() add('click') end");
        dragged.ondrag = Function("function() add('drag') end");
        Tap(50, 50);
        Touch(0, 50, 50);
        Touch(2, 200, 50);
        Touch(1, 200, 50);
        // The tap gives the click. The second touch moves by 150 and gives a drag without a
        // further click.
        Assert.Equal("click, drag", Log);
    }

    [Fact]
    public void A_script_can_listen_beside_the_one_before_it()
    {
        var menu = Panel.PutImage(canvas, null, 0, 0, 300, 100).Object;
        scripts.Set("listener", menu.Add<DeselectListener>());
        // A handler read back in Lua has to be a function that can be called, so that a script can
        // wrap it. The first handler then runs once, from inside the second.
        scripts.DoString("""
            listener.onDeselect = function() add('first') end
            local before = listener.onDeselect
            listener.onDeselect = function() before() add('second') end
            """);
        // The menu has to be selected first, since losing the selection is what calls the handler.
        EventSystem.Current!.Select(menu);
        EventSystem.Current.Select(null);
        Assert.Equal("first, second", Log);
    }

    /// <summary>
    /// The text is a Lua function expression; with "return" before it the chunk yields that
    /// function as its first result.
    /// </summary>
    private LuaFunction Function(string text) => (LuaFunction)scripts.DoString("return " + text)[0]!;

    /// <summary>
    /// Without releaseAt the finger leaves where it came down; otherwise it is lifted at that y
    /// with no move in between.
    /// </summary>
    private static void Tap(int x, int y, int? releaseAt = null)
    {
        Touch(0, x, y);
        Touch(1, x, releaseAt ?? y);
    }

    /// <summary>
    /// Action 0 puts the finger down, 2 moves it and 1 lifts it. A frame runs after each, so its
    /// effects can be checked at once.
    /// </summary>
    private static void Touch(int action, int x, int y)
    {
        // What the test has just built takes its place on the screen first.
        if (action == 0) Runner.Tick();
        Injector.Touch(action, x, y);
        Runner.Tick();
    }
}
