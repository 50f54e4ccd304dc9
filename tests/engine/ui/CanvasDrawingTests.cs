/*
 * Builds canvases under the fixture's Root, runs frames and checks places on the screen, mesh
 * rebuilds and the order of hits. Changes take effect with the next Runner.Tick, or with
 * Canvas.UpdateAll where the frame must not end, so each test changes something, updates and then
 * looks. Box and Nested make the objects, Scale and Film set up the root canvas, and HitsAt asks
 * the event system what lies under a point.
 */
using System.Numerics;

namespace Engine.Tests.ui;

/// <summary>Where canvases lie, in which order they draw, and how little they do for it.</summary>
[Collection("engine")]
public sealed class CanvasDrawingTests : UiFixture
{
    /// <summary>Screen point of a graphic that lies 100 units right of and 50 above the lower left corner of its canvas.</summary>
    public static TheoryData<string, Action<Canvas>, Vector2> Modes => new()
    {
        { "over the screen, a unit is a pixel", _ => { }, new Vector2(100, 50) },
        { "scaled by the width", canvas => Scale(canvas, 0), new Vector2(200, 100) },
        { "scaled by the height", canvas => Scale(canvas, 1), new Vector2(100, 50) },
        { "before an orthographic camera", canvas => Film(canvas, true), new Vector2(200, 100) },
        { "before a camera with perspective", canvas => Film(canvas, false), new Vector2(200, 100) },
    };

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_root_canvas_fills_the_view(string reason, Action<Canvas> change, Vector2 expected)
    {
        // The canvas gets its mode before the first frame, so that the tick lays it out
        // accordingly.
        change(Root);
        Box("mark", 100, 50, 10, 10).Object.Add<Image>();
        Runner.Tick();

        var mark = SceneObject.Find("mark")!.Transform.Position;
        // Without a camera, positions on the canvas are screen pixels already.
        var screen = Root.Camera?.WorldToScreen(mark) ?? mark;
        Assert.True(Vector2.Distance(expected, new Vector2(screen.X, screen.Y)) < 0.01f, $"{reason}: {screen}");
        Assert.True(UiSpace.ScreenToLocal(Root.Object.Rect!, expected, Root.Camera, out var local), reason);
        // The way back from the screen gives a point relative to the pivot of the canvas. Rect.Min
        // is its lower left corner in the same terms, so the mark lies at (100, 50) from there.
        Assert.True(Vector2.Distance(new Vector2(100, 50) + Root.Object.Rect!.Rect.Min, local) < 0.01f, $"{reason}: {local}");
    }

    [Fact]
    public void A_graphic_that_changes_while_its_mesh_is_made_gets_a_new_one_with_the_next_frame()
    {
        var graphic = Box("changing", 0, 0, 10, 10).Object.Add<Changing>();
        Runner.Tick();
        Assert.Equal((1, Color.White), (graphic.Made, graphic.Shown));
        // Three frames make just one more mesh: the second filling sets black on black, which is
        // no change.
        Runner.Ticks(3);
        Assert.Equal((2, Color.Black), (graphic.Made, graphic.Shown));
    }

    [Fact]
    public void Only_the_canvas_that_changed_is_rebuilt()
    {
        var other = Nested("other", 0);
        var moved = Box("moved", 0, 0, 10, 10, other).Object;
        var still = Box("still", 0, 0, 10, 10).Object.Add<Image>();
        var image = moved.Add<Image>();
        // Gives "still" a sibling behind it; otherwise SetLast would change no order.
        Box("neighbour", 0, 0, 10, 10).Object.Add<Image>();
        // The cases run in turn on the same objects, and each expects the number of canvases
        // rebuilt in its own frame. Moving a whole nested canvas rebuilds none, as the meshes
        // inside it stay as they are.
        var changes = new (string What, Action Do, int Rebuilt)[]
        {
            ("nothing", () => { }, 0),
            ("a colour", () => image.Color = Color.Black, 1),
            ("a place", () => moved.Transform.LocalPosition += Vector3.UnitX, 1),
            ("the place of a whole canvas", () => other.LocalPosition += Vector3.UnitX, 0),
            ("the order of two siblings", () => still.Transform.SetLast(), 1),
            ("a group's alpha", () => other.Object.Add<CanvasGroup>().Alpha = 0.5f, 1),
            ("an object switched off", () => moved.SetActive(false), 1),
        };
        // Lets the first building finish, so that it does not count towards the first case.
        Runner.Ticks(3);
        foreach (var (what, change, rebuilt) in changes)
        {
            change();
            Runner.Tick();
            Assert.True(rebuilt == Draw.Stats.CanvasesRebuilt, $"{what}: {Draw.Stats.CanvasesRebuilt}");
        }
    }

