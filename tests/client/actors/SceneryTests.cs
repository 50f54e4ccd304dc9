/*
 * Tests components that scripts attach to or use on scene objects: the picker that finds what a
 * tap hits, a mover, a box that limits places and a circling motion. The constructor puts a camera
 * on the z axis, so things placed there by Put lie under the middle of the screen, where Tap
 * presses. Results arrive by two routes: Log holds what the Lua callbacks add, and guided holds
 * the names sent through Messenger.
 */
using System.Numerics;
using Client.Tests.surface;
using Engine;
using Qelix;
using zub;
using zub.game.evt;

namespace Client.Tests.actors;

/// <summary>What scripts do with the things of a scene.</summary>
public sealed class SceneryTests : ScriptSurface
{
    private readonly Camera camera;
    private readonly List<string> guided = [];

    public SceneryTests()
    {
        camera = new SceneObject("eye") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -20);
        CameraManager.MainCamera = camera;
        _ = InputComponent.Instance;
        Messenger.AddListener<SceneObject>(UIEventType.GUIDE_BUTTON_CLICK, thing => guided.Add(thing.Name));
    }

    public override void Dispose()
    {
        InputComponent.Instance.Clear();
        CameraManager.MainCamera = null;
        base.Dispose();
    }

    [Fact]
    public void A_tap_finds_the_nearest_thing_on_the_layer()
    {
        // All three stand in one line behind the middle of the screen, so only distance and layer
        // decide. With boxes of size 1 the front faces are at -5.5, -0.5 and 4.5.
        Put("fog", -5, 0);
        Put("lamp", 0, 9);
        Put("hill", 5, 9);
        // The callback throws after noting the hit; the message to guided must go out all the
        // same.
        State.DoString("""
            picker = zub.SceneEntityPicker.Create()
            picker.LuaOnPick = function(thing, place) add(thing.Name, place.z) error('torn') end
            """);
        Tap();
        // The number is taken as a layer, not as a set of bits: read as bits, 9 would include
        // layer 0 and the fog would be hit again.
        State.DoString("picker.HitLayerMask = 9");
        Tap();
        State.DoString("picker.LuaOnPick = nil");
        Tap();
        State.DoString("picker.Enabled = false");
        Tap();
        Assert.Equal("fog -5.5, lamp -0.5", Log);
        // Three names against two log entries: without a callback the message is still sent, and
        // the disabled picker sends nothing.
        Assert.Equal(["fog", "lamp", "lamp"], guided);
    }

    [Fact]
    public void Two_fingers_pick_nothing()
    {
        Put("lamp", 0, 9);
        SceneEntityPicker.Create();
        // The first finger is on the lamp and stays down to the end; lifting the second one must
        // not pass for a tap.
        InputFeed.Touch(1, TouchPhase.Began, 375, 667);
        Runner.Tick();
        InputFeed.Touch(2, TouchPhase.Began, 400, 667);
        Runner.Ticks(10);
        InputFeed.Touch(2, TouchPhase.Ended, 400, 667);
        Runner.Ticks(2);
        Assert.Empty(guided);
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(1, 1)]
    [InlineData(40, 1)]
    public void A_mover_stops_at_its_place_however_fast_it_is(float speed, float x)
    {
        // The top of the ground is at 0.5, and the walker set down from height 3 comes to rest at
        // 1.5.
        Put("ground", 0, 0, new Vector3(100, 1, 100));
        var walker = new SceneObject("walker");
        walker.Add<CharacterMover>();
        var mover = walker.Add<SimpleMover>();
        mover.speed = speed;
        mover.SetToPosition(new Vector3(-1, 3, 0));
        Assert.Equal(new Vector3(-1, 1.5f, 0), walker.Transform.Position);
        mover.MoveTo(new Vector3(1, 1.5f, 0));
        // The way is 2 units long. Speed 1 just makes it in 2.2 seconds, speed 40 would overshoot
        // if the last step were not cut short, and speed 0 stays at -1.
        Frames.Pass(2.2f);
        Assert.Equal(new Vector3(x, 1.5f, 0), walker.Transform.Position);

        // Back in its pool it forgets where it was to go.
        mover.MoveTo(new Vector3(9, 1.5f, 0));
        walker.SendToAll("OnDespawn");
        Frames.Pass(0.2f);
        Assert.Equal(new Vector3(x, 1.5f, 0), walker.Transform.Position);
    }

    [Fact]
    public void A_box_keeps_places_inside_and_a_thing_circles()
    {
        State.Set("thing", new SceneObject("thing") { Transform = { Position = new Vector3(1, 2, 3) } });
        // The box centre is the thing's place plus the offset, 2,2,3, and it reaches 1 to each
        // side. So 9 is cut to 3, 2.5 stays and -9 becomes 2.
        State.DoString("""
            local box = thing:Add('zub.BoundsBox')
            box.Size, box.Offset = Vector3.New(2, 2, 2), Vector3.New(1, 0, 0)
            local place = box:ClampInBox(Vector3.New(9, 2.5, -9))
            add(place.x, place.y, place.z)
            local round = thing:Add('RoundAction')
            round._radius_length, round._radius_lengthX, round.isStart = 1, 2, true
            """);
        Assert.Equal("3 2.5 2", Log);
        Frames.Pass(MathF.PI / 4);
        var thing = (SceneObject)State.Get("thing")!;
        // At this moment the thing should be one _radius_length above its start with x unchanged.
        // The 0.2 allows for time passing in whole frames.
        Assert.True(Vector3.Distance(new Vector3(1, 3, 3), thing.Transform.Position) < 0.2f, thing.Transform.Position.ToString());
    }

    private static void Put(string name, float z, int layer, Vector3? size = null)
    {
        var thing = new SceneObject(name) { Layer = layer };
        thing.Transform.Position = new Vector3(0, 0, z);
        thing.Add<BoxCollider>().Size = size ?? Vector3.One;
    }

    private static void Tap()
    {
        InputFeed.PointerAt(375, 667);
        InputFeed.ButtonDown(0);
        Runner.Tick();
        InputFeed.ButtonUp(0);
        Runner.Ticks(2);
    }
}
