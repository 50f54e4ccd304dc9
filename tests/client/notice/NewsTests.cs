/*
 * Checks how CommonBox shows lines of news in two boxes, on a clock that the test moves by hand.
 * The constructor puts that clock under TimerManager and gives the news its boxes; Pass then runs
 * frames and notes in read which lines became visible. Timers, clock and time scale are shared
 * with other tests, so Dispose puts them back.
 */
using Client.Tests.core;
using Engine;
using Gallery;
using zub.util;

namespace Client.Tests.notice;

/// <summary>Lines of news that take turns in two boxes.</summary>
[Collection("engine")]
public sealed class NewsTests : IDisposable
{
    /// <summary>
    /// Stands first because field initialisers run in this order and the panel below is built after
    /// it.
    /// </summary>
    private readonly Headless frames = new();
    private readonly StepClock clock = new();
    private readonly CommonBox news = Panel.Put<CommonBox>(Panel.Open().Transform, 0, 0, 600, 60);
    private readonly List<SceneObject> boxes;

    /// <summary>What could be read, in its order.</summary>
    private readonly List<string> read = [];

    public NewsTests()
    {
        TimerManager.Clock.Source = clock;
        // From now on it counts by this clock.
        TimerManager.Tick();
        TimerManager.Reset();
        boxes = [.. Enumerable.Range(0, 2).Select(_ => Box())];
        news.boxlist.AddRange(boxes);
    }

    public void Dispose()
    {
        Clock.Scale = 1;
        frames.Dispose();
        TimerManager.Reset();
        TimerManager.Clock.Source = TimeProvider.System;
    }

    [Fact]
    public void Lines_take_turns_although_the_game_is_paused_and_none_comes_twice()
    {
        // Engine time stands still, so the lines can only move on by the timers' own clock.
        Clock.Scale = 0;
        foreach (var line in "abacb") news.showstring(line.ToString());
        Pass(1);
        news.showstring("a");
        Pass(6);
        Assert.Equal("abc", string.Concat(read));
        // At rest both boxes are back in boxlist, finlist is empty and no timer is left.
        Assert.Equal((2, 0, 0), (news.boxlist.Count, news.finlist.Count, TimerManager.Count));

        // Twelve lines, d to o, are given at once; after 12 seconds the ten from d to m have been
        // read, and n and o have not.
        foreach (var line in "defghijklmno") news.showstring(line.ToString());
        Pass(12);
        Assert.Equal("abcdefghijklm", string.Concat(read));
    }

    [Fact]
    public void A_box_that_has_gone_costs_one_line_and_without_boxes_lines_wait()
    {
        // The line a goes to the destroyed box and is lost, while b and c appear in the other one.
        Life.DestroyNow(boxes[0]);
        foreach (var line in "abc") news.showstring(line.ToString());
        Pass(5);
        Assert.Equal("bc", string.Concat(read));

        news.boxlist = [];
        news.showstring("d");
        Pass(2);
        news.boxlist = [boxes[1]];
        Pass(2);
        Assert.Equal("bcd", string.Concat(read));

        news.showstring("e");
        // Destroyed with e just given: no timer may outlive the news.
        Life.DestroyNow(news.Object);
        Assert.Equal(0, TimerManager.Count);
    }

    private SceneObject Box()
    {
        var box = Panel.Put<CanvasGroup>(news.Transform, 0, 0, 600, 60).Object;
        Panel.PutText(box.Transform, "", 0, 0, 600, 60, 28);
        box.SetActive(false);
        return box;
    }

    /// <summary>
    /// Pass(1) makes 30 frames of 33.3 ms. The clock moves first, then the timers and the engine
    /// see the new time.
    /// </summary>
    private void Pass(float seconds)
    {
        for (var frame = 0; frame < seconds * 30; frame++)
        {
            clock.Pass(1000 / 30.0);
            TimerManager.Tick();
            Runner.Tick();
            foreach (var box in boxes)
            {
                // A line counts as read once its box is active and nearly opaque, at 0.9 or more.
                // Alive comes first, since a destroyed box cannot be asked for the rest.
                if (!box.Alive() || !box.ActiveSelf || box.Get<CanvasGroup>()!.Alpha < 0.9f) continue;
                var line = box.GetDown<UiText>()!.text;
                if (!read.Contains(line)) read.Add(line);
            }
        }
    }
}
