/*
 * Checks stubs, which put a copy of another template in their place: PrefabStub as it is switched
 * on, PrefabStubAsync when Load is called. The constructor builds four small templates and waits
 * until their packages are open; the tests then place them and look at the number, size, scale and
 * sorting order of the parts. A part is scaled by the width of its place over its own, and its
 * canvases are lifted above those around it. The late stubs are also cleared, redirected and made
 * to fail.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Gallery;
using uiext;
using zub.res;
using zub.ui;
using zub.ui.ext;
using zub.util;

namespace Client.Tests.ui;

/// <summary>Templates that stand for other templates.</summary>
[Collection("engine")]
public sealed class StubTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the frames exist before the canvas is opened.
    /// </summary>
    private readonly Headless frames = new();
    private readonly Transform canvas = Panel.Open().Transform;

    public StubTests()
    {
        var badge = new SceneObject("badge", rect: true);
        var wish = badge.Add<SizeElement>();
        (wish.preferredWidth, wish.preferredHeight) = (200, 80);
        var glow = new SceneObject("glow", badge.Transform, rect: true).Add<Canvas>();
        (glow.OverrideSorting, glow.SortingOrder) = (true, 3);

        var card = new SceneObject("card", rect: true);
        var place = new SceneObject("place", card.Transform, rect: true);
        place.Rect!.sizeDelta = new Vector2(150, 300);
        place.Add<PrefabStub>().prefab = "parts/badge";

        var banner = new SceneObject("banner", rect: true);
        banner.Rect!.sizeDelta = new Vector2(100, 100);
        // The banner wishes a height but no width, which lets the tests see what becomes of the
        // side left open.
        banner.Add<SizeElement>().preferredHeight = 40;

        var mirror = new SceneObject("mirror", rect: true);
        // Each place in this template asks for the template itself, so an unchecked load would
        // never end.
        for (var i = 0; i < 2; i++) new SceneObject("place", mirror.Transform, rect: true).Add<PrefabStub>().prefab = "parts/mirror";

        var isReady = false;
        OwnPackages.Open([badge, card, banner, mirror], () => isReady = true);
        Store.Until(() => isReady);
    }

    public void Dispose()
    {
        frames.Dispose();
    }

    [Fact]
    public void A_part_is_placed_once_and_stays_when_its_card_is_used_again()
    {
        var card = Card();
        Runner.Ticks(2);
        var place = card.Transform.Child(0);
        var badge = place.Child(0);
        // The badge keeps its wished size of 200 by 80 and is scaled to its place: 150 / 200 =
        // 0.75.
        Assert.Equal((1, new Vector2(200, 80), 0.75f), (place.ChildCount, badge.Object.Rect!.sizeDelta, badge.LocalScale.X));

        GameObjectUtil.DisposeGameObject(card);
        // The pool hands back the same card, whose stub is switched on again; it must keep the
        // badge it has rather than add a second.
        Assert.Same(card, Card());
        Runner.Ticks(2);
        Assert.Equal((1, badge), (place.ChildCount, place.Child(0)));

        SceneObject Card() => UIModelPool.GetInst().LoadUI("ui/card.qpk", "card", false, canvas, true)!;
    }

    [Fact]
    public void A_template_that_stands_for_itself_is_an_error()
    {
        var failure = Assert.Throws<InvalidOperationException>(() => UIModelPool.GetInst().LoadUI("ui/mirror.qpk", "mirror", false, canvas, true));
        Assert.Contains("mirror", failure.Message);
        // The failed load may leave nothing behind that would make the next nested template look
        // like a circle.
        Assert.NotNull(UIModelPool.GetInst().LoadUI("ui/card.qpk", "card", false, canvas, true));
    }

    /// <summary>Templates are made first, and fill their dialog then.</summary>
    [Fact]
    public void A_part_follows_the_width_of_its_place()
    {
        var place = new SceneObject("place", rect: true);
        // The place stretches with its parent but has none yet, so its width is 0 when the stub
        // fills it. On the canvas the scale must be worked out anew: 3.75 * 200 gives a width of
        // 750.
        place.SetActive(false);
        (place.Rect!.anchorMax, place.Rect.anchorMin, place.Rect.sizeDelta) = (Vector2.One, Vector2.Zero, Vector2.Zero);
        place.Add<PrefabStub>().prefab = "parts/badge";
        place.SetActive(true);
        place.Transform.SetParent(canvas, keepWorld: false);
        Assert.Equal(3.75f, place.Transform.Child(0).LocalScale.X);
    }

    /// <summary>Elements of a column often tell their height only.</summary>
    [Fact]
    public void A_part_keeps_its_width_where_nobody_wishes_another()
    {
        var place = new SceneObject("place", canvas, rect: true);
        place.SetActive(false);
        place.Rect!.sizeDelta = new Vector2(150, 300);
        place.Add<SizeElement>().preferredHeight = 300;
        place.Add<PrefabStub>().prefab = "parts/banner";
        place.SetActive(true);
        var banner = place.Transform.Child(0).Object.Rect!;
        // The width stays at the banner's own 100 and the height becomes the wished 40; the scale
        // is 150 / 100 = 1.5.
        Assert.Equal((new Vector2(100, 40), 1.5f), (banner.sizeDelta, banner.LocalScale.X));
    }

    /// <summary>
    /// The badge's inner canvas has order 3. Under a plain owner it is added to the owner's order,
    /// 21 + 3 = 24. For the nested owner 123 - 3 leaves 120, so its parts are not counted from its
    /// own 127.
    /// </summary>
    [Theory]
    [InlineData(127, true, 123)]
    [InlineData(21, false, 24)]
    public void A_part_comes_when_it_is_asked_for(int order, bool isNested, int expected)
    {
        var owner = new SceneObject("owner", canvas, rect: true).Add<Canvas>();
        (owner.OverrideSorting, owner.SortingOrder) = (true, order);
        if (isNested) UICanvasLayerAddition.PlaceOf(owner);
        var stub = new SceneObject("stub", owner.Transform, rect: true).Add<PrefabStubAsync>();
        stub.prefab = "parts/badge";

        stub.Load();
        stub.Clear();
        Runner.Ticks(5);
        // Gives the loading real time to finish, since frames alone may pass too quickly; a part
        // that came in spite of Clear would be seen below.
        Thread.Sleep(50);
        Runner.Ticks(5);
        Assert.Equal(0, stub.Transform.ChildCount);

        stub.Load();
        // Load is called while one is on its way, and again once the part is there. Neither may
        // add a second part.
        stub.Load();
        Store.Until(() => stub.Transform.ChildCount > 0);
        stub.Load();
        Runner.Ticks(5);
        Assert.Equal((1, expected), (stub.Transform.ChildCount, stub.Object.GetDown<Canvas>()!.SortingOrder));

        stub.Clear();
        Assert.Equal(0, stub.Transform.ChildCount);
    }

    [Fact]
    public void Canvases_of_what_comes_later_lie_over_their_dialog()
    {
        var dialog = new SceneObject("dialog", canvas, rect: true).Add<Canvas>();
        (dialog.OverrideSorting, dialog.SortingOrder) = (true, 120);
        var list = new SceneObject("list", dialog.Transform, rect: true).Add<UIList>();
        list.prefab = "parts/badge";
        list.UpdateItems(1);
        // The list's item is there without a frame in between, and already lies at 120 + 3.
        Assert.Equal(123, list.Object.GetDown<Canvas>()!.SortingOrder);

        // So do those of a part that the scripts switch on later.
        var part = new SceneObject("part", dialog.Transform, rect: true);
        part.SetActive(false);
        new SceneObject("place", part.Transform, rect: true).Add<PrefabStub>().prefab = "parts/badge";
        // The stub below had no chance to fill its place while the part was off; switching on the
        // parent has to do both the placing and the sorting.
        part.SetActive(true);
        Assert.Equal(123, part.GetDown<Canvas>()!.SortingOrder);
    }

    [Fact]
    public void Entries_of_a_long_list_are_as_wide_as_their_template_where_it_wishes_no_width()
    {
        var view = Panel.Put<ClipMask>(canvas, 0, 0, 350, 100).Object.Rect!;
        var row = Panel.Put<RowGroup>(view, 0, 0, 0, 100);
        row.Object.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        var scroll = view.Object.Add<ScrollRectEx>();
        (scroll.Content, scroll.Viewport, scroll.Vertical) = (row.Object.Rect, view, false);
        var list = row.Object.Add<UIList>();
        (list.prefab, list.isDelay) = ("parts/banner", true);
        list.UpdateItems(12);
        Store.Until(() => list.Transform.ChildCount > 0);
        // Twelve entries at the banner's own 100 make 1200, wider than the view of 350. The wait
        // asks for a single child, but the width has to allow for all of them.
        Assert.Equal(1200, row.Object.Rect!.Rect.Width);
    }

    /// <summary>The first one is still on its way then.</summary>
    [Fact]
    public void A_place_that_is_to_show_another_part_shows_that_one()
    {
        var stub = new SceneObject("stub", canvas, rect: true).Add<PrefabStubAsync>();
        stub.prefab = "parts/badge";
        stub.Load();
        stub.Clear();
        stub.prefab = "parts/banner";
        stub.Load();
        Store.Until(() => stub.Transform.ChildCount > 0);
        // Clear gives up the badge, so its late arrival may neither fill the place nor keep the
        // banner out.
        Assert.Equal("banner(Clone)", stub.Transform.Child(0).Name);
    }

    /// <summary>All of them wait for one template.</summary>
    [Fact]
    public void A_part_whose_script_fails_does_not_keep_the_others_from_coming()
    {
        using var scripts = new LuaState(new LuaReader());
        scripts.Register();
        scripts.Start();
        var stubs = new PrefabStubAsync[3];
        for (var i = 0; i < stubs.Length; i++)
        {
            stubs[i] = new SceneObject("stub", canvas, rect: true).Add<PrefabStubAsync>();
            (stubs[i].prefab, stubs[i].OnItemCreate) = ("parts/badge", (LuaFunction)scripts.DoString("return function() error('oh') end")[0]!);
            stubs[i].Load();
        }
        // The callback of each stub raises an error, so this ends only if the error of one does
        // not break off the handing out to the rest.
        Store.Until(() => stubs.All(stub => stub.Transform.ChildCount == 1));
    }

    [Fact]
    public void A_part_whose_template_could_not_be_loaded_can_be_asked_for_again()
    {
        var stub = new SceneObject("stub", canvas, rect: true).Add<PrefabStubAsync>();
        stub.prefab = "parts/badge";
        var package = Path.Combine(Folders.Data, AssetLoader2.kUIPath, "ui/badge.qpk");
        // With the package out of the way the load has to fail; a copy left under the new name is
        // overwritten.
        File.Move(package, package + ".away", overwrite: true);
        var hasFailed = false;
        void Note(string message, string stack, LogKind kind) => hasFailed |= message.Contains("failed to load prefab:parts/badge");
        Log.OnAny += Note;
        stub.Load();
        // The failure is known only by its log message, so the listener is added before Load and
        // removed once it has been seen.
        Store.Until(() => hasFailed);
        Log.OnAny -= Note;

        File.Move(package + ".away", package);
        // The failure may not be remembered: with the package back, the same stub must load its
        // part.
        stub.Load();
        Store.Until(() => stub.Transform.ChildCount == 1);
    }
}
