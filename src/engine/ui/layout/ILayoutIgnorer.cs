namespace Engine;

/// <summary>Keeps its object out of the group above it.</summary>
public interface ILayoutIgnorer
{
    bool IgnoresLayout { get; }
}
