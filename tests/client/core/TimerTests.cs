/*
 * Checks the two timer services, TimerManager and TimerManager2, on a StepClock that moves only
 * when a test passes time. Timers take a delay and a repeat interval in milliseconds and run
 * inside Tick, so a test adds timers, moves the clock, ticks and looks at what ran. Both services
 * are static: the constructor installs the clock and clears them, and Dispose clears them again
 * before giving back the system time. One explicit test uses the real clock.
 */
using System.Diagnostics;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class TimerTests : IDisposable
{
    private readonly StepClock clock = new();

    public TimerTests()
    {
        TimerManager.Clock.Source = TimerManager2.Clock.Source = clock;
        // This comes after the change of source, so that the services start from the time of the
        // new clock.
        Reset();
    }

    public void Dispose()
    {
        Reset();
        TimerManager.Clock.Source = TimerManager2.Clock.Source = TimeProvider.System;
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    [InlineData(7000)]
    public void A_repeating_timer_keeps_to_the_wall_clock_at_every_frame_rate(int framesPerSecond)
    {
        var runs = 0;
        TimerManager2.AddTimer(1000, 1000, () => runs++);
        for (var frame = 0; frame <= 20 * framesPerSecond; frame++)
        {
            TimerManager2.Tick();
            clock.Pass(1000.0 / framesPerSecond);
        }
        // StepClock cuts each step to whole microseconds. At 7000 frames a second a step is 142
        // microseconds and 140,000 of them make 19.88 seconds, hence 19 runs. Fractions of a
        // millisecond must add up, or the timer would hardly run at that rate.
        Assert.InRange(runs, 19, 20);
    }

    /// <summary>
    /// Runs only when asked for, as each case takes over twenty seconds. 0 means ticking without a
    /// pause.
    /// </summary>
    [Theory(Explicit = true)]
    [InlineData(10)]
    [InlineData(60)]
    [InlineData(0)]
    public void A_repeating_timer_keeps_to_the_real_clock_for_twenty_seconds(int framesPerSecond)
    {
        TimerManager2.Clock.Source = TimeProvider.System;
        Reset();
        var runs = 0;
        TimerManager2.AddTimer(1000, 1000, () => runs++);
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < TimeSpan.FromSeconds(20.5);)
        {
            TimerManager2.Tick();
            if (framesPerSecond > 0) Thread.Sleep(1000 / framesPerSecond);
        }
        Assert.InRange(runs, 19, 21);
    }

    [Fact]
    public void What_scripts_want_before_now_comes_with_the_next_tick()
    {
        var runs = 0;
        // A negative delay counts as already due.
        TimerManager2.AddTimer(-5L, 0, () => runs++);
        clock.Pass(2);
        TimerManager2.Tick();
        Assert.Equal(1, runs);
    }

    [Fact]
    public void After_a_long_pause_due_timers_are_spread_over_ticks_and_a_repeating_one_runs_once()
    {
        TimerManager.Tick();
        var order = new List<int>();
        var repeated = 0;
        // 37 and 500 share no factor, so i * 37 % 500 gives each number from 0 to 499 once, in
        // mixed order; 14 gives 18. It is both the offset of the due time and the value that Work
        // logs.
        for (var i = 0; i < 500; i++) TimerManager.AddTimer((uint)(1000 + i * 37 % 500), 0, Work, i * 37 % 500);
        TimerManager.AddTimer(30000, 30000, () => repeated++);

        // By now the repeating timer has been due at 30, 60 and 90 seconds. The missed runs are
        // not made up for.
        clock.Pass(95_000);
        for (var tick = 0; order.Count < 500 || repeated == 0; tick++)
        {
            var before = clock.GetTimestamp();
            TimerManager.Tick();
            // Timestamps are microseconds and Work costs 1000 of them, so one tick may use about
            // 21 milliseconds. The 500 milliseconds of work then need about 25 ticks, below the
            // limit of 30.
            Assert.InRange(clock.GetTimestamp() - before, 0, 21_000);
            Assert.InRange(tick, 0, 30);
        }
        TimerManager.Tick();
        Assert.Equal(Enumerable.Range(0, 500), order);
        Assert.Equal(1, repeated);

        void Work(int due)
        {
            order.Add(due);
            clock.Pass(1);
        }
    }

    [Fact]
    public void A_timer_never_runs_in_the_tick_that_adds_it()
    {
        var log = new List<string>();
        TimerManager2.AddTimer(0, 0, () =>
        {
            log.Add("first");
            // Added while a tick runs, this timer waits for the next one although its delay is 0.
            // The call below still runs at the end of the same tick.
            TimerManager2.AddTimer(0, -1, () => log.Add("second"));
            TimerManager2.CallNextFrame(() => log.Add("end of this tick"));
        });
        for (var tick = 0; tick < 4; tick++, clock.Pass(16)) TimerManager2.Tick();
        Assert.Equal(["first", "end of this tick", "second"], log);
    }

    [Fact]
    public void Handlers_are_the_keys_of_one_service_and_ids_those_of_the_other()
    {
        var runs = 0;
        Action count = () => runs++;
        TimerManager2.AddTimer(5, 0, count);
        // TimerManager2 knows a timer by its handler, so this replaces the one due after 5.
        // TimerManager gives each timer an id, so there the same handler can be added twice and
        // one of them deleted.
        TimerManager2.AddTimer(50, 0, count);
        TimerManager.AddTimer(5, 0, count);
        var deleted = TimerManager.AddTimer(5, 0, count);
        TimerManager.DelTimer(deleted);
        RunFor(20);
        // The run is that of TimerManager. The replaced timer of TimerManager2 follows at 50.
        Assert.Equal(1, runs);
        RunFor(50);
        Assert.Equal(2, runs);

        TimerManager2.AddTimer(5, 0, count);
        TimerManager2.DelTimer(count);
        RunFor(20);
        Assert.Equal(2, runs);
    }

    [Fact]
    public void A_failing_timer_is_removed_and_a_failing_next_frame_call_keeps_nothing_back()
    {
        var log = new List<string>();
        // It would repeat about ten times in the 100 milliseconds, but its first exception removes
        // it.
        TimerManager2.AddTimer(1, 10, () => Fail("timer"));
        TimerManager2.AddTimer(2, 0, () => log.Add("other timer"));
        TimerManager2.CallNextFrame(() => Fail("call"));
        TimerManager2.CallNextFrame(() => log.Add("other call"));
        RunFor(100);
        Assert.Equal(["call", "other call", "timer", "other timer"], log);

        void Fail(string name)
        {
            log.Add(name);
            throw new InvalidOperationException(name);
        }
    }

    [Fact]
    public void A_handler_is_called_once_a_frame_with_the_first_arguments()
    {
        var log = new List<string>();
        Action<string> add = log.Add;
        TimerManager2.CallNextFrame(add, "a");
        // The handler is already waiting, so this call and its argument are dropped.
        TimerManager2.CallNextFrame(add, "b");
        TimerManager2.Tick();
        TimerManager2.Tick();
        Assert.Equal(["a"], log);
    }

    [Fact]
    public void Ids_start_again_after_a_reset()
    {
        TimerManager.AddTimer(0, 0, () => { });
        TimerManager.Reset();
        TimerManager.CallNextFrame(() => { });
        // The next-frame call has used up the first id after the reset, so the timer gets 2.
        Assert.Equal(2u, TimerManager.AddTimer(0, 0, () => { }));
    }

    /// <summary>
    /// 3725 seconds are 1 hour, 2 minutes and 5 seconds. The middle form leaves the hours out, and
    /// the rough one gives the largest unit rounded down: 100 hours are 4 days. The full form
    /// counts hours beyond 24.
    /// </summary>
    [Theory]
    [InlineData(59, "00:00:59", "0:59", "0分钟")]
    [InlineData(3725, "01:02:05", "2:05", "1小时")]
    [InlineData(360000, "100:00:00", "0:00", "4天")]
    public void Durations_are_written_for_players(uint seconds, string full, string minutes, string rough)
    {
        Assert.Equal([full, minutes, rough], [TimerManager2.getTimeFmt(seconds), TimerManager2.getTimeFm(seconds), TimerManager2.getTimeStr(seconds)]);
    }

    private static void Reset()
    {
        // A tick lets each service read its present source before it is cleared.
        TimerManager.Tick();
        TimerManager2.Tick();
        TimerManager.Reset();
        TimerManager2.Reset();
    }

    private void RunFor(int milliseconds)
    {
        // Both ends are included: RunFor(20) ticks 21 times and leaves the clock 21 milliseconds
        // on.
        for (var passed = 0; passed <= milliseconds; passed++, clock.Pass(1))
        {
            TimerManager.Tick();
            TimerManager2.Tick();
        }
    }
}
