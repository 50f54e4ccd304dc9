using System.Numerics;

namespace Qelix;

/// <summary>A node of a stored graph; parents and children are named by their ids.</summary>
public sealed class RPNode
{
    public long InstanceID;
    public Vector2 Position;
    public List<long> PNodes = [];
    public List<long> CNodes = [];
    public string Key = "";
    public List<string> DirtyEvents = [];
    public bool DynamicNode;
    public int Index;

    public bool Dirty { get; set; } = true;

    /// <summary>The graph that holds this node.</summary>
    public RPObject? Root { get; set; }
}
