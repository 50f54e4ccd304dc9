using System.Numerics;

namespace Gallery;

/// <summary>Pairs that overlap, with a rule for each that decides who is on top. It must be the coral one, everywhere.</summary>
public static class DrawOrder
{
    private const float Cell = 1.6f;
    private const int Columns = 4;

    /// <summary>What decides, and how the coral and the green thing get their places.</summary>
    public static IReadOnlyList<(string Rule, Action<Vector3> Put)> Rules { get; } =
    [
        ("The nearer sprite", at => Pair(at, z: -1)),
        ("The higher order, though farther", at => Pair(at, z: 1).SortingOrder = 1),
        ("The higher layer, though the other has the higher order", at =>
        {
            Pair(at, z: 1).SortingLayer = SortingLayers.Id("UI");
            Sprite(Shapes.Sea, at, 0).SortingOrder = 9;
        }),
        ("The later queue, though farther", at => Pair(at, z: 1).Queue = 3001),
        ("The later one in the hierarchy, when all is equal", at => Pair(at, z: 0)),
        ("A solid body before a sprite", at =>
        {
            Shapes.PutCube(new Color(0, 0, 0, 1), at - Vector3.UnitZ, new Vector3(0.8f)).Own!.Set("_EmissionColor", Shapes.Coral);
            Sprite(Shapes.Sea, at, 1);
        }),
        ("A sprite before a solid body", at =>
        {
            Sprite(Shapes.Coral, at, -1);
            Shapes.PutCube(Shapes.Sea, at, new Vector3(0.8f));
        }),
        ("A sprite of the higher order before a canvas, though farther", at =>
        {
            Canvas(Shapes.Sea, at, -1);
            Sprite(Shapes.Coral, at, 0).SortingOrder = 1;
        }),
        ("A canvas of the higher order before a solid body, though behind it", at =>
        {
            Shapes.PutCube(Shapes.Sea, at, new Vector3(0.8f));
            Canvas(Shapes.Coral, at, 1).SortingOrder = 1;
        }),
        ("The nearer of two canvases", at =>
        {
            Canvas(Shapes.Coral, at, -1);
            Canvas(Shapes.Sea, at, 0);
        }),
    ];

    /// <summary>The middle of a rule's cell, in the scene.</summary>
    public static Vector3 Place(int rule) => new((rule % Columns - (Columns - 1) / 2f) * Cell, 3 - rule / Columns * Cell, 0);

    [GalleryScene("draw-order")]
    public static void Build()
    {
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 0, -10));
        camera.Object.Tag = "MainCamera";
        (camera.Orthographic, camera.OrthoSize, camera.Background) = (true, 6, Shapes.Night);
        for (var i = 0; i < Rules.Count; i++) Rules[i].Put(Place(i));
    }

    /// <summary>A green sprite, then a coral one that overlaps it; returns the coral one.</summary>
    private static SpriteRenderer Pair(Vector3 at, float z)
    {
        Sprite(Shapes.Sea, at, 0);
        return Sprite(Shapes.Coral, at, z);
    }

    private static SpriteRenderer Sprite(Color color, Vector3 at, float z) =>
        Shapes.PutSprite(Shapes.Square, color, Aside(color, at, z), 0.8f);

    /// <summary>A canvas in the scene that holds one plain square.</summary>
    private static Canvas Canvas(Color color, Vector3 at, float z)
    {
        var canvas = new SceneObject("canvas", rect: true).Add<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.Transform.Position = Aside(color, at, z);
        canvas.Transform.LocalScale = new Vector3(0.01f);
        var square = new SceneObject("square", canvas.Transform, rect: true);
        square.Rect!.sizeDelta = new Vector2(80, 80);
        square.Add<Image>().Color = color;
        return canvas;
    }

    private static Vector3 Aside(Color color, Vector3 at, float z) =>
        at + (color == Shapes.Coral ? new Vector3(0.15f, 0.15f, z) : new Vector3(-0.15f, -0.15f, z));
}
