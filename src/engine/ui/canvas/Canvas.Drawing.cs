/*
 * Turns the collected entries into draw items in two steps. Build writes the graphics into the
 * shared mesh, notes which stretch of indices one call can draw, and copies the mesh into this
 * canvas's own geometry. When a draw list asks, a root canvas hands out these runs and goes down
 * into a nested canvas where its run stands, so items follow the order of the entries.
 */
namespace Engine;

// The vertices of all graphics in one buffer, cut into as few draw calls as materials and textures allow.
public sealed partial class Canvas : IDrawSource
{
    /// <summary>The turn of everything that canvases draw, among what is see-through.</summary>
    private const int Queue = 3000;

    /// <summary>
    /// Shared by all canvases, so a build must clear it, fill it and copy it out before another
    /// canvas builds.
    /// </summary>
    private static readonly CanvasMesh mesh = new();

    private readonly Geometry geometry = new(VertexLayout.Canvas);
    private readonly List<CanvasRun> runs = [];

    void IDrawSource.AddTo(DrawList list)
    {
        // Nested canvases are sources too, but the root reaches them through its runs; answering
        // here as well would draw them twice.
        if (Above != null || !IsShown) return;
        var seenBy = Camera;
        var isSeen = list.Camera == null
            ? seenBy == null && mode != CanvasMode.World
            : list.Shows(Object.Layer) && (mode == CanvasMode.World || seenBy == list.Camera);
        if (isSeen) AddTo(list, this, list.DistanceTo(Transform.Position));
    }

    /// <param name="sorted">The canvas whose place in the drawing order counts.</param>
    private void AddTo(DrawList list, Canvas sorted, float distance)
    {
        foreach (var run in runs)
        {
            if (run.Nested is { } nested)
            {
                if (!nested.IsShown) continue;
                // An overriding canvas sorts by its own values and distance; any other passes on
                // those it was given, however deep it lies.
                if (nested.OverrideSorting) nested.AddTo(list, nested, list.DistanceTo(nested.Transform.Position));
                else nested.AddTo(list, sorted, distance);
                continue;
            }
            list.Add(new DrawItem
            {
                SortingLayer = sorted.SortingLayer,
                SortingOrder = sorted.SortingOrder,
                Queue = Queue,
                Distance = distance,
                Transform = sorted.Transform,
                ToWorld = Transform.ToWorld,
                Geometry = geometry,
                FirstIndex = run.First,
                IndexCount = run.Count,
                Material = run.Material!,
                Texture = run.Texture,
                Repeats = run.Repeats,
                HasGrey = run.HasGrey,
                Covers = Mode == CanvasMode.Camera,
            });
        }
    }

    private void Build()
    {
        Draw.CanvasesRebuilt++;
        mesh.Clear();
        runs.Clear();
        foreach (var entry in entries)
        {
            if (entry.Nested != null) runs.Add(new CanvasRun { Nested = entry.Nested });
            else AddGraphic(entry.Graphic!, entry.State);
        }
        geometry.Fill(mesh.Vertices, mesh.Indices);
    }

    private void AddGraphic(Graphic graphic, in CanvasState state)
    {
        if (state.Alpha == 0 || graphic.Indices.Length == 0 || graphic.HasLostPicture) return;
        var first = mesh.Indices.Length;
        var picture = CanvasPicture.Of(graphic);
        var placed = graphic.SharpPoint is { } point ? OnPixels(state, point) : state;
        if (!mesh.Add(graphic, placed, picture)) return;

        var run = new CanvasRun(graphic.DrawMaterial, picture.Own, picture.Repeats, first, mesh.Indices.Length - first, state.Grey);
        // Trying only the last run keeps the drawing order: textures A, B, A make three runs,
        // while A, A with 6 indices each make one of 12.
        if (runs.Count > 0 && runs[^1].TryJoin(run, out var both)) runs[^1] = both;
        else runs.Add(run);
    }
}
