namespace Engine;

public enum ParameterKind
{
    Float,
    Int,
    Bool,

    /// <summary>Stays set until a transition uses it or it is reset.</summary>
    Trigger,
}
