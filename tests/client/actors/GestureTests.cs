/*
 * Feeds mouse, touch and wheel input to a small scene and compares the events a Lua script hears
 * with the expected text. The constructor builds the scene, fills the Lua table zub_events and
 * registers one logging listener for each of its entries. A test then turns a step into raw input
 * with Feed, runs a frame and reads Log, which the script's add calls fill. The order counts:
 * input is fed first, and the frame that runs next raises its events.
 */
using Client.Tests.surface;
using Engine;
using Qelix;

namespace Client.Tests.actors;

/// <summary>What the player's hand does to a scene, as a script hears of it.</summary>
public sealed class GestureTests : ScriptSurface
{
    /// <summary>Notes each event by its short name and its arguments in whole numbers.</summary>
    private const string Listeners = """
        heard = {}
        for name, kind in pairs(zub_events) do
            heard[name] = function(...)
                local words = {name}
                for _, value in ipairs({...}) do
                    words[#words + 1] = type(value) == 'table' and value.x .. ',' .. value.y or type(value) == 'number' and math.floor(value + 0.5) or tostring(value)
                end
                add(table.concat(words, ' '))
            end
            zub.InputHelper.AddInputEvent(kind, heard[name])
        end
        """;

    public GestureTests()
    {
        // The 100 by 100 button is the only thing that can catch the pointer; a press at 375,667
        // lands on it and is kept from the script, while 100,100 lies outside it.
        new SceneObject("events").Add<EventSystem>();
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>().Mode = CanvasMode.Overlay;
        canvas.Add<UiRaycaster>();
        var button = new SceneObject("button", canvas.Transform, rect: true);
        button.Add<Image>();
        button.Rect!.sizeDelta = new(100, 100);
        // Only reading Instance matters here, the value itself is not used.
        _ = InputComponent.Instance;
        Runner.Ticks(2);
        // The table stays global in Lua because the listeners, and later the test that removes
        // them, walk it by the same short names.
        State.DoString("""
            zub_events = {}
            for name, event in pairs({down = 'OnMouseDown', up = 'OnMouseUp', click = 'OnMouseClick', begin = 'OnDragBegin', stop = 'OnDragEnd',
                drag = 'OnDrag', hold = 'OnHold', scroll = 'OnScroll', touch = 'OnTouch', pinch = 'OnTouchScale', fingers = 'OnTouchScaleBegin'}) do
                zub_events[name] = zub.InputType[event]
            end
            """);
        State.DoString(Listeners);
    }

    public override void Dispose()
    {
        InputComponent.Instance.Clear();
        base.Dispose();
    }

    /// <summary>
    /// The middle of the screen, 375,667, belongs to a button. "+" presses the mouse and "-" releases it. "a+" is a finger's touch, "a" its move, "a-"
    /// its lifting, "ax" its loss; "*" turns the wheel, and "x" is the window's loss of the focus.
    /// </summary>
    [Theory]
    [InlineData("+ 100,100; -", "down 100,100, touch 100,100, hold 100,100 0 | up 100,100, click 100,100 false")]
    [InlineData("+ 100,100; 105,100; - ", "down 100,100, touch 100,100, hold 100,100 0 | touch 105,100, hold 105,100 0 | up 105,100, click 105,100 false")]
    [InlineData("+ 100,100; 106,100; 101,100; -",
        "down 100,100, touch 100,100, hold 100,100 0 | touch 106,100, begin 106,100, drag 106,100 106,100 | touch 101,100, drag 106,100 101,100 | stop 101,100, up 101,100, stop 101,100")]
    [InlineData("+ 375,667; 380,667; -; + 100,100; -", "| touch 380,667, hold 380,667 0 | | down 100,100, touch 100,100, hold 100,100 0 | up 100,100, click 100,100 false")]
    [InlineData("+ 100,100; 375,667; -", "down 100,100, touch 100,100, hold 100,100 0 | touch 375,667, begin 375,667, drag 375,667 375,667 | stop 375,667")]
    [InlineData("* 0.5", "scroll 1, fingers 0,0, pinch 150")]
    [InlineData("a+ 100,100; a 120,100; a-",
        "down 100,100, touch 100,100, hold 100,100 0 | touch 120,100, begin 120,100, drag 120,100 120,100 | stop 120,100, up 120,100, stop 120,100")]
    [InlineData("a+ 100,100; ax", "down 100,100, touch 100,100, hold 100,100 0 | up 100,100")]
    [InlineData("+ 100,100; x", "down 100,100, touch 100,100, hold 100,100 0 | up 100,100")]
    [InlineData("a+ 100,100; b+ 200,100; b 220,100; b-; a-; a+ 100,100; a-",
        "down 100,100, touch 100,100, hold 100,100 0 | up 100,100 | pinch 120, up 100,100 | up 100,100 | up 100,100 | down 100,100, touch 100,100, hold 100,100 0 | up 100,100, click 100,100 false")]
    public void A_script_hears(string steps, string heard)
    {
        // The rows fix where a click turns into a drag: moved by 5 pixels the press still ends in
        // a click, moved by 6 it begins a drag, and coming back to 101,100 does not undo that.
        var frames = new List<string>();
        foreach (var step in steps.Split(';', StringSplitOptions.TrimEntries))
        {
            Feed(step);
            // Emptied after the input is fed and before the frame runs, so a frame's entry holds
            // just what that frame raised.
            State.DoString("log = {}");
            Runner.Tick();
            frames.Add(Log);
        }
        // A silent frame leaves an empty entry and so two spaces between the bars. Frames "",
        // "touch", "", "down" join to " | touch |  | down" and are tidied to "| touch | | down",
        // the form used in the rows.
        Assert.Equal(heard, string.Join(" | ", frames).Trim().Replace("  ", " "));
    }

