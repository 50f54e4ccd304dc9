using Engine;
using zub.util;

namespace zub.view;

/// <summary>Ticks the timers known by handler, except while the game is in the background.</summary>
public sealed class Timer2Runner : Component
{
    protected override void EachFrame()
    {
        if (!ProjectRoot.GamePause) TimerManager2.Tick();
    }
}
