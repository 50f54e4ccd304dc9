namespace Engine;

/// <summary>From when on an animation shows another part in a slot.</summary>
[Stored]
public sealed class PartSwitch
{
    /// <summary>In seconds.</summary>
    public float Time;

    /// <summary>The slot's place among those of the skeleton.</summary>
    public int Slot;

    /// <summary>Empty = none.</summary>
    public string Part = "";
}
