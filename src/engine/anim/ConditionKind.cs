namespace Engine;

public enum ConditionKind
{
    /// <summary>A trigger is set, or a bool is true.</summary>
    On,
    Off,
    Above,
    Below,
    Same,
    Other,
}