    [Fact]
    public void A_listener_that_fails_or_goes_leaves_the_others()
    {
        // Removing a listener that was not added must do no harm. After that "twice" is added two
        // times and removed once, so one entry has to remain, and it must still run although the
        // listener added before it throws. The logging listeners go last, which leaves "twice" as
        // the only word that can reach the log.
        State.DoString("""
            local click = zub.InputType.OnMouseClick
            local function twice() add('twice') end
            zub.InputHelper.RemoveEvent(click, twice)
            zub.InputHelper.AddInputEvent(click, function() error('torn') end)
            zub.InputHelper.AddInputEvent(click, twice)
            zub.InputHelper.AddInputEvent(click, twice)
            zub.InputHelper.RemoveEvent(click, twice)
            for name, kind in pairs(zub_events) do zub.InputHelper.RemoveEvent(kind, heard[name]) end
            """);
        Feed("+ 100,100");
        Runner.Tick();
        Feed("-");
        Runner.Tick();
        Assert.Equal("twice", Log);
    }

    private static void Feed(string step)
    {
        // The last word counts as a place only if it has a comma: "a+ 100,100" gives 100 and 100,
        // while "* 0.5" and "-" give null.
        var place = step.Split(' ') is [.., var last] && last.Contains(',') ? Array.ConvertAll(last.Split(','), float.Parse) : null;
        if (step[0] is 'a' or 'b')
        {
            // A lone "a" has no second character and "a 120,100" has a space there; both fall
            // through to Moved.
            var phase = step.ElementAtOrDefault(1) switch { '+' => TouchPhase.Began, '-' => TouchPhase.Ended, 'x' => TouchPhase.Cancelled, _ => TouchPhase.Moved };
            // Lifting or losing a finger names no place, so its last position is looked up: "a" is
            // touch 0 and "b" is touch 1. This holds only while the fingers went down in that
            // order and "a" is not lifted before "b".
            var at = place ?? [Input.Touches[step[0] - 'a'].Position.X, Input.Touches[step[0] - 'a'].Position.Y];
            InputFeed.Touch(step[0], phase, at[0], at[1]);
            return;
        }
        if (step[0] == '*') InputFeed.Wheel(float.Parse(step[2..]));
        // The pointer moves before the button goes down, so "+ 100,100" presses at the new place.
        // A step of bare numbers does nothing but move.
        if (place != null) InputFeed.PointerAt(place[0], place[1]);
        if (step[0] == '+') InputFeed.ButtonDown(0);
        if (step[0] == '-') InputFeed.ButtonUp(0);
        if (step[0] == 'x') InputFeed.ReleaseAll();
    }
}
