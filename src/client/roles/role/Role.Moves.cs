namespace zub;

/// <summary>Its ways over the ground. Places are units of the world, times are seconds.</summary>
public sealed partial class Role
{
    /// <summary>Walks to a place. The callback comes once, whatever becomes of the walk.</summary>
    public void WalkToPos(float x, float y, float tm, Action? moveEndCallBack)
    {
    }

    public void WalkToPos(float x, float y, float tm) => WalkToPos(x, y, tm, null);

    /// <summary>Moves along the authored way <paramref name="tp"/>; 0 is a plain walk.</summary>
    public void MoveRole(int tp, float x, float y, float tm, bool changedir, float height)
    {
    }

    public void UpdateMove()
    {
    }

    public void StopMove()
    {
    }

    public void StopRun()
    {
    }
}
