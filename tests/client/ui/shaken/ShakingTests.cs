/*
 * Shakes one widget after another with random touches, wheel turns, resizing, refilling and
 * hiding, and then checks that it settles. Shake builds the widget by its name, and in each round
 * runs a series of acts, lets everything rest and asks the widget's Fault for a complaint. The
 * fingers array mirrors which touches are down, so that Move sends fitting phases and Rest can
 * lift what is left. Logged errors gather in a list from the constructor on and fail the round
 * too.
 */
using System.Numerics;
using Client.Tests.surface;
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.ui.shaken;

/// <summary>
/// Two restless fingers, new data, other sizes, hidden dialogs and failing scripts: whatever is shaken comes to rest at a
/// valid place and shows what belongs there.
/// </summary>
public sealed class ShakingTests : ScriptSurface
{
    private const int ShortRounds = 4;
    private const double LongMinutes = 1;
    private const int Acts = 80;
    private const int RestingFrames = 150;

    /// <summary>
    /// The keys are the theory's cases and go into the failure message; a widget is built only when
    /// its function is called with a canvas.
    /// </summary>
    private static readonly Dictionary<string, Func<Transform, Shaken>> kinds = new()
    {
        ["a column of cells"] = static canvas => new ShakenCells(canvas, UIListLayout.Vertical),
        ["a column of cells that come one by one"] = static canvas => new ShakenCells(canvas, UIListLayout.Vertical, isAsync: true),
        ["a column of cells of their own heights"] = static canvas => new ShakenCells(canvas, UIListLayout.Vertical, isFlexible: true),
        ["a row of cells"] = static canvas => new ShakenCells(canvas, UIListLayout.Horizantal),
        ["a grid of cells"] = static canvas => new ShakenCells(canvas, UIListLayout.Grid),
        ["cells from a template inside"] = static canvas => new ShakenBadges(canvas),
        ["a short list"] = static canvas => new ShakenKeepers(canvas, isLong: false),
        ["a long list"] = static canvas => new ShakenKeepers(canvas, isLong: true),
        ["a strip of stages"] = static canvas => new ShakenStrip(canvas),
        ["an endless row"] = static canvas => new ShakenRow<LoopScroll>(canvas),
        ["an endless row around a place"] = static canvas => new ShakenRow<PalladiumScroll>(canvas),
        ["a wheel"] = static canvas => new ShakenWheel(canvas),
        ["pages with arrows"] = static canvas => new ShakenPages(canvas),
        ["a view of whole pages"] = static canvas => new ShakenPageView(canvas),
    };

    private readonly List<string> errors = [];
    private readonly List<string> acts = [];
    private readonly Vector2?[] fingers = new Vector2?[2];
    private EventSystem input = null!;

    public ShakingTests() => Engine.Log.OnAny += Keep;

    public static TheoryData<string> Kinds => [.. kinds.Keys];

