namespace Qelix;

/// <summary>On which characters a cell acts, and how they follow each other.</summary>
public enum TAActionType
{
    Typer = 0,
    Wholeness = 1,
    Spacing = 2,
    SpacingTyper = 3,
}
