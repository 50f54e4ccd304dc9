namespace zub.skill;

/// <summary>The time of one skill: a clock of the battle, shifted by an offset.</summary>
internal sealed class ActionTimeline
{
    /// <summary>For each reader that there ever was whether it still reads.</summary>
    private readonly List<bool> observers = [];

    private int reading;

    /// <summary>Which clock it follows.</summary>
    public int Type { get; set; }

    public float Offset { get; set; }

    /// <summary>What the fight's clock showed when it began to follow its clock.</summary>
    public float LogicStart { get; set; }

    /// <summary>Scripts have ended it; it stays only for its readers.</summary>
    public bool HasEnded { get; set; }

    public bool WasRead => observers.Count > 0;

    public bool IsRead => reading > 0;

    /// <summary>Answers the reader's slot, from 1 on.</summary>
    public uint AddObserver()
    {
        observers.Add(true);
        reading++;
        return (uint)observers.Count;
    }

    /// <summary>False for a slot that was never given.</summary>
    public bool RemoveObserver(uint slot)
    {
        if (slot == 0 || slot > observers.Count) return false;
        if (observers[(int)slot - 1]) reading--;
        observers[(int)slot - 1] = false;
        return true;
    }
}
