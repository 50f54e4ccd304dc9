using Engine;
using zub.util;

namespace zub.view;

/// <summary>Ticks the timers known by id, except while the game is in the background.</summary>
public sealed class Timer1Runner : Component
{
    protected override void EachFrame()
    {
        if (!ProjectRoot.GamePause) TimerManager.Tick();
    }
}
