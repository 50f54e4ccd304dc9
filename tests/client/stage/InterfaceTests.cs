/*
 * Checks the interface helpers on a real object tree: the masks at the screen's edges, the
 * measured height, wider click areas, model turning and component lookup. OpenInterface builds
 * /Root/UIRoot with a 750 by 1334 reference size, a raycaster and an event system, and most tests
 * put their objects below it. Span reads the vertical extent of a laid-out object, and Click plays
 * a mouse click over several frames. Changes show only after a tick, so the tests advance the
 * runner before they look.
 */
using System.Numerics;
using Engine;
using Gallery;
using zub;
using zub.util;

namespace Client.Tests.stage;

[Collection("engine")]
public sealed class InterfaceTests : IDisposable
{
    /// <summary>
    /// Not readonly, because one test swaps in a window of another size. A test may also dispose it
    /// early, and then Dispose does so a second time.
    /// </summary>
    private Headless frames = new();

    public void Dispose()
    {
        UGUIUtil.ClearCommonRoot();
        frames.Dispose();
    }

    [Fact]
    public void Masks_cover_what_the_dialogs_keep_clear_of()
    {
        OpenInterface();
        var root = UGUIUtil.AddCommonRoot()!;
        Assert.Same(root, UGUIUtil.AddCommonRoot());
        Assert.Equal((0f, 1334f), Span("/Root/UIRoot/commonRoot"));
        // Without insets the top mask begins at the upper edge and the bottom one ends at 0, so
        // neither covers any of the screen.
        Assert.Equal(1334, Span("/Root/UIRoot/commonRoot/topImg/Image").From);
        Assert.Equal(0, Span("/Root/UIRoot/commonRoot/BottomImg/Image").To);

        GameSetting.SetScreenTop(80);
        GameSetting.SetScreenBottom(40);
        Runner.Tick();
        // The insets shorten the dialogs' root to 40 up to 1334 - 80 = 1254. The masks keep their
        // heights, 300 and 62, and reach beyond the screen.
        Assert.Equal((40f, 1254f), Span("/Root/UIRoot/commonRoot"));
        Assert.Equal((1254f, 1554f), Span("/Root/UIRoot/commonRoot/topImg/Image"));
        Assert.Equal((-22f, 40f), Span("/Root/UIRoot/commonRoot/BottomImg/Image"));

        UGUIUtil.ClearCommonRoot();
        Runner.Tick();
        Assert.NotSame(root, UGUIUtil.AddCommonRoot());
        // The new root spans the full height again; the insets set for the old one do not show in
        // it.
        Assert.Equal((0f, 1334f), Span("/Root/UIRoot/commonRoot"));
    }

    [Fact]
    public void Masks_are_drawn_exactly_where_the_dialogs_end()
    {
        frames.Dispose();
        Catalogue.Open("notch");
        Runner.Ticks(3);
        var picture = Runner.Picture();
        // One column through the middle is enough, as a mask must differ from the sea colour
        // there. Rows 0 to 39 and 1254 to 1333 must be covered, without a gap or an extra row at
        // either border.
        var covered = Enumerable.Range(0, picture.Height).Where(y => picture.Pixel(picture.Width / 2, y) != Shapes.Sea).ToList();
        // Closed before the comparison, so that a failing assertion does not leave the runner
        // open.
        Runner.Close();
        Assert.Equal(Enumerable.Range(0, 40).Concat(Enumerable.Range(1334 - 80, 80)), covered);
    }

    [Theory]
    [InlineData(750, 292, 1335)]
    [InlineData(1080, 2400, 1334)]
    public void The_screen_is_measured_in_units_of_the_interface(int width, int height, int units)
    {
        frames.Dispose();
        frames = new Headless(width, height);
        // The root has a fixed size and no CanvasScale here, so a window 2400 pixels high still
        // measures 1334 units.
        new SceneObject("UIRoot", new SceneObject("Root").Transform, rect: true).Rect!.sizeDelta = new Vector2(750, 1334);
        Assert.Equal(units, UGUIUtil.getScreenHeight());
    }

