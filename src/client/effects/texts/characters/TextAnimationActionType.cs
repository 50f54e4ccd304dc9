namespace Qelix;

/// <summary>On which characters a cell acts, and how they follow each other.</summary>
public enum TextAnimationActionType
{
    /// <summary>One after the other.</summary>
    Typer = 0,

    /// <summary>All at once.</summary>
    Wholeness = 1,

    /// <summary>Every few characters, at once.</summary>
    Spacing = 2,

    /// <summary>Every few characters, one after the other.</summary>
    SpacingTyper = 3,
}
