namespace Engine;

/// <summary>Something that cameras draw: it registers with <see cref="DrawList.Sources"/> while it is active.</summary>
internal interface IDrawSource
{
    /// <summary>Adds what the list's camera sees of it. Called for every camera, and once a frame for overlays.</summary>
    void AddTo(DrawList list);
}
