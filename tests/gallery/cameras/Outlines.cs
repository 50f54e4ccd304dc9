using System.Numerics;
using Model;

namespace Gallery;

/// <summary>A camera path over a marked field, as its author sees it: the way itself, and the arms that pull it.</summary>
internal sealed class Outlines : Component
{
    private const int Pieces = 40;

    private static readonly Rect field = new(-3, -2, 6, 4);

    private TrackRoot path = null!;

    [GalleryScene("camera-path")]
    private static void Show()
    {
        var camera = Shapes.Put<Camera>("eye", new Vector3(0, 8, -7));
        camera.Background = Shapes.Night;
        camera.Transform.LookAt(default, Vector3.UnitY);
        var scene = new SceneObject("way").Add<Outlines>();
        scene.path = scene.Object.Add<TrackRoot>();
        scene.path.Nodes = [Node(new(-2.5f, 0, -1.5f), new(0, 0, 2.5f)), Node(new(0, 1, 0), new(1.5f, 0, 0)), Node(new(2.5f, 0, 1.5f), new(0, 0, 2.5f))];
        scene.path.ReCalLength();
    }

    protected override void EachFrame()
    {
        GizmosHelper.Draw2DCube(field, Shapes.Sea with { A = 0.4f });
        GizmosHelper.DrawRect(field, Shapes.Warm, 0);
        for (var i = 0; i < Pieces; i++) GizmosHelper.DrawLine(path.GetPosition((float)i / Pieces), path.GetPosition((i + 1f) / Pieces), Shapes.Gold);
        foreach (var node in path.Nodes) GizmosHelper.DrawLine(node.CtrlPoint2!.Position, node.CtrlPoint1!.Position, Shapes.Coral);
    }

    /// <param name="arm">From the node to the point that pulls the way on from there.</param>
    private static TrackNode Node(Vector3 at, Vector3 arm)
    {
        var node = Shapes.Put<TrackNode>("node", at);
        (node.CtrlPoint1, node.CtrlPoint2) = (Shapes.Put<TrackCtrlPoint>("on", arm), Shapes.Put<TrackCtrlPoint>("back", -arm));
        return node;
    }
}
