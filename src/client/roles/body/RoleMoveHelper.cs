using System.Numerics;

namespace zub;

/// <summary>Walks a unit over the ground, or leads it along an authored way. Times are seconds of the clock that its caller passes.</summary>
public sealed class RoleMoveHelper(Role role)
{
    public Role role { get; } = role;

    public bool running { get; private set; }

    public void StartMove(float curTime, int tp, float duration, Vector3 destPos, bool changeDir, float height)
    {
    }

    /// <summary>False once no move runs.</summary>
    public bool Update(float tm) => false;

    public void Stop() => running = false;

    public void OnPause(bool pause, float tm)
    {
    }
}
