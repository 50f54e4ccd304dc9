namespace Engine;

/// <summary>A call that waits for its time, once or again and again.</summary>
/// <param name="Owner">Its end ends the call; null for what nobody can cancel.</param>
internal sealed record DelayedCall(Component? Owner, Action Action, float Every, bool RealTime)
{
    public double DueAt { get; set; }

    public bool IsOver { get; private set; }

    /// <summary>Compares calls by game time with calls by real time.</summary>
    public double Overdue => Clock.Exact(RealTime) - DueAt;

    public bool Fits(Component owner, Action? action) => Owner == owner && (action == null || Action == action);

    public void End()
    {
        if (IsOver) return;
        IsOver = true;
        if (Owner != null) Owner.PendingCount--;
    }
}
