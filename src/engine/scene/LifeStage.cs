namespace Engine;

/// <summary>The way of an engine object from its making to its end.</summary>
internal enum LifeStage
{
    Living,

    /// <summary>Destroyed; its last callbacks are still to come.</summary>
    Destroyed,

    /// <summary>Its last callbacks run: for them it exists once more.</summary>
    Ending,

    Ended,
}
