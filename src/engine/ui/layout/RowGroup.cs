namespace Engine;

/// <summary>Arranges its children from left to right.</summary>
public class RowGroup : LineGroup
{
    protected override bool Vertical => false;
}
