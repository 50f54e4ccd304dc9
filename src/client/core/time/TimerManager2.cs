using System.Globalization;
using Engine;

namespace zub.util;

/// <summary>
/// The timer service that scripts share: a timer is known by its handler, so adding a handler again replaces its
/// pending timer. A failing timer is logged and removed; the others go on.
/// </summary>
[LuaClass("zub.util.TimerManager2")]
public static class TimerManager2
{
    private static readonly TimerService<Delegate> timers = new(timer => timer.Action!) { WhenFailed = LogFailure };

    internal static TickClock Clock => timers.Clock;

    internal static int Count => timers.Count;

    public static uint AddTimer(uint start, int interval, Action handler) =>
        timers.Add(new TimerData(), handler, start, interval);

    /// <summary>For scripts: what was due before now, as the rest of a time that has passed, comes with the next tick.</summary>
    [Lua]
    public static uint AddTimer(long start, int interval, Action handler) =>
        AddTimer((uint)Math.Clamp(start, 0, uint.MaxValue), interval, handler);

    public static uint AddTimer<T>(uint start, int interval, Action<T> handler, T arg1) =>
        timers.Add(new TimerData<T>(arg1), handler, start, interval);

    public static uint AddTimer<T, U>(uint start, int interval, Action<T, U> handler, T arg1, U arg2) =>
        timers.Add(new TimerData<T, U>(arg1, arg2), handler, start, interval);

    public static uint AddTimer<T, U, V>(uint start, int interval, Action<T, U, V> handler, T arg1, U arg2, V arg3) =>
        timers.Add(new TimerData<T, U, V>(arg1, arg2, arg3), handler, start, interval);

    [Lua]
    public static void DelTimer(Action handler) => timers.Delete(handler);

    public static void DelTimer<T>(Action<T> handler) => timers.Delete(handler);

    public static void DelTimer<T, U>(Action<T, U> handler) => timers.Delete(handler);

    public static void DelTimer<T, U, V>(Action<T, U, V> handler) => timers.Delete(handler);

    public static bool HasTimer(Action handler) => timers.Has(handler);

    [Lua]
    public static void CallNextFrame(Action handler) => timers.AddNextFrame(new TimerData(), handler);

    public static void CallNextFrame<T>(Action<T> handler, T arg1) =>
        timers.AddNextFrame(new TimerData<T>(arg1), handler);

    public static void CallNextFrame<T, U>(Action<T, U> handler, T arg1, U arg2) =>
        timers.AddNextFrame(new TimerData<T, U>(arg1, arg2), handler);

    public static void CallNextFrame<T, U, V>(Action<T, U, V> handler, T arg1, U arg2, V arg3) =>
        timers.AddNextFrame(new TimerData<T, U, V>(arg1, arg2, arg3), handler);

    [Lua]
    public static void Tick() => timers.Tick();

    [Lua]
    public static void Reset() => timers.Reset();

    /// <summary>The frame's game time in whole milliseconds.</summary>
    [Lua]
    public static int getCurrentTime() => TimerManager.getCurrentTime();

    /// <summary>Hours, minutes and seconds, as in 01:02:05.</summary>
    [Lua]
    public static string getTimeFmt(uint second) => TimerManager.getTimeFmt(second);

    /// <summary>Minutes and seconds within the hour, as in 2:05.</summary>
    [Lua]
    public static string getTimeFm(uint second) =>
        string.Create(CultureInfo.InvariantCulture, $"{second % 3600 / 60}:{second % 60:00}");

    /// <summary>The largest whole unit: minutes, hours or days.</summary>
    [Lua]
    public static string getTimeStr(uint second) => second switch
    {
        < 3600 => second / 60 + "分钟",
        < 86400 => second / 3600 + "小时",
        _ => (int)second / 86400 + "天",
    };

    private static void LogFailure(AbsTimerData timer, Exception error)
    {
        var prefix = timer.NInterval > 0 ? "do action error1:" : "do action error2:";
        LoggerHelper.Error(prefix + error.Message + ",stack:" + error.StackTrace, true);
    }
}
