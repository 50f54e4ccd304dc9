using Engine;
using zub.util;

namespace zub.view;

/// <summary>Ticks the timers known by id, also while the game is in the background.</summary>
public sealed class TimerRunner : Component
{
    protected override void EachFrame() => TimerManager.Tick();
}
