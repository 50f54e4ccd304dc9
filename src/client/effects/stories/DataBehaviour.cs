using Engine;

namespace zub.Story;

/// <summary>Notes of a story's authors, kept in its template. The game does not read them.</summary>
public sealed class DataBehaviour : Component
{
    public List<string> Tracks = [], Objects = [], Positions = [], Scales = [], Rotations = [], Vcams = [], Refs = [], Prefs = [];
}
