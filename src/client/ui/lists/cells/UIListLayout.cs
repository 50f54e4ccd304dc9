/// <summary>The ways in which a cell list can arrange its cells.</summary>
public enum UIListLayout
{
    Vertical,
    Horizantal,
    Grid,
}