    public override void Dispose()
    {
        // The log outlives the test, so a handler left there would go on collecting the errors of
        // later tests.
        Engine.Log.OnAny -= Keep;
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void It_comes_to_rest_however_it_was_shaken(string kind) => Shake(kind, seed: 1, round => round < ShortRounds);

    [Theory(Explicit = true)]
    [MemberData(nameof(Kinds))]
    public void It_comes_to_rest_after_a_minute_of_shaking(string kind)
    {
        // The time is looked at between rounds only, so a round under way is finished after the
        // end.
        var end = Environment.TickCount64 + LongMinutes * 60_000;
        Shake(kind, Environment.TickCount, _ => Environment.TickCount64 < end);
    }

    private void Shake(string kind, int seed, Func<int, bool> goesOn)
    {
        var random = new Random(seed);
        // One call in four fails. The function must exist before the widget's Listening script
        // hooks it up below.
        State.DoString($"math.randomseed({seed})  function shaky() if math.random(4) == 1 then error('shaken') end end");
        var canvas = Panel.Open().Transform;
        input = EventSystem.Current!;
        var shaken = kinds[kind](canvas);
        State.Set("it", shaken.Widget);
        State.DoString(shaken.Listening);
        shaken.Fill(20);
        Runner.Ticks(3);
        for (var round = 0; goesOn(round); round++)
        {
            // The message lists the acts of the failing round alone, but widget and random numbers
            // run on from round to round: to replay round 3, rounds 0 to 2 must run first.
            acts.Clear();
            for (var act = 0; act < Acts; act++) Act(shaken, random);
            Rest(shaken);
            var fault = shaken.Fault();
            Assert.True(fault == null && errors.Count == 0, $"{kind}, seed {seed}, round {round}: {fault} {string.Join('\n', errors)}\n{string.Join(", ", acts)}");
        }
    }

    private void Act(Shaken shaken, Random random)
    {
        // Of 40 numbers, 9 to 39 move a finger. The size serves the fill too: 200 gives 200 / 20 -
        // 10 = 0 items and 899 gives 34. Showing is twice as likely as hiding.
        var (act, size) = (random.Next(40), random.Next(200, 900));
        if (act > 8) Move(shaken, random);
        else if (act == 0) Do($"fill with {size / 20 - 10}", () => shaken.Fill(size / 20 - 10));
        else if (act == 1) Do("hide", () => shaken.Root.SetActive(false));
        else if (act < 4) Do("show", () => shaken.Root.SetActive(true));
        else if (act == 4) Do($"{size} wide", () => shaken.View.SetSize(0, size));
        else if (act == 5) Do($"{size} high", () => shaken.View.SetSize(1, size));
        else if (act == 6) Do("close or open the input", () => input.Enabled = !input.Enabled);
        else Do("wish", () => Wish(shaken, random));
        // One frame in ten is a long one of 0.2 seconds, as if the program had stalled.
        Runner.Tick(random.Next(10) == 0 ? 0.2f : 1 / 60f);
    }

    private void Do(string name, Action act)
    {
        acts.Add(name);
        act();
    }

    /// <summary>Who asks a script for an answer gets its error.</summary>
    private static void Wish(Shaken shaken, Random random)
    {
        // A selection can call the failing script at once, and its error then comes out here;
        // uncaught, it would end the test.
        try
        {
            shaken.Wish(random);
        }
        catch (LuaError)
        {
        }
    }

    /// <summary>A finger comes, goes on, or leaves; the wheel turns while there is none.</summary>
    private void Move(Shaken shaken, Random random)
    {
        var finger = random.Next(fingers.Length);
        var middle = shaken.View.PointToWorld(new Vector3(shaken.View.Rect.Center, 0));
        if (fingers is [null, null] && random.Next(4) == 0)
        {
            acts.Add("wheel");
            InputFeed.PointerAt(middle.X, middle.Y);
            InputFeed.Wheel(random.Next(-3, 4));
            return;
        }
        // A finger that is not down can only begin, within 100 units of the view's middle.
        if (fingers[finger] is not { } at)
        {
            Touch(finger, TouchPhase.Began, new Vector2(middle.X, middle.Y) + new Vector2(random.Next(-100, 100), random.Next(-100, 100)));
            return;
        }
        // Of twelve numbers, 0 lifts the finger, 1 cancels it and the other ten move it on.
        var end = random.Next(12);
        if (end > 1) Touch(finger, TouchPhase.Moved, at + new Vector2(random.Next(-80, 80), random.Next(-80, 80)));
        else Touch(finger, end == 0 ? TouchPhase.Ended : TouchPhase.Cancelled, at);
    }

    private void Touch(int finger, TouchPhase phase, Vector2 at)
    {
        acts.Add($"finger {finger} {phase} {at.X:0} {at.Y:0}");
        InputFeed.Touch(finger, phase, at.X, at.Y);
        // Null means that the finger is up; an entry otherwise holds its last place, from which
        // the next move starts.
        fingers[finger] = phase is TouchPhase.Ended or TouchPhase.Cancelled ? null : at;
    }

    private void Rest(Shaken shaken)
    {
        // Fingers still down would hold the widget, and a closed input or hidden root would keep
        // it from settling, so all three are undone before the frames run.
        for (var i = 0; i < fingers.Length; i++)
        {
            if (fingers[i] is { } at) Touch(i, TouchPhase.Ended, at);
        }
        input.Enabled = true;
        shaken.Root.SetActive(true);
        Runner.Ticks(RestingFrames);
        // Templates may still be on their way from the disk.
        for (var i = 0; i < RestingFrames && shaken.Fault() != null; i++)
        {
            Thread.Sleep(10);
            Runner.Tick();
        }
    }

    private void Keep(string text, string stack, LogKind kind)
    {
        // The pattern covers both kinds before the text is checked. Messages with "shaken" are
        // those that shaky raises on purpose.
        if (kind is LogKind.Error or LogKind.Exception && !text.Contains("shaken")) errors.Add(text + stack);
    }
}
