using Engine;
using zub.util;

namespace zub.skill;

/// <summary>Moves the clocks of the battle by real time. While the window is minimised they rest, as the game does.</summary>
public sealed class CombatTimeRunner : Component
{
    protected override void EachFrame()
    {
        if (!TimeScale.IsHalted) CombatTime.Update(Clock.RealStep, Clock.RealStep);
    }
}
