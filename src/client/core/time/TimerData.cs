/*
 * Pairs a handler with its arguments, so that TimerService can queue and run calls of different
 * shapes through AbsTimerData. The service sets Action before it queues a timer, and DoAction
 * later invokes that handler with the arguments held at that moment.
 */
namespace zub.util;

/// <summary>A pending call without arguments.</summary>
public sealed class TimerData : AbsTimerData
{
    private Action? m_action;

    /// <summary>
    /// A delegate that is no Action becomes null here without an error, and DoAction would then
    /// throw a NullReferenceException.
    /// </summary>
    public override Delegate? Action { get => m_action; set => m_action = value as Action; }

    public override void DoAction() => m_action!();
}

/// <summary>A pending call with one argument.</summary>
public sealed class TimerData<T>(T arg1) : AbsTimerData
{
    private Action<T>? m_action;

    /// <summary>
    /// Read at each DoAction, so a change reaches the later calls of a repeating timer.
    /// </summary>
    public T Arg1 { get; set; } = arg1;

    public override Delegate? Action { get => m_action; set => m_action = value as Action<T>; }

    public override void DoAction() => m_action!(Arg1);
}

/// <summary>A pending call with two arguments.</summary>
public sealed class TimerData<T, U>(T arg1, U arg2) : AbsTimerData
{
    private Action<T, U>? m_action;

    public T Arg1 { get; set; } = arg1;

    public U Arg2 { get; set; } = arg2;

    public override Delegate? Action { get => m_action; set => m_action = value as Action<T, U>; }

    public override void DoAction() => m_action!(Arg1, Arg2);
}

/// <summary>A pending call with three arguments.</summary>
public sealed class TimerData<T, U, V>(T arg1, U arg2, V arg3) : AbsTimerData
{
    private Action<T, U, V>? m_action;

    public T Arg1 { get; set; } = arg1;

    public U Arg2 { get; set; } = arg2;

    public V Arg3 { get; set; } = arg3;

    public override Delegate? Action { get => m_action; set => m_action = value as Action<T, U, V>; }

    public override void DoAction() => m_action!(Arg1, Arg2, Arg3);
}
