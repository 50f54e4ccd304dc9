/*
 * Sends six figures along one shared route of six points, each starting at its own point, and lets
 * 120 frames pass so that they are under way when the scene opens. Send also serves other callers,
 * with a cast of their own.
 */
using System.Numerics;
using Gallery.Roles;
using zub;

namespace Gallery.Actors;

/// <summary>Six keepers who stroll across a hall, there and back.</summary>
internal static class Walkers
{
    private static readonly List<Vector3> route = [new(-4, 0, 6), new(-1, 0, 5), new(2, 0, 2), new(-2, 0, -1), new(1.5f, 0, -4), new(4, 0, -5)];

    [GalleryScene("walkers")]
    private static void Build()
    {
        Heroes.Light(new Vector3(0, 18, -30), new Vector3(0, 0.5f, 0), 24);
        foreach (var point in route) Shapes.PutCube(Shapes.Gold, point, new Vector3(0.3f, 0.02f, 0.3f));
        var cast = new Cast();
        for (var i = 0; i < 6; i++) Send(cast, i);
        Runner.Ticks(120);
    }

    /// <summary>
    /// The figure number is also the index of its starting point, so it must lie within the route.
    /// </summary>
    internal static Transform Send(Cast cast, int figure)
    {
        var model = cast.Put(figure, route[figure], 180).Object;
        // First the rest of the route, then twenty full passes, backwards first. Figure 2 gets 4
        // points and then 120 more.
        List<Vector3> way = [.. route.Skip(figure)];
        for (var i = 0; i < 20; i++) way.AddRange(i % 2 == 0 ? route.AsEnumerable().Reverse() : route);
        model.Add<HomeRoleMoveCtrl>().MoveToPos(figure, 0, way, model.Transform, 2, null, null);
        return model.Transform;
    }
}