    [Fact]
    public void A_wider_click_area_takes_clicks_beside_a_button()
    {
        var root = OpenInterface();
        var button = new SceneObject("button", root, rect: true);
        button.Rect!.sizeDelta = new Vector2(60, 60);
        var clicks = 0;
        button.Add<Image>();
        button.Add<Button>().Clicked.Add(() => clicks++);
        // The area is none of the parts that a button arranges.
        button.Add<RowGroup>();
        Runner.Ticks(2);

        Click(375, 667);
        Assert.Equal(1, clicks);
        // The button is 60 wide around x = 375 and ends at 405, so a click at 445 misses it until
        // the area is widened.
        Click(375 + 70, 667);
        Assert.Equal(1, clicks);
        UGUIUtil.ExpandClick(button, 160);
        // The second call must adjust the area that the first one made. The child count of 1 below
        // shows that no second one was added.
        UGUIUtil.ExpandClick(button, 150);
        Runner.Tick();
        Click(375 + 70, 667);
        Assert.Equal(2, clicks);
        Assert.Equal(1, button.Transform.ChildCount);
        Assert.Equal("button", GameObjectUtil.FindComponentFromSelectedUIWithParent(typeof(Button))?.Name);
    }

    [Fact]
    public void Dragging_turns_a_model()
    {
        var root = OpenInterface();
        var area = new SceneObject("area", root, rect: true);
        area.Rect!.sizeDelta = new Vector2(700, 700);
        area.Add<Image>();
        var model = new SceneObject("model");
        area.Add<ModelSpin>().m_target = model.Transform;
        Runner.Ticks(2);

        Injector.SetCursor(300, 667);
        Runner.Tick();
        Injector.Mouse(2, 0, 0, 0);
        Runner.Tick();
        for (var step = 0; step < 10; step++)
        {
            Injector.Mouse(1, 10, 0, 0);
            Runner.Tick();
        }
        Injector.Mouse(4, 0, 0, 0);
        Runner.Tick();
        // Half a degree a pixel; the first ten pixels begin the drag and belong to it, so they count twice.
        Assert.Equal(360 - 55, model.Transform.Euler.Y, 0.1);
    }

    [Fact]
    public void A_component_is_replaced_only_when_asked_for_and_paths_start_at_the_root()
    {
        var o = new SceneObject();
        var first = GameObjectUtil.GetOrAddComponent(typeof(Light), o, false);
        Assert.Same(first, GameObjectUtil.GetOrAddComponent(typeof(Light), o, false));
        Assert.NotSame(first, GameObjectUtil.GetOrAddComponent(typeof(Light), o, true));
        Assert.Equal("/a/b", GameObjectUtil.GetPath(new SceneObject("b", new SceneObject("a").Transform)));
    }

    private static Transform OpenInterface()
    {
        var root = new SceneObject("UIRoot", new SceneObject("Root").Transform, rect: true);
        root.Add<Canvas>();
        root.Add<CanvasScale>().Reference = new Vector2(750, 1334);
        root.Add<UiRaycaster>();
        new SceneObject("EventSystem").Add<EventSystem>();
        Runner.Tick();
        return root.Transform;
    }

    /// <summary>
    /// Lower and upper edge in world units, taken from the first two corners. Rounding to two
    /// decimals lets the tests compare floats exactly.
    /// </summary>
    private static (float From, float To) Span(string path)
    {
        var corners = new Vector3[4];
        SceneObject.Find(path)!.Rect!.WorldCorners(corners);
        return (MathF.Round(corners[0].Y, 2), MathF.Round(corners[1].Y, 2));
    }

    /// <summary>
    /// Each step gets a frame of its own: the cursor has to be in place before the button goes
    /// down, and down has to be seen before up.
    /// </summary>
    private static void Click(int x, int y)
    {
        Injector.SetCursor(x, y);
        Runner.Tick();
        Injector.Mouse(2, 0, 0, 0);
        Runner.Tick();
        Injector.Mouse(4, 0, 0, 0);
        Runner.Tick();
    }
}
