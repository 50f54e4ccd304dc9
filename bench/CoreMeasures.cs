/*
 * Sets the event hub, the timer service and the log each against bare code that does comparable
 * work, and limits how many times longer they may take. Each suite gives Ratio two functions that
 * return seconds, measured by Seconds directly or, for the log, by OnThreads around many writing
 * threads. The three handlers and the log's plain side all change one static sum, which gives
 * their work an effect.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using zub;
using zub.util;

namespace Bench;

/// <summary>The client's event hub, timers and log, each against the plainest way to do the same.</summary>
internal static class CoreMeasures
{
    private const int Broadcasts = 1_000_000;
    private const int Timers = 100_000;
    private const int LongestDelayMs = 1_000_000;
    private const int LogThreads = 8;
    private const int LinesPerThread = 20_000;

    /// <summary>
    /// Keeps the handlers' work from being dropped as useless; no measure looks at its value.
    /// </summary>
    private static long sum;

    [Suite("core")]
    private static void EventHub()
    {
        Messenger.AddListener<int>("bench", First);
        Messenger.AddListener<int>("bench", Second);
        Messenger.AddListener<int>("bench", Third);
        var ratio = Ratio(
            () => Seconds(() =>
            {
                for (var i = 0; i < Broadcasts; i++) Messenger.Broadcast("bench", i);
            }),
            () => Seconds(() =>
            {
                for (var i = 0; i < Broadcasts; i++)
                {
                    First(i);
                    Second(i);
                    Third(i);
                }
            }));
        // The listeners must stay until Ratio has run all its rounds.
        Messenger.Cleanup();
        Measure.AtMost("core.broadcast-to-direct-calls", ratio, 10);
    }

    /// <summary>Both sides live on from round to round and keep an entry a timer, with its handler and its time.</summary>
    [Suite("core")]
    private static void TimerService()
    {
        // The fixed seed gives the same delays in each run, so that results can be compared.
        var random = new Random(3);
        var delays = Enumerable.Range(0, Timers).Select(_ => (uint)random.Next(LongestDelayMs)).ToArray();
        Action<int> handler = First;
        var clock = new LeapClock();
        var timers = new TimerService<uint>(timer => timer.NTimerId) { Clock = { Source = clock } };
        var queue = new PriorityQueue<AbsTimerData, ulong>();
        var ratio = Ratio(
            () => Seconds(() =>
            {
                foreach (var delay in delays) timers.Add(new TimerData<int>(1), handler, delay, 0);
                // The longest delay is 999,999 ms, as the upper bound of Next is exclusive. A leap
                // of 1,000,001 ms thus makes all timers of the round due in a single TickAll.
                clock.Leap(LongestDelayMs + 1);
                timers.TickAll();
            }),
            () => Seconds(() =>
            {
                foreach (var delay in delays)
                {
                    // The delay is also the priority, so the queue hands timers out by time. The
                    // loop below empties it before the next round.
                    queue.Enqueue(new TimerData<int>(1) { Action = handler, UnNextTick = delay }, delay);
                }
                while (queue.TryDequeue(out var timer, out _)) timer.DoAction();
            }));
        Measure.AtMost("core.timers-to-priority-queue", ratio, 2.5);
    }

    [Suite("core")]
    private static void Log()
    {
        var ratio = Ratio(
            () =>
            {
                var log = new LogWriter("log", "bench.txt", FileMode.Create);
                // The time ends before Release, so it holds what the threads spend on handing over
                // 8 * 20,000 = 160,000 lines, not what closing the log takes.
                var handedOver = OnThreads(i => log.WriteLog(LineOf(i), LogLevel.ERROR, false));
                log.Release();
                // Builds the same text for each line but only adds up its length, which leaves the
                // cost of the log itself as the difference.
                return handedOver;
            },
            () => OnThreads(i => sum += LineOf(i).Length));
        Measure.AtMost("core.log-line-to-its-text", ratio, 5);
    }

    private static string LineOf(int number) => LogTexts.Stamp(" [ERROR]: line " + number + "\n");

    /// <summary>
    /// Without this the plain loop could shrink to a few sums without calls, and the ratio would no
    /// longer be one to direct calls.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void First(int value) => sum += value;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Second(int value) => sum -= value;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Third(int value) => sum ^= value;

    /// <summary>
    /// Threads are created before the watch starts; starting them and waiting for the last one are
    /// part of the time.
    /// </summary>
    private static double OnThreads(Action<int> line)
    {
        var threads = Enumerable.Range(0, LogThreads).Select(_ => new Thread(() =>
        {
            for (var i = 0; i < LinesPerThread; i++) line(i);
        })).ToList();
        return Seconds(() =>
        {
            threads.ForEach(thread => thread.Start());
            threads.ForEach(thread => thread.Join());
        });
    }

    /// <summary>
    /// How much longer the one takes: the middle of several rounds that time both in turn, after some in which the code
    /// warms up.
    /// </summary>
    private static double Ratio(Func<double> measured, Func<double> plain) =>
        Enumerable.Range(0, 30).Select(_ => measured() / plain()).Skip(15).Order().ElementAt(7);

    private static double Seconds(Action work)
    {
        var watch = Stopwatch.StartNew();
        work();
        return watch.Elapsed.TotalSeconds;
    }

    /// <summary>A clock that stands still between its leaps.</summary>
    private sealed class LeapClock : TimeProvider
    {
        private long nowMs;

        /// <summary>
        /// A thousand ticks a second make one timestamp a millisecond, so Leap can add its argument
        /// as it is.
        /// </summary>
        public override long TimestampFrequency => 1000;

        public override long GetTimestamp() => nowMs;

        public void Leap(int milliseconds) => nowMs += milliseconds;
    }
}
