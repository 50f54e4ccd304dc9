namespace Engine;

/// <summary>Arranges its children from top to bottom.</summary>
public class ColumnGroup : LineGroup
{
    protected override bool Vertical => true;
}
