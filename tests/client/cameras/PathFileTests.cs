/*
 * Writes camera paths with TrackSaveObj, reads them back through TrackManager and compares text,
 * places, turns and fields of view. Draw builds the reference path, and Write turns a path into
 * its file text by way of a real file. A Store supplies the files that TrackManager reads, while
 * tests without one open a Headless engine. Disposed paths give their nodes back, so the round
 * trip also checks that a second path reuses them without traces of the first.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Model;

namespace Client.Tests.cameras;

/// <summary>Paths for cameras that lie in files of their own.</summary>
[Collection("engine")]
public sealed class PathFileTests
{
    private const string Name = "way";

    [Fact]
    public void A_path_comes_back_from_its_file_as_it_was_written_and_its_parts_serve_the_next_one()
    {
        var written = "";
        // The path is drawn and written inside the store's callback, which also keeps the text in
        // written for the comparisons below.
        using var store = new Store(("bezier", [], () => Store.Text(Name + ".bezier", written = Write(Draw()))));
        var path = TrackManager.Instance.Create(Name)!;
        Assert.Equal((Name, 3, "node_2"), (path.Object.Name, path.Nodes.Length, path.Final!.Object.Name));
        Assert.Equal(written, Write(path));

        // The node array is kept here because the nodes are looked at again after the path is
        // disposed.
        var (drawn, parts) = (Draw(), path.Nodes);
        for (var t = 0f; t <= 1; t += 0.05f)
        {
            Assert.True(Vector3.Distance(drawn.GetPosition(t), path.GetPosition(t)) < 0.001f, $"another place at {t}");
            Assert.Equal((drawn.TryGetFov(t, out var fov), drawn.TryGetRot(t, out var turn)), (path.TryGetFov(t, out var fovNow), path.TryGetRot(t, out var turnNow)));
            Assert.Equal(fov, fovNow, 0.001f);
            // A quaternion and its negative are the same turn, hence the absolute value. A product
            // of 0.9999 allows about 1.6 degrees between the two.
            Assert.True(MathF.Abs(Quaternion.Dot(turn, turnNow)) > 0.9999f, $"another turn at {t}");
        }

        // The path is moved before it is given back, so a reused part that kept this offset would
        // show in the last comparison.
        path.Transform.Position = Vector3.One;
        path.Dispose();
        Assert.False(parts[0].Object.ActiveInTree);
        // The expression is null only if both control points are gone.
        Assert.All(parts, static part => Assert.Null(part.CtrlPoint1 ?? part.CtrlPoint2));
        var next = TrackManager.Instance.Create(Name)!;
        Assert.Equal(written, Write(next));
        Assert.True(next.Object.ActiveInTree && next.Nodes.All(parts.Contains), "It does not use the parts of the first one.");
        Assert.Equal(drawn.GetPosition(0.5f), next.GetPosition(0.5f));
    }

    [Fact]
    public void A_node_without_neighbours_keeps_what_bends_the_path()
    {
        using var engine = new Headless();
        var path = Draw();
        var middle = path.GetPosition(0.3f);
        path.Nodes[1].FrontNode = path.Nodes[0];
        // Clear drops the link to the neighbour but must leave the control points, so the place at
        // 0.3 stays exactly the same.
        foreach (var node in path.Nodes) node.Clear();
        path.ReCalLength();
        Assert.Equal((middle, null), (path.GetPosition(0.3f), path.Nodes[1].FrontNode));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"Nodes\":null}")]
    [InlineData("{\"Nodes\":[{\"Position\":{\"x\":1,\"y\":2}}]}")]
    [InlineData("{\"Nodes\":[null]}")]
    public void A_faulty_file_gives_no_path(string text)
    {
        using var store = new Store(("bezier", [], () => Store.Text(Name + ".bezier", text)));
        Assert.Null(TrackManager.Instance.Create(Name));
        // The store holds no file of this name; a missing path gives null just as a faulty one
        // does.
        Assert.Null(TrackManager.Instance.Create("lost"));
    }

    [Fact]
    public void Paths_are_written_only_below_the_folder_of_the_game()
    {
        using var engine = new Headless();
        // One path climbs out of the folder and the other is absolute. Being absolute is not
        // refused in itself: Write saves under an absolute path below Folders.Data.
        Assert.Throws<ArgumentException>(() => TrackSaveObj.Save(Draw(), "../way.bezier"));
        Assert.Throws<ArgumentException>(() => TrackSaveObj.Save(Draw(), "/tmp/way.bezier"));
    }

    private static string Write(TrackRoot path)
    {
        var file = Path.Combine(Folders.Data, "paths", "drawn.bezier");
        TrackSaveObj.Save(path, file);
        var text = File.ReadAllText(file);
        // The whole "paths" folder goes with the file, so nothing else may be kept there while
        // these tests run.
        Directory.Delete(Path.GetDirectoryName(file)!, true);
        return text;
    }

    /// <summary>Three nodes, with two keys for the turn and for the field of view.</summary>
    private static TrackRoot Draw()
    {
        var path = new SceneObject("drawn").Add<TrackRoot>();
        path.Nodes = [Node(new Vector3(0, 8, -20)), Node(new Vector3(3.3f, 9, -18)), Node(new Vector3(10, 8, -20.123456f))];
        // The second turn key lies at 0.75, so the comparison of the round trip also covers the
        // stretch behind the last key.
        path.RotNodes = [Key<TrackRotNode>(), Key<TrackRotNode>()];
        (path.RotNodes[1].Percent, path.RotNodes[1].Transform.LocalEuler) = (0.75f, new Vector3(20, 350, 0));
        path.FovNodes = [Key<TrackFovNode>(), Key<TrackFovNode>()];
        (path.FovNodes[0].Fov, path.FovNodes[1].Fov, path.FovNodes[1].Percent) = (30, 45.5f, 1);
        // Comes last, when the nodes and their control points are in place.
        path.ReCalLength();
        return path;

        TrackNode Node(Vector3 place)
        {
            var node = Key<TrackNode>();
            node.LocalPosition = place;
            (node.CtrlPoint1, node.CtrlPoint2) = (new SceneObject("after").Add<TrackCtrlPoint>(), new SceneObject("before").Add<TrackCtrlPoint>());
            (node.CtrlPoint1!.LocalPosition, node.CtrlPoint2!.LocalPosition) = (new Vector3(1, 2, 0.1f), new Vector3(-1, -2, 0));
            return node;
        }

        T Key<T>() where T : Component, new() => new SceneObject("part", path.Transform).Add<T>();
    }
}
