/*
 * Checks how objects in a tree get their place, turn, scale and order from their parents. The
 * tests set local or world values, read back what follows from them, and compare it with numbers
 * that can be worked out by hand. Turned puts a turned axis into words, so that rotations can be
 * compared as text.
 */
using System.Numerics;

namespace Engine.Tests.scene;

/// <summary>Places and turns of objects in a tree.</summary>
public sealed class PlaceTests : EngineTest
{
    /// <summary>Angles, and where they turn right, up and forward: z first, then x, then y.</summary>
    [Theory]
    [InlineData(90, 0, 0, "right up>forward forward>down")]
    [InlineData(0, 90, 0, "right>back up forward>right")]
    [InlineData(0, 0, 90, "right>up up>left forward")]
    [InlineData(90, 90, 0, "right>back up>right forward>down")]
    [InlineData(0, 90, 90, "right>up up>forward forward>right")]
    [InlineData(90, 0, 90, "right>forward up>left forward>down")]
    public void Angles_turn_the_axes(float x, float y, float z, string expected)
    {
        var t = new SceneObject().Transform;
        t.Euler = new Vector3(x, y, z);
        // With 90, 90, 0 the turn about x takes up to forward, then the one about y takes forward
        // to right, which gives up>right.
        Assert.Equal(expected, $"{Turned("right", t.Right)} {Turned("up", t.Up)} {Turned("forward", t.Forward)}");
        // The angles read back may differ from those written and still mean the same turn, and a
        // quaternion and its negative are one rotation; hence the absolute value.
        Assert.True(MathF.Abs(Quaternion.Dot(t.Rotation, MathX.FromEuler(t.Euler))) > 0.9999f);
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(-2, 3, 1)]
    [InlineData(2, 1, 0)]
    public void A_move_to_another_parent_keeps_the_place_in_the_world(float x, float y, float z)
    {
        var parent = new SceneObject().Transform;
        parent.Position = new Vector3(5, 6, 7);
        parent.LocalScale = new Vector3(x, y, z);
        var t = new SceneObject().Transform;
        // The z equals the parent's 7 because a parent scaled to 0 in z can hold a child only in
        // its own plane. For the same reason the world scale below may lose its 6.
        t.Position = new Vector3(1, 2, 7);
        t.LocalScale = new Vector3(4, 5, 6);
        t.SetParent(parent);
        Assert.True(MathX.Near(new Vector3(1, 2, 7), t.Position));
        Assert.Equal(new Vector3(4, 5, z == 0 ? 0 : 6), t.WorldScale);
        Assert.True(MathX.Near(t.LocalPosition, parent.PointToLocal(t.Position)));
        t.SetParent(null);
        Assert.True(MathX.Near(new Vector3(1, 2, 7), t.Position));

        t.SetParent(parent, false);
        Assert.True(MathX.Near(new Vector3(1, 2, 7), t.LocalPosition));
    }

    [Fact]
    public void Places_follow_every_parent_whenever_they_are_read()
    {
        var a = new SceneObject().Transform;
        var b = new SceneObject("b", a).Transform;
        var c = new SceneObject("c", b).Transform;
        c.LocalPosition = Vector3.UnitZ;
        Assert.Equal(Vector3.UnitZ, c.Position);
        var count = c.MoveCount;
        b.LookAt(Vector3.UnitX, Vector3.UnitY);
        Assert.True(MathX.Near(Vector3.UnitX, c.Position));
        a.LocalPosition = new Vector3(0, 1, 0);
        a.LocalScale = new Vector3(2);
        // From a at (0, 1, 0), b's forward, now (1, 0, 0), counts twice. The quarter turn below
        // takes right to back and so gives (0, 1, -2).
        Assert.True(MathX.Near(new Vector3(2, 1, 0), c.Position));
        Assert.NotEqual(count, c.MoveCount);
        b.TurnAround(new Vector3(0, 1, 0), Vector3.UnitY, 90);
        Assert.True(MathX.Near(new Vector3(0, 1, -2), c.Position));
        Assert.Throws<InvalidOperationException>(() => a.SetParent(c));
    }

    [Fact]
    public void Siblings_keep_their_order()
    {
        var parent = new SceneObject("p").Transform;
        foreach (var name in (string[])["a", "b", "c", "d"]) _ = new SceneObject(name, parent);
        parent.Find("a")!.SetLast();
        parent.Find("d")!.Index = 0;
        parent.Find("c")!.SetParent(null);
        Life.Destroy(parent.Find("b")!.Object);
        _ = new SceneObject("e", parent);
        // The order goes abcd, bcda, dbca, dba. The destroyed b leaves the list at once, without a
        // tick, so e gets index 2.
        Assert.Equal("d0 a1 e2", string.Join(' ', Enumerable.Range(0, parent.ChildCount).Select(i => parent.Child(i).Name + parent.Child(i).Index)));
    }

    private static string Turned(string axis, Vector3 to)
    {
        (string Name, Vector3 Way)[] ways =
        [
            ("right", Vector3.UnitX), ("left", -Vector3.UnitX), ("up", Vector3.UnitY), ("down", -Vector3.UnitY),
            ("forward", Vector3.UnitZ), ("back", -Vector3.UnitZ),
        ];
        // Without a match the name is null and the result is a text like "right>", which equals no
        // expected one.
        var way = Array.Find(ways, way => MathX.Near(way.Way, to)).Name;
        return way == axis ? axis : $"{axis}>{way}";
    }
}
