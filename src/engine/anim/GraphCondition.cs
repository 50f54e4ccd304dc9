/*
 * Compares one parameter with a fixed value; Link must have found the parameter's place before the
 * animator looks up its value and passes it to Holds.
 */
namespace Engine;

/// <summary>What a parameter must be for a transition.</summary>
[Stored]
public sealed class GraphCondition
{
    public string Parameter = "";
    public ConditionKind Kind;

    /// <summary>What numbers are compared with.</summary>
    public float Value;

    internal int Place { get; private set; }

    internal bool UsesTrigger { get; private set; }

    /// <summary>
    /// False makes the transition that owns the condition drop out of its layer.
    /// </summary>
    internal bool Link(AnimatorGraph graph)
    {
        Place = graph.Find(Parameter);
        UsesTrigger = Place >= 0 && graph.Parameters[Place].Kind == ParameterKind.Trigger;
        return Place >= 0;
    }

    /// <summary>
    /// Same and Other compare exactly, without tolerance.
    /// </summary>
    internal bool Holds(double value) => Kind switch
    {
        ConditionKind.On => value != 0,
        ConditionKind.Off => value == 0,
        ConditionKind.Above => value > Value,
        ConditionKind.Below => value < Value,
        ConditionKind.Same => value == Value,
        _ => value != Value,
    };
}
