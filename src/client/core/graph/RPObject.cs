using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>An asset that holds a graph of keyed nodes.</summary>
public sealed class RPObject : DataAsset
{
    public long RootID;

    [Stored]
    private List<RPNode> _nodes = [];

    private Dictionary<long, RPNode>? _nodeMap;

    public List<RPNode> ALlNodes => _nodes;

    public RPNode? Root => GetNode(RootID);

    /// <summary>The nodes by their ids, built when first asked for after loading. An id that stands twice is an error.</summary>
    private Dictionary<long, RPNode> NodeMap
    {
        get
        {
            if (_nodeMap != null) return _nodeMap;
            foreach (var node in _nodes) node.Root = this;
            return _nodeMap = _nodes.ToDictionary(node => node.InstanceID);
        }
    }

    public void CreateRoot()
    {
        if (Root == null) RootID = CreateNode(Name, new Vector2(100, 100)).InstanceID;
    }

    public RPNode CreateNode(string key, Vector2 position)
    {
        var node = new RPNode { Root = this, InstanceID = IdGenerater.Instance.GenerateId(), Key = key, Position = position };
        NodeMap.Add(node.InstanceID, node);
        _nodes.Add(node);
        return node;
    }

    /// <summary>Removes a node; others may still name its id.</summary>
    public void DeleteNode(long instanceID)
    {
        if (NodeMap.Remove(instanceID, out var node)) _nodes.Remove(node);
    }

    public RPNode? GetNode(long instanceID) => NodeMap.GetValueOrDefault(instanceID);
}