    [Fact]
    public void The_topmost_by_order_and_then_by_hierarchy_takes_the_click()
    {
        Box("first", 0, 0, 50, 50).Object.Add<Image>();
        var high = Nested("high", 5);
        Box("in high", 0, 0, 50, 50, high).Object.Add<Image>();
        var inPlace = Nested("in place", null);
        Box("in nested", 0, 0, 50, 50, inPlace).Object.Add<Image>();
        Box("last", 0, 0, 50, 50).Object.Add<Image>();
        Runner.Tick();
        // Order 5 comes first; the rest share the root's order, where later siblings lie on top.
        // The nested canvas without an order takes its place among them, between "first" and
        // "last".
        Assert.Equal("in high,last,in nested,first", HitsAt(10, 10));

        // Now -1 puts "high" below the root canvas, and as last sibling the one in place comes out
        // on top.
        high.Object.Get<Canvas>()!.SortingOrder = -1;
        inPlace.SetLast();
        Runner.Tick();
        Assert.Equal("in nested,last,first,in high", HitsAt(10, 10));
    }

    [Fact]
    public void An_object_moved_to_another_canvas_is_drawn_there()
    {
        var other = Nested("other", 3);
        var image = Box("image", 0, 0, 50, 50).Object.Add<Image>();
        Runner.Tick();
        Assert.Contains(image, Root.Graphics);

        // Moves the graphic after it was listed by the root, so the tick must take it off one list
        // and put it on the other.
        image.Transform.SetParent(other);
        Runner.Tick();
        Assert.DoesNotContain(image, Root.Graphics);
        Assert.Contains(image, other.Object.Get<Canvas>()!.Graphics);
        Assert.Same(other.Object.Get<Canvas>(), image.Canvas);
    }

    [Fact]
    public void What_was_destroyed_is_not_drawn_in_the_same_frame()
    {
        var panel = Box("panel", 0, 0, 50, 50);
        var image = Box("image", 0, 0, 50, 50, panel).Object.Add<Image>();
        Runner.Tick();
        Life.Destroy(panel.Object);
        // Updates the canvases without ending the frame. The image still counts as alive, which
        // proves that the destruction has not been carried out, yet it must be neither listed nor
        // hit.
        Canvas.UpdateAll();
        Assert.True(image.Alive());
        Assert.DoesNotContain(image, Root.Graphics);
        Assert.Equal("", HitsAt(10, 10));
    }

    [Fact]
    public void A_canvas_in_the_world_is_pressed_and_dragged_through_the_main_camera()
    {
        var eye = new SceneObject("camera").Add<Camera>();
        (eye.Object.Tag, eye.Transform.Position) = ("MainCamera", new Vector3(0, 0, -10));
        (Root.Mode, Root.Object.Rect!.sizeDelta) = (CanvasMode.World, new Vector2(2, 1));
        Root.Transform.LocalPosition = new Vector3(1, 1, 0);
        // At scale 1 a canvas unit is a world unit, so the canvas reaches from 0 to 2 in x and
        // from 0.5 to 1.5 in y.
        Root.Transform.LocalScale = Vector3.One;
        Root.Object.Add<Image>();
        var slider = Root.Object.Add<Slider>();
        Runner.Tick();

        // x = 1.5 lies at three quarters of that width, hence the slider value of 0.75. The input
        // is fed before the tick that handles it.
        var place = eye.WorldToScreen(new Vector3(1.5f, 1.2f, 0));
        InputFeed.PointerAt(place.X, place.Y);
        InputFeed.ButtonDown(0);
        Runner.Tick();
        Assert.Equal(0.75f, slider.Value, 0.001f);
    }

    private static void Scale(Canvas canvas, float match)
    {
        // Match 0 scales by the width and 1 by the height. The expected factors of 2 and 1 for a
        // reference of 400 by 600 belong to a view of 800 by 600.
        var scale = canvas.Object.Add<CanvasScale>();
        (scale.Reference, scale.Match) = (new Vector2(400, 600), match);
    }

    private static void Film(Canvas canvas, bool orthographic)
    {
        Scale(canvas, 0);
        var camera = new SceneObject("camera").Add<Camera>();
        // Moved and turned, so the canvas has to follow the camera to fill its view.
        camera.Transform.Position = new Vector3(5, 6, 7);
        camera.Transform.LocalEuler = new Vector3(10, 20, 0);
        camera.Orthographic = orthographic;
        (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, camera);
    }

    /// <summary>A canvas inside the root one; without an order it draws in place.</summary>
    private RectTransform Nested(string name, int? order)
    {
        var rect = Box(name, 0, 0, 100, 100);
        var canvas = rect.Object.Add<Canvas>();
        rect.Object.Add<UiRaycaster>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (order != null, order ?? 0);
        return rect;
    }

    private static string HitsAt(float x, float y)
    {
        var hits = new List<HitRecord>();
        // Asks the event system directly, without input or a frame, so it sees the canvases as
        // last updated. Names come topmost first, and no hit gives an empty string.
        EventSystem.Current!.HitAll(new PointerEvent(EventSystem.Current) { Position = new Vector2(x, y) }, hits);
        return string.Join(',', hits.Select(hit => hit.Object!.Name));
    }

    /// <summary>Turns black while it is drawn for the first time.</summary>
    private sealed class Changing : Graphic
    {
        public int Made { get; private set; }

        public Color Shown { get; private set; }

        protected override void FillMesh(UiMesh mesh)
        {
            base.FillMesh(mesh);
            (Made, Shown) = (Made + 1, Color);
            // Set after the colour was recorded and while the mesh is being made, so this change
            // must not be lost when the canvas marks its work as done.
            Color = Color.Black;
        }
    }
}
