/// <summary>What a press of the tester does.</summary>
public enum ClickMode
{
    NORMAL,

    /// <summary>As <see cref="NORMAL"/>: presses are always reported.</summary>
    RECORD,

    /// <summary>It chooses a part of the interface, which does not hear of it.</summary>
    SELECT,
}
