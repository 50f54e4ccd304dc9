/*
 * Builds paths in the scene from saved data and recycles their objects through one stack per kind.
 * Create loads a text, has TrackSaveObj parse it and hands the result to Fetch, which takes a
 * root, nodes, pull points and keys through Take, places them and lets the root measure itself.
 * Collect, which TrackRoot.Dispose calls, undoes this: it moves the parts below this manager's
 * inactive object and pushes them for the next Take.
 */
using System.Text.Json;
using Engine;
using zub.util;

namespace Model;

/// <summary>Makes paths from their texts, and keeps the parts of those that are no longer needed.</summary>
public sealed class TrackManager : Component
{
    private const string Package = "bezier";

    private static TrackManager? _instance;

    private readonly Stack<TrackNode> _nodePool = [];
    private readonly Stack<TrackFovNode> _fovNodePool = [];
    private readonly Stack<TrackRotNode> _rotNodePool = [];
    private readonly Stack<TrackCtrlPoint> _ctrlPointPool = [];
    private readonly Stack<TrackRoot> _trackRootPool = [];

    /// <summary>
    /// Made on first use, and again after the old object has been destroyed; such a new manager
    /// starts with empty stacks.
    /// </summary>
    public static TrackManager Instance => _instance.Alive() ? _instance : _instance = new SceneObject("trackRoot").Add<TrackManager>();

    /// <summary>Loads a path by its name; null if there is none or its text is faulty.</summary>
    public TrackRoot? Create(string id)
    {
        var file = id + TrackSaveObj.Extension;
        if (AssetBundleHelper.LoadRes<TextAsset>(Package, file) is not { } text)
        {
            LoggerHelper.Error($"there is no path {file}", false);
            return null;
        }
        try
        {
            var data = TrackSaveObj.Read(text.Text);
            data.FileName = id;
            return Fetch(data);
        }
        catch (JsonException failure)
        {
            LoggerHelper.Error($"the path {file} can't be read: {failure.Message}", false);
            return null;
        }
    }

    public TrackRoot Fetch(TrackSaveObj data)
    {
        var root = GetRoot(data.FileName);
        root.Nodes = [.. data.Nodes.Select((saved, i) => Place(GetNode("node_" + i), saved))];
        // Links neighbours; the first node's FrontNode and the last one's NextNode stay null,
        // because Collect cleared them on reused nodes.
        for (var i = 1; i < root.Nodes.Length; i++) (root.Nodes[i - 1].NextNode, root.Nodes[i].FrontNode) = (root.Nodes[i], root.Nodes[i - 1]);
        // Keys are placed with GetPosition, which reads the section lengths; without this call it
        // would use those of the root's former path, or none.
        root.ReCalLength();

        root.FovNodes = [.. data.FovNodes.Select((saved, i) =>
        {
            var key = PutOnPath(GetFovNode("fov_" + i), saved.Percent);
            (key.Percent, key.Fov) = (saved.Percent, saved.Fov);
            return key;
        })];
        root.RotNodes = [.. data.RotNodes.Select((saved, i) =>
        {
            var key = PutOnPath(GetRotNode("rot_" + i), saved.Percent);
            (key.Percent, key.Transform.LocalEuler) = (saved.Percent, saved.Rotation);
            return key;
        })];
        // The root has its keys only now; this call sorts them by share for TryGetRot and
        // TryGetFov, while the lengths come out as before.
        root.ReCalLength();
        return root;

        TrackNode Place(TrackNode node, TrackSaveNode saved)
        {
            node.Transform.SetParent(root.Transform, false);
            node.LocalPosition = saved.Position;
            (node.CtrlPoint1, node.CtrlPoint2) = (GetCtrlPoint("ctrl_1"), GetCtrlPoint("ctrl_2"));
            (node.CtrlPoint1!.LocalPosition, node.CtrlPoint2!.LocalPosition) = (saved.CtrlPoint1.Position, saved.CtrlPoint2.Position);
            return node;
        }

        T PutOnPath<T>(T key, float percent) where T : Component
        {
            key.Transform.SetParent(root.Transform, false);
            // GetPosition clamps the share: a key at 1.2 stands at the end of the path, yet its
            // Percent stays 1.2.
            key.Transform.Position = root.GetPosition(percent);
            return key;
        }
    }

    public TrackRoot GetRoot(string name) => Take(_trackRootPool, name);

    public TrackNode GetNode(string name) => Take(_nodePool, name);

    public TrackCtrlPoint GetCtrlPoint(string name) => Take(_ctrlPointPool, name);

    public TrackFovNode GetFovNode(string name) => Take(_fovNodePool, name);

    public TrackRotNode GetRotNode(string name) => Take(_rotNodePool, name);

    /// <summary>Takes a path apart.</summary>
    public void Collect(TrackRoot root)
    {
        foreach (var node in root.Nodes)
        {
            Keep(_ctrlPointPool, node.CtrlPoint1);
            Keep(_ctrlPointPool, node.CtrlPoint2);
            // The points now wait for other nodes. The setters ignore null, so a node lets go of
            // them this way; if it kept them, it would bend with another path.
            node.ForgetPoints();
            node.Clear();
            Keep(_nodePool, node);
        }
        foreach (var key in root.FovNodes) Keep(_fovNodePool, key);
        foreach (var key in root.RotNodes) Keep(_rotNodePool, key);
        (root.Nodes, root.FovNodes, root.RotNodes) = ([], [], []);
        Keep(_trackRootPool, root);
    }

    /// <summary>What waits here is hidden.</summary>
    protected override void WhenCreated() => Object.SetActive(false);

    protected override void WhenDestroyed() => _instance = null;

    /// <summary>A part that was used before begins at the middle of the world again, unturned.</summary>
    private static T Take<T>(Stack<T> idle, string name) where T : Component, new()
    {
        // Parts that were destroyed while they waited are dropped; a new object is made once the
        // stack is empty.
        while (idle.TryPop(out var part))
        {
            if (!part.Alive()) continue;
            part.Object.Name = name;
            part.Transform.SetParent(null, false);
            part.Transform.Identity();
            return part;
        }
        return new SceneObject(name).Add<T>();
    }

    private void Keep<T>(Stack<T> idle, T? part) where T : Component
    {
        if (!part.Alive()) return;
        part.Transform.SetParent(Transform, false);
        idle.Push(part);
    }
}
