using System.Globalization;

namespace zub.util;

/// <summary>
/// Runs callbacks after a delay, repeatedly, or at the next tick, and knows each timer by its id. Times are real
/// milliseconds, which go on while the game is paused: a long pause makes a timer due once, not often. A failing
/// timer ends the tick; what is still due runs at the next one.
/// </summary>
public static class TimerManager
{
    private static readonly TimerService<uint> timers = new(timer => timer.NTimerId);
    private static readonly TimerService<Delegate> handlerTimers = new(timer => timer.Action!);

    internal static TickClock Clock => timers.Clock;

    internal static int Count => timers.Count + handlerTimers.Count;

    public static uint AddTimer(uint start, int interval, Action handler) =>
        timers.Add(new TimerData(), handler, start, interval);

    public static uint AddTimer<T>(uint start, int interval, Action<T> handler, T arg1) =>
        timers.Add(new TimerData<T>(arg1), handler, start, interval);

    public static uint AddTimer<T, U>(uint start, int interval, Action<T, U> handler, T arg1, U arg2) =>
        timers.Add(new TimerData<T, U>(arg1, arg2), handler, start, interval);

    public static uint AddTimer<T, U, V>(uint start, int interval, Action<T, U, V> handler, T arg1, U arg2, V arg3) =>
        timers.Add(new TimerData<T, U, V>(arg1, arg2, arg3), handler, start, interval);

    /// <summary>Adds a timer that is known by its handler: a pending one with an equal handler is replaced.</summary>
    public static void AddTimer2(uint start, int interval, Action handler) =>
        handlerTimers.Add(new TimerData(), handler, start, interval);

    public static void DelTimer(uint timerId) => timers.Delete(timerId);

    public static void CallNextFrame(Action handler) => timers.AddNextFrame(new TimerData(), handler);

    public static void CallNextFrame<T>(Action<T> handler, T arg1) =>
        timers.AddNextFrame(new TimerData<T>(arg1), handler);

    public static void CallNextFrame<T, U>(Action<T, U> handler, T arg1, U arg2) =>
        timers.AddNextFrame(new TimerData<T, U>(arg1, arg2), handler);

    public static void CallNextFrame<T, U, V>(Action<T, U, V> handler, T arg1, U arg2, V arg3) =>
        timers.AddNextFrame(new TimerData<T, U, V>(arg1, arg2, arg3), handler);

    public static void Tick()
    {
        handlerTimers.Tick();
        timers.Tick();
    }

    /// <summary>A tick without a limit of time, in which repeating timers make up for every missed call.</summary>
    public static void Tick2()
    {
        handlerTimers.TickAll();
        timers.TickAll();
    }

    public static void Reset()
    {
        timers.Reset();
        handlerTimers.Reset();
    }

    /// <summary>The frame's game time in whole milliseconds.</summary>
    public static int getCurrentTime() => (int)(Engine.Clock.Now * 1000f);

    /// <summary>Hours, minutes and seconds, as in 01:02:05.</summary>
    public static string getTimeFmt(uint second) =>
        string.Create(CultureInfo.InvariantCulture, $"{second / 3600:00}:{second % 3600 / 60:00}:{second % 60:00}");

    /// <summary>The local time of a Unix time stamp in seconds.</summary>
    public static DateTime UnixConvertDate(string timeStamp) =>
        DateTime.UnixEpoch.AddSeconds(long.Parse(timeStamp, CultureInfo.InvariantCulture)).ToLocalTime();
}
