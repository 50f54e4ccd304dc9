/// <summary>Whether a grid fills rows and scrolls down, or fills columns and scrolls to the right.</summary>
public enum UIListAlign
{
    Horizantal,
    Vertical,
}
