/*
 * Casts rays at colliders of known size and lets a walker fall, comparing the results with
 * distances worked out by hand. The ray tests place their bodies along the z axis and shoot from z
 * = 0, so a hit's distance equals its z. The shared `hits` array has four places, which also
 * limits how many bodies RayAll can report.
 */
using System.Numerics;

namespace Engine.Tests.physics;

public sealed class RayTests : EngineTest
{
    private readonly Hit[] hits = new Hit[4];

    [Theory]
    [InlineData("box", 0, 0, 9)]
    [InlineData("box", 1.9f, 0, 9)]
    [InlineData("box", 2.1f, 0, -1)]
    [InlineData("capsule", 0, 0, 9)]
    [InlineData("capsule", 0, 2.9f, 9.564f)]
    [InlineData("capsule", 0, 3.1f, -1)]
    [InlineData("capsule", 1.01f, 0, -1)]
    [InlineData("mesh", 0.5f, 0.5f, 10)]
    [InlineData("mesh", -0.5f, -0.5f, -1)]
    public void A_ray_meets_a_body_where_it_is(string kind, float x, float y, float distance)
    {
        var o = new SceneObject(kind);
        o.Transform.Position = new Vector3(0, 0, 10);
        Collider body = kind switch
        {
            "box" => o.Add<BoxCollider>(),
            "capsule" => o.Add<CapsuleCollider>(),
            _ => o.Add<MeshCollider>(),
        };
        switch (body)
        {
            // The scale doubles the width to 4, so the box reaches from x = -2 to 2: 1.9 hits and
            // 2.1 misses. Its front lies at 10 - 1 = 9.
            case BoxCollider box: (box.Size, o.Transform.LocalScale) = (new Vector3(2, 1, 2), new Vector3(2, 1, 1)); break;
            // The caps are centred 2 above and below the middle. At y = 2.9 the ray passes 0.9
            // above the upper centre, where the cap is √(1 - 0.81) = 0.436 deep, and 10 - 0.436
            // gives 9.564.
            case CapsuleCollider capsule: (capsule.Radius, capsule.Height) = (1, 6); break;
            case MeshCollider mesh: mesh.Mesh = new Mesh { Points = [Vector3.Zero, new(0, 2, 0), new(2, 0, 0)], Triangles = [0, 1, 2] }; break;
        }

        // The direction is 5 long, yet distances must come out in world units: 9, not 9 / 5.
        var met = Physics.Ray(new Vector3(x, y, 0), new Vector3(0, 0, 5), out var hit);
        Assert.Equal(distance >= 0, met);
        if (met) Assert.Equal((distance, o, MathF.Round(distance, 2)), (MathF.Round(hit.Distance, 3), hit.Object, MathF.Round(hit.Point.Z, 2)));
        // The start lies 0.1 past the centre on each axis, inside the box and the capsule and
        // beyond the mesh's flat triangle.
        Assert.False(Physics.Ray(o.Transform.Position + new Vector3(0.1f), Vector3.UnitZ, out _), "from inside or behind");
    }

    [Fact]
    public void The_nearest_come_first_and_masks_length_and_activity_count()
    {
        var boxes = Enumerable.Range(1, 6).Select(i =>
        {
            var o = new SceneObject("box " + i) { Layer = i };
            // Box 1 stands farthest away at z = 12 and box 6 nearest at z = 2, so the order of
            // creation is the reverse of the order expected.
            o.Transform.Position = new Vector3(0, 0, 14 - 2 * i);
            return o.Add<BoxCollider>();
        }).ToArray();

        Assert.Equal(["6", "5", "4", "3"], Found());
        Assert.Equal(["4", "2"], Found(mask: 1 << 4 | 1 << 2));
        Assert.Equal(["6", "5"], Found(length: 4));
        // Neither a disabled collider nor a destroyed object may be hit any more, even though no
        // frame runs in between.
        boxes[5].Enabled = false;
        Life.Destroy(boxes[4].Object);
        Assert.Equal(["4", "3", "2", "1"], Found());

        // Only the counted part of the array is read, since the rest may hold hits of an earlier
        // call. The slice of the name drops "box ".
        string[] Found(float length = float.MaxValue, int mask = -1) =>
            [.. hits[..Physics.RayAll(Vector3.Zero, Vector3.UnitZ, hits, length, mask)].Select(hit => hit.Object.Name[4..])];
    }

    [Fact]
    public void A_walker_falls_onto_the_ground_and_follows_it()
    {
        var ground = new SceneObject("ground").Add<BoxCollider>();
        ground.Size = new Vector3(100, 2, 100);
        var walker = new SceneObject("walker").Add<CharacterMover>();
        (walker.Center, walker.Transform.Position) = (new Vector3(0, 1, 0), new Vector3(0, 5, 0));
        for (var i = 0; i < 60; i++)
        {
            Runner.Tick();
            // The upward 9 must be ignored, or the walker would never come down. Sideways, 60
            // steps at speed 3 make 6, so each tick lasts 1/30 second; the ground's top is at y =
            // 1, where the walker comes to rest.
            walker.SimpleMove(new Vector3(3, 9, 0));
        }
        Assert.Equal((6f, 1f), (MathF.Round(walker.Transform.Position.X, 3), MathF.Round(walker.Transform.Position.Y, 3)));
    }
}
