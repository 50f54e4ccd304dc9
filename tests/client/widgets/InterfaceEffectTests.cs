/*
 * Checks how UIEffectLayer hangs effects on interface parts, judged by the pixels, draw orders and
 * layers of a running start screen. The constructor opens that screen and registers a coral square
 * as a model template, so that effects can be asked for by its path. The tests then call the
 * layer, let frames pass with Runner and look at the picture or at the object behind an effect's
 * number. Messenger, Runner and Clock are static, so what a test changes there has to be undone
 * before the next one.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Gallery;
using uiext;
using zub;
using zub.evt;
using zub.game.service.ModelRes;
using zub.ui;
using zub.util;

namespace Client.Tests.widgets;

/// <summary>Effects on parts of the game's interface. Most are a plain coral square of 60 units.</summary>
[Collection("engine")]
public sealed class InterfaceEffectTests : IDisposable
{
    private const string Square = "fx/square";
    /// <summary>
    /// Side of the square in units, which are also pixels here: the clipping test compares rows of
    /// the picture with half of it, 30.
    /// </summary>
    private const int Size = 60;

    private readonly Transform screen;
    private readonly SceneObject template;

    public InterfaceEffectTests()
    {
        // A test that failed while it was being set up has left the engine open.
        Runner.Close();
        Catalogue.Open("screens/start");
        SceneObject.Find("UIRoot")!.Transform.Child(0).Object.SetActive(false);
        // The static Add and the Lua script find this object by its name.
        screen = new SceneObject("screen", SceneObject.Find("UIRoot")!.Transform, rect: true) { Layer = 5 }.Transform;
        ((RectTransform)screen).sizeDelta = new Vector2(Catalogue.Width, Catalogue.Height);
        var square = new SceneObject("square").Add<MeshRenderer>();
        (square.Mesh, square.Shared, square.Transform.LocalScale) = (Shapes.Cube, new Material(Shader.Find("Effects")!), new Vector3(Size));
        square.Shared!.Set("_MainColor", Shapes.Coral);
        template = new SceneObject("effect");
        // The scale of 60 sits on the child, so a scale of one given to Add still leaves the
        // square at its full size.
        square.Transform.SetParent(template.Transform);
        template.SetActive(false);
        ModelManager.GetInst().AddTemplate(Square, template);
    }

    private static UIEffectLayer Effects => UIEffectLayer.instance!;

    public void Dispose()
    {
        // Messenger is static, so its listeners would outlast the screen that they belong to.
        Messenger.Cleanup();
        Runner.Close();
    }

    /// <summary>
    /// Two ways of hanging on are compared: the effect on inside is clipped by effectClip, the one
    /// for outside follows a stub and is cut by the frame as its mask. Both must look the same
    /// while the list moves, but when the dialog loses its focus, the effect on the stub hides and
    /// the other stays.
    /// </summary>
    [Fact]
    public void Effects_stay_on_their_icons_in_a_moving_list_and_are_cut_off_with_it()
    {
        var frame = Panel.Put<ClipMask>(screen, 100, 300, 400, 500).Object;
        var content = new SceneObject("content", frame.Transform, rect: true).Rect!;
        (content.anchorMin, content.anchorMax, content.pivot, content.sizeDelta) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new Vector2(400, 2000));
        var scroll = frame.Add<ScrollRectEx>();
        (scroll.Content, scroll.Viewport, scroll.Horizontal) = (content, frame.Rect, false);
        var inside = Panel.Put<Image>(content, 20, 320, 100, 100).Object;
        var outside = Panel.Put<Image>(content, 220, 320, 100, 100).Object;
        Effects.Add(Square, inside, default, Vector3.One, Quaternion.Identity, effectClip: true);
        var stub = Effects.AddStub(outside, default, Vector3.One, Quaternion.Identity);
        var followed = Effects.Add(Square, stub, default, Vector3.One, Quaternion.Identity, effectMaskGo: frame);
        Runner.Ticks(2);
        for (var i = 0; i < 30; i++)
        {
            // The content hangs from its top edge, so adding to Y moves it up. The middle of the
            // icons goes from 670 to 220, past the edge at 300; the nearest values are 310 and
            // 295, so it never lies on the edge itself.
            content.anchoredPosition += new Vector2(0, 15);
            Runner.Tick();
            var picture = Runner.Picture();
            foreach (var icon in (SceneObject[])[inside, outside])
            {
                var (middle, top) = (PlaceOf(icon), 300);
                Assert.Equal(middle.Y > top, IsCoral(picture, middle));
                // What sticks out of the window is gone, what is within stays.
                Assert.False(IsCoral(picture, middle with { Y = top - 4 }));
                // The square reaches 30 to either side of its middle. With the middle at 325, row
                // 304 is 21 away and coral; at 340 it is 36 away and empty.
                Assert.Equal(MathF.Abs(middle.Y - top - 4) < Size / 2, IsCoral(picture, middle with { Y = top + 4 }));
            }
        }

        content.anchoredPosition = default;
        var dialog = frame.Add<PanelState>();
        dialog.Focused = false;
        // The flag is set before the message goes out, so a receiver that reads it finds the new
        // state.
        frame.SendDown("OnBlur");
        Assert.Equal((true, false), Seen());
        // The focus returns while the icon is off, which must not bring back its effect; that
        // waits for the icon itself.
        outside.SetActive(false);
        dialog.Focused = true;
        frame.SendDown("OnFocus");
        Assert.Equal((true, false), Seen());
        outside.SetActive(true);
        Assert.Equal((true, true), Seen());

        Life.Destroy(outside);
        Runner.Ticks(2);
        Assert.Equal((false, null), (stub.Alive(), Effects.ItemGo(followed)));

        (bool, bool) Seen()
        {
            Runner.Ticks(2);
            var picture = Runner.Picture();
            // The second icon is looked for 200 to the right, the distance between 20 and 220 in
            // the list.
            return (IsCoral(picture, PlaceOf(inside)), IsCoral(picture, PlaceOf(inside) + new Vector2(200, 0)));
        }
    }

    /// <summary>
    /// Orders come from the canvas that sets its own: 100 gives 101 above and 99 below, and 500
    /// later gives 501 and 499. With changeLayer off, the order stays 0 and the layer is that of
    /// UIEffect.
    /// </summary>
    [Fact]
    public void Effects_are_drawn_right_after_or_before_their_canvas_wherever_it_goes()
    {
        var canvas = Panel.Put<Canvas>(screen, 100, 100, 300, 300);
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, 100);
        // A canvas without an order of its own changes nothing.
        var part = Panel.Put<Canvas>(canvas.Transform, 0, 0, 100, 100).Object;
        part.Layer = 5;
        var above = Effects.Add(Square, part, new Vector3(1, 2, 3), Vector3.One, Quaternion.Identity);
        var below = Effects.AddBelow(Square, part, default, Vector3.One, Quaternion.Identity);
        // The first two effects still have layer 5 at the end, so the layer is taken over when
        // they are added and not followed.
        part.Layer = 8;
        var asStored = Effects.Add(Square, part, default, Vector3.One, Quaternion.Identity, changeLayer: false);
        uint[] ids = [above, below, asStored];
        Assert.Equal([101, 99, 0], ids.Select(OrderOf));

        var role = new SceneObject("role");
        // The bone lies two levels down and has to be searched for. The role has no renderer of
        // its own, so the one that OrderOf finds must be the sword's.
        new SceneObject("H_weapon01", new SceneObject("body", role.Transform).Transform);
        ModelManager.GetInst().AddTemplate("role/armed", role);
        ModelManager.GetInst().AddTemplate("weapon/sword", template);
        var armed = Effects.AddRole("role/armed", "sword", part, default, Vector3.One, Quaternion.Identity);
        Assert.Equal(101, OrderOf(armed));

        canvas.SortingOrder = 500;
        Runner.Tick();
        Assert.Equal([501, 499, 0], ids.Select(OrderOf));
        Assert.Equal([5, 5, SceneObject.Find("UIEffect")!.Layer], ids.Select(id => Effects.ItemGo(id)!.Layer));

        // Add takes 50 off Z, so 3 becomes -47, while UpdatePos writes its 6 as it is.
        Assert.Equal(new Vector3(1, 2, -47), Effects.ItemGo(above)!.Transform.LocalPosition);
        Effects.UpdatePos(above, 4, 5, 6, 2);
        Assert.Equal((new Vector3(4, 5, 6), 16), (Effects.ItemGo(above)!.Transform.LocalPosition, Effects.ItemGo(above)!.Transform.Child(0).Object.Layer));

        static int OrderOf(uint id) => Effects.ItemGo(id)!.GetDown<Renderer>()!.SortingOrder;
    }

    /// <summary>
    /// An effect goes back to the pool with its list entry, though its number is still held. The
    /// two later Adds take both objects out again, the second of them getting the former effect,
    /// and the old number must then have no power over it.
    /// </summary>
    [Fact]
    public void An_effect_that_went_back_with_its_list_entry_is_left_to_its_next_owner()
    {
        var entry = (SceneObject?)null;
        ModelManager.GetInst().LoadModel(Square, 5, (made, _) => entry = (SceneObject)made!, []);
        var first = Effects.Add(Square, entry, default, Vector3.One, Quaternion.Identity, effectMaskGo: screen.Object);
        var effect = Effects.ItemGo(first);
        GameObjectUtil.DisposeGameObject(entry);
        var (_, second) = (Add(-1), Add(-1));
        Assert.Same(effect, Effects.ItemGo(second));
        Effects.Remove(first);
        Runner.Tick();
        Assert.Same(effect, Effects.ItemGo(second));
        // The first owner had the screen as its mask and the second has none, so the old clip
        // rectangle must not remain.
        Assert.Equal(new Vector4(0, -1, -1, 1), effect!.GetDown<Renderer>()!.Shared!.Vector("_ClipRect"));
    }

    /// <summary>
    /// Ten frames of 0.04 make 0.4 seconds, short of 0.5, and four more make 0.56. Minus one sets
    /// no end: that effect is still there after 1.2 seconds.
    /// </summary>
    [Fact]
    public void An_effect_ends_in_its_time_and_a_used_one_begins_anew()
    {
        Assert.Null(Effects.ItemGo(Effects.PreAdd(Square)));
        var timed = Add(0.5f);
        Runner.Ticks(10, 0.04f);
        Assert.NotNull(Effects.ItemGo(timed));
        Runner.Ticks(4, 0.04f);
        Assert.Null(Effects.ItemGo(timed));
        var lasting = Add(-1);
        Runner.Ticks(30, 0.04f);
        var effect = Effects.ItemGo(lasting)!;

        var end = effect.GetOrAddComponent<DestroyEffect>();
        (end.time, end.closeOnly) = (0.2f, true);
        // Switching on has to start the 0.2 seconds again: the effect is seen after 0.1 and gone
        // after 0.3, in the second round as in the first.
        foreach (var _ in (int[])[1, 2])
        {
            effect.SetActive(false);
            effect.SetActive(true);
            Runner.Tick(0.1f);
            Assert.True(effect.ActiveSelf);
            Runner.Ticks(2, 0.1f);
            Assert.False(effect.ActiveSelf);
        }
        Assert.Same(effect, Effects.ItemGo(lasting));
    }

    /// <summary>
    /// The callback reads the local id, which Lua fills when Add returns. If Add called back before
    /// that, id would be nil and table.concat would raise an error. The effects burn and heal are
    /// given up before their answers come and must stay unheard.
    /// </summary>
    [Fact]
    public void Scripts_hear_of_an_effect_once_they_know_its_number_and_never_of_one_they_gave_up()
    {
        var isReady = false;
        OwnPackages.OpenGame(() => isReady = true);
        while (!isReady) Runner.Tick();
        var scripts = new SceneObject("scripts").Add<LuaManager>().luaState!;
        scripts.DoString("""
            effects, heard = uiext.UIEffectLayer.instance, {}
            local part = Engine.SceneObject.Find('screen')
            local at, size, turn = Vector3.New(0, 0, 0), Vector3.New(1, 1, 1), Quaternion.New(0, 0, 0, 1)
            local function add(name)
                local id
                id = effects:Add('fx/' .. name, part, at, size, turn, function(target, effect)
                    heard[#heard + 1] = table.concat({ name, effect.Name, id, tostring(target == part) }, ' ')
                end)
                return id
            end
            refused = effects:Add('fx/heal', nil, at, size, turn)
            add('burn')
            effects:Clear()
            effects:Remove(add('heal'))
            add('square')
            add('buff')
            effects:PreAdd('fx/drop', function(effect) heard[#heard + 1] = 'ahead ' .. effect.Name end)
            """);
        Store.Until(() => scripts.DoString("return #heard")[0] is >= 3.0);
        // More frames, so that an answer for burn or heal would still arrive and be noticed.
        Runner.Ticks(60);
        // Sorted, because the order in which the answers arrive is not fixed.
        var heard = (string)scripts.DoString("table.sort(heard)  return refused .. ': ' .. table.concat(heard, ', ')")[0]!;
        Assert.Matches(@"^0: ahead drop, buff buff \d+ true, square square \d+ true$", heard);
        Assert.Equal(["buff", "square"], Enumerable.Range(0, screen.ChildCount).Select(i => screen.Child(i).Name).Order());
    }

    /// <summary>
    /// Two rounds stand for two runs of the game in one process. Cleanup drops the listeners, so
    /// after Restart the second broadcast must set up a working effect again.
    /// </summary>
    [Fact]
    public void Every_press_plays_the_touch_effect_also_after_a_restart_and_while_the_game_is_paused()
    {
        var isReady = false;
        OwnPackages.OpenGame(() => isReady = true);
        while (!isReady) Runner.Tick();
        // Frames go on at scale 0, and the particles must live all the same.
        Clock.Scale = 0;
        for (var game = 0; game < 2; game++)
        {
            Messenger.Broadcast(UILayerEvent.PLAY_TOUCH_SCREEN_EVENT);
            Runner.Tick();
            Store.Until(static () => SceneObject.Find("UIEffect")!.GetDown<ParticleSystem>() != null);
            Injector.SetCursor(200, 900);
            Runner.Tick();
            Injector.Mouse(2, 0, 0, 0);
            Runner.Ticks(3);
            var ring = SceneObject.Find("UIEffect")!.GetDown<ParticleSystem>()!;
            Assert.NotEqual(0, ring.Living.Length);
            Assert.Equal(new Vector2(200, 900), Vector2.Round(PlaceOf(ring.Object)));
            Injector.Mouse(4, 0, 0, 0);
            Runner.Tick();
            Messenger.Cleanup();
            TouchUIEffect.Restart();
        }
        Clock.Scale = 1;
    }

    private static uint Add(float seconds) =>
        Effects.Add(Square, SceneObject.Find("screen"), default, Vector3.One, Quaternion.Identity, destroytime: seconds);

    /// <summary>Pixels from the top left.</summary>
    private static Vector2 PlaceOf(SceneObject part)
    {
        var place = SceneObject.Find("CameraUI")!.Get<Camera>()!.WorldToScreen(part.Transform.Position);
        // The camera counts from the bottom, the tests from the top.
        return new Vector2(place.X, Screen.Height - place.Y);
    }

    private static bool IsCoral(Texture picture, Vector2 place)
    {
        // Rows of the picture run from the bottom, from 0 to Height - 1, so the top row is Height
        // - 1.
        Color32 pixel = picture.Pixel((int)place.X, Screen.Height - 1 - (int)place.Y);
        return pixel.R > 200 && pixel.G < 140 && pixel.B < 140;
    }
}
